import { StyleSheet } from 'react-native';

export const getStreakCaptionBackgroundColors = () => ['#FFD25F', '#EAA900'];
export const STREAK_CAPTION_FOREGROUND_COLOR = '#1C1B1F';
export const STREAK_CAPTION_PADDING_VERTICAL = 10;
export const STREAK_CAPTION_GAP = 4;
export const STREAK_CAPTION_BORDER_RADIUS = 1000;

/** Lets the number sit in the middle of the pill, with no room kept for accents. */
export const styles = StyleSheet.create({ text: { includeFontPadding: false, lineHeight: undefined } });

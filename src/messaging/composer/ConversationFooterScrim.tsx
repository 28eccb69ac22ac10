import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet } from 'react-native';
import { colors } from '../../ui/colors';

const fade = ['transparent', colors.BACKGROUND, colors.BACKGROUND] as const;
const stops = [0.1, 0.5, 1] as const;

/** Lets the messages of a chat fade away behind the bar in which the next one is written. */
export const ConversationFooterScrim = () => (
  <LinearGradient colors={fade} locations={stops} pointerEvents="none" style={styles.scrim} />
);

const styles = StyleSheet.create({
  scrim: { position: 'absolute', top: -20, bottom: -2, left: 0, right: 0 },
});

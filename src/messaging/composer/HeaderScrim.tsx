import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet } from 'react-native';
import { colors } from '../../ui/colors';
import { HEADER_HEIGHT } from '../../ui/useDimensions';

const fade = [colors.BACKGROUND, colors.BACKGROUND, colors.BACKGROUND_50, 'transparent'] as const;
/** Dark as far down as the friend's name, which no message may shine through. */
const stops = [0, 0.65, 0.88, 1] as const;

/** Lets the messages of a chat fade away beneath its header. */
export const HeaderScrim = () => (
  <LinearGradient colors={fade} locations={stops} pointerEvents="none" style={styles.scrim} />
);

const styles = StyleSheet.create({
  scrim: { position: 'absolute', top: 0, left: 0, right: 0, height: HEADER_HEIGHT },
});

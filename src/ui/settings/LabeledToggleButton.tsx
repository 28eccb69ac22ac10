import { StyleSheet, View } from 'react-native';
import { Label } from './Label';
import { ToggleButton } from './ToggleButton';

interface Props {
  label: string;
  value: boolean;
  onToggle: () => void;
  disabled?: boolean;
}

/** A framed text with a switch at its end. */
export const LabeledToggleButton = ({ label, ...toggle }: Props) => (
  <Label label={label}>
    <View style={styles.end}>
      <ToggleButton {...toggle} accessibilityLabel={label} />
    </View>
  </Label>
);

const styles = StyleSheet.create({ end: { marginStart: 'auto' } });

import { StyleSheet, View } from 'react-native';
import { BrivetButton } from '../buttons/BrivetButton';

interface Props {
  children: string;
  disabled?: boolean;
  loading?: boolean;
  onPress: () => void;
}

/** The one button at the foot of a sheet that saves or sends what stands above it. */
export const SheetButton = (props: Props) => (
  <View style={styles.place}>
    <BrivetButton
      {...props}
      size="large"
      backgroundColor="gold"
      textColor="dark"
      disabledBackgroundColor="white10"
      fullWidth
    />
  </View>
);

const styles = StyleSheet.create({ place: { paddingHorizontal: 18, paddingBottom: 20 } });

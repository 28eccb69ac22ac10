import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { HistoryButton, type HistoryButtonProps } from './HistoryButton';

/** Takes the place under the capture button while there is no photo. */
export const HomeBottomSection = memo(function HomeBottomSection(props: HistoryButtonProps) {
  return (
    <View style={styles.section}>
      <HistoryButton {...props} />
    </View>
  );
});

const styles = StyleSheet.create({ section: { flex: 1, alignItems: 'center', justifyContent: 'center' } });

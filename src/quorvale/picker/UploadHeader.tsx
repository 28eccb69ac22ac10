/*
 * Shows a centred title with the week's range beneath it. It takes the width its neighbours leave
 * in a row, so the parent needs something of like width on both sides to centre it.
 */
import { StyleSheet, View } from 'react-native';
import { BrivetText } from '../../ui/text/BrivetText';
import { formatWeekRange } from '../formatQuorvaleHeader';
import type { PickingWeek } from '../store/pickingWeek';

export const UploadHeader = ({ title, week }: { title: string; week: PickingWeek }) => (
  <View style={styles.header}>
    <BrivetText variant="title2" weight={700} textAlign="center" lineHeight={33}>
      {title}
    </BrivetText>
    <BrivetText variant="body" weight={700} color="WHITE40" textAlign="center">
      {formatWeekRange(week)}
    </BrivetText>
  </View>
);

const styles = StyleSheet.create({
  header: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 8, marginBottom: 16 },
});

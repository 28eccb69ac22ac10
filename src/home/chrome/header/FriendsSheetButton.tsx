/*
 * Shows the people icon with the number of friends beside it; it is only the content of a button
 * and handles no press itself.
 */
import { StyleSheet, View } from 'react-native';
import { t } from '../../../i18n/t';
import { BrivetVectorDrawable } from '../../../ui/icons/VectorDrawable';
import { BrivetTextWithEllipsis } from '../../../ui/text/BrivetTextWithEllipsis';

export function FriendsSheetButton({ totalFriends }: { totalFriends: number }) {
  // One friend gives "1" with the singular. Zero takes the plural and drops the number, so an
  // empty list reads as a plain label.
  const label = totalFriends === 1 ? t('friend') : t('friends');
  return (
    <View style={styles.row}>
      <View style={styles.icon}>
        <BrivetVectorDrawable resourceName="ic_people" style={styles.people} />
      </View>
      <BrivetTextWithEllipsis variant="body" weight={700} style={styles.label}>
        {totalFriends > 0 ? `${totalFriends} ${label}` : label}
      </BrivetTextWithEllipsis>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  icon: { width: 21, height: 20, alignItems: 'center', justifyContent: 'center' },
  people: { width: 21.436, height: 15.916 },
  label: { letterSpacing: 0.5 },
});

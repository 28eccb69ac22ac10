/*
 * Shows a card with the user's username until it is dismissed. Dismissal is written to the
 * preferences for later mounts and to the state for this one, since the preference is read only
 * when the card mounts.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { userPreferences } from '../../core/stores/userPreferences';
import { t } from '../../i18n/t';
import { useCurrentUser } from '../../session/CurrentUserProvider';
import { HapticPressable } from '../../ui/buttons/HapticPressable';
import { colors } from '../../ui/colors';
import { BrivetVectorDrawable } from '../../ui/icons/VectorDrawable';
import { BrivetText } from '../../ui/text/BrivetText';

/** Tells once that friends can find the user by username. */
export function AddByUsernameTip() {
  const [isDismissed, setDismissed] = useState(() => userPreferences.getDismissedAddByUsernameTip() ?? false);
  const username = useCurrentUser().currentUser?.username;
  // Without a username, be it still loading or not set, there is nothing to tell. The card appears
  // once one arrives, as this is checked on each render.
  if (isDismissed || !username) return null;

  // Both writes are needed: the preference alone would leave the card standing until the next
  // mount, the state alone would bring it back then.
  const dismiss = () => {
    userPreferences.setDismissedAddByUsernameTip();
    setDismissed(true);
  };
  return (
    <View style={styles.card}>
      <BrivetVectorDrawable resourceName="ic_group_search" style={styles.icon} />
      <View style={styles.texts}>
        <BrivetText variant="chatMessage" weight={700} color="WHITE90">
          {t('add_by_username_tip_title')}
        </BrivetText>
        <BrivetText variant="body" weight={600} color="WHITE50">
          {t('add_by_username_tip_subtitle', { username })}
        </BrivetText>
      </View>
      <HapticPressable accessibilityLabel={t('dismiss')} hitSlop={12} onPress={dismiss}>
        <BrivetVectorDrawable resourceName="ic_close_small" style={styles.icon} />
      </HapticPressable>
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    gap: 10,
    marginTop: 8,
    padding: 16,
    borderRadius: 24,
    borderWidth: 2,
    borderColor: colors.WHITE10,
  },
  icon: { width: 24, height: 24 },
  texts: { flex: 1, gap: 2 },
});

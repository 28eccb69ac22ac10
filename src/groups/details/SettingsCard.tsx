/*
 * Draws a card with two rows, one to mute the group and one to leave it. It keeps no state: the
 * values come in as props and both actions go back to the caller. While leaving is under way, only
 * the leave row is disabled and gets a spinner.
 */
import type { ReactNode } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { t } from '../../i18n/t';
import { HapticPressable } from '../../ui/buttons/HapticPressable';
import { colors } from '../../ui/colors';
import { BrivetVectorDrawable } from '../../ui/icons/VectorDrawable';
import { ToggleButton } from '../../ui/settings/ToggleButton';
import { BrivetText } from '../../ui/text/BrivetText';
import { rowStyles } from './rowStyles';

interface Props {
  effectiveMuted: boolean;
  /**
   * Carries no value, so the caller has to work out the opposite of effectiveMuted itself.
   */
  onToggleMute: () => void;
  onLeave: () => void;
  leaveInFlight: boolean;
}

export const SettingsCard = ({ effectiveMuted, onToggleMute, onLeave, leaveInFlight }: Props) => (
  <View style={styles.card}>
    <View style={styles.row}>
      <Label icon="ic_mute">{t('group_mute')}</Label>
      <ToggleButton value={effectiveMuted} onToggle={onToggleMute} accessibilityLabel={t('group_mute')} />
    </View>
    <HapticPressable
      disabled={leaveInFlight}
      onPress={onLeave}
      accessibilityLabel={t('group_leave')}
      style={styles.row}
    >
      <Label icon="ic_leave">{t('group_leave')}</Label>
      {leaveInFlight && <ActivityIndicator size="small" color={colors.WHITE90} />}
    </HapticPressable>
  </View>
);

/**
 * A fragment, so that icon and text become direct children of the row and take part in its gap of
 * 16. The text takes the free width and thereby pushes the switch or spinner to the far end.
 */
const Label = ({ icon, children }: { icon: 'ic_mute' | 'ic_leave'; children: ReactNode }) => (
  <>
    <View style={rowStyles.icon}>
      <BrivetVectorDrawable resourceName={icon} style={styles.icon} />
    </View>
    <BrivetText variant="chatMessage" weight={700} color="WHITE90" style={styles.label}>
      {children}
    </BrivetText>
  </>
);

const styles = StyleSheet.create({
  card: {
    gap: 16,
    marginTop: 16,
    marginHorizontal: 16,
    padding: 16,
    borderRadius: 32,
    backgroundColor: colors.WHITE10,
  },
  row: { flexDirection: 'row', alignItems: 'center', gap: 16 },
  icon: { width: 24, height: 24, tintColor: colors.WHITE90 },
  label: { flex: 1 },
});

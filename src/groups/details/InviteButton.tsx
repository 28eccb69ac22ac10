/*
 * Draws the row that leads to adding a friend, built on the same rowStyles as the member rows. In
 * a full group it keeps its place but fades, can't be pressed, and gives the reason in its second
 * line.
 */
import { StyleSheet, View } from 'react-native';
import { t } from '../../i18n/t';
import { HapticPressable } from '../../ui/buttons/HapticPressable';
import { colors } from '../../ui/colors';
import { BrivetVectorDrawable } from '../../ui/icons/VectorDrawable';
import { BrivetText } from '../../ui/text/BrivetText';
import { rowStyles } from './rowStyles';

interface Props {
  /**
   * The parent works this out from the number of users and the limit; nothing is counted here.
   */
  isAtCapacity: boolean;
  onPress: () => void;
}

/** Leads to the friends who can be added to the group. */
export const InviteButton = ({ isAtCapacity, onPress }: Props) => (
  <HapticPressable
    disabled={isAtCapacity}
    onPress={onPress}
    accessibilityLabel={t('group_invite')}
    style={rowStyles.row}
    animatedStyle={isAtCapacity ? styles.full : undefined}
  >
    <View style={rowStyles.icon}>
      <View style={styles.circle}>
        <BrivetVectorDrawable resourceName="ic_add" style={styles.plus} />
      </View>
    </View>
    <View style={rowStyles.texts}>
      <BrivetText variant="chatMessage" weight={700} color="WHITE90">
        {t('group_invite')}
      </BrivetText>
      <BrivetText variant="callout" weight={600} color="WHITE50" fontSize={15}>
        {t(isAtCapacity ? 'group_invite_max_reached' : 'group_invite_previous_messages')}
      </BrivetText>
    </View>
  </HapticPressable>
);

/**
 * The radius of 18 is half of the 36 at each side, which makes the dashed border round.
 */
const styles = StyleSheet.create({
  full: { opacity: 0.4 },
  circle: {
    width: 36,
    height: 36,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 18,
    borderWidth: 3,
    borderStyle: 'dashed',
    borderColor: colors.WHITE20,
  },
  plus: { width: 14, height: 14, tintColor: colors.WHITE50 },
});

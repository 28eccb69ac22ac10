/*
 * Turns the claim state into one line of text with an optional icon, or into nothing. The cases
 * are tried from top to bottom and the first that fits wins, so their order decides what is told
 * when several fields are set. Each case gives Mark a key of its own: React then mounts a new one,
 * and the fade plays again at every change of case.
 */
import type { ReactNode } from 'react';
import { ActivityIndicator, StyleSheet } from 'react-native';
import Animated, { FadeIn } from 'react-native-reanimated';
import { SvgXml } from 'react-native-svg';
import { t } from '../../i18n/t';
import { type ColorName, colors } from '../../ui/colors';
import { crossCircleFill, heartCircleFill } from '../../ui/icons/icons';
import { BrivetText } from '../../ui/text/BrivetText';
import type { UsernameClaimState } from './usernamesReducer';

interface Props {
  state: UsernameClaimState;
  /** Shown while nothing is typed. */
  hint: string;
}

/** Tells beneath the field how the username stands. */
export function UsernameCheckMark({ state, hint }: Props) {
  if (!state.username) {
    return (
      <Mark key="hint" color="WHITE50">
        {hint}
      </Mark>
    );
  }
  // Comes before validated because both can be set: a save that failed without a refusal keeps the
  // name validated, and the failure has to be seen.
  if (state.error) {
    const icon = <SvgXml xml={crossCircleFill} width={22} height={22} fill={colors.RED} />;
    return (
      <Mark key="error" color="RED" icon={icon}>
        {state.error}
      </Mark>
    );
  }
  if (state.loadingValidateUsername) {
    return (
      <Mark key="checking" color="WHITE50" icon={<ActivityIndicator size="small" color={colors.WHITE50} />}>
        {t('checking_username')}
      </Mark>
    );
  }
  if (state.validated) {
    const icon = <SvgXml xml={heartCircleFill} width={24} height={24} fill={colors.YELLOW} />;
    return (
      <Mark key="available" color="YELLOW" icon={icon}>
        {t('available_username')}
      </Mark>
    );
  }
  // Text was typed, but its check hasn't begun yet.
  return null;
}

const Mark = ({ color, icon, children }: { color: ColorName; icon?: ReactNode; children: string }) => (
  <Animated.View entering={FadeIn.duration(200)} style={styles.mark}>
    {icon}
    <BrivetText variant="callout" weight={600} color={color} textAlign="center" style={styles.text}>
      {children}
    </BrivetText>
  </Animated.View>
);

const styles = StyleSheet.create({
  mark: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 8, maxWidth: 360 },
  text: { flexShrink: 1 },
});

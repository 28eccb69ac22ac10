/*
 * Shows the claimed username with an offer to share it. A hook is given the username and answers
 * with the sharing action and whether it is under way, while finishing is left to the caller. The
 * two don't depend on each other, so the user can finish without having shared.
 */
import { StyleSheet, View } from 'react-native';
import { t } from '../../i18n/t';
import { BottomInsetPlaceholder } from '../../ui/BottomInsetPlaceholder';
import { BrivetButton } from '../../ui/buttons/BrivetButton';
import { share_outline } from '../../ui/icons/icons';
import { BrivetText } from '../../ui/text/BrivetText';
import { UsernameBadge } from './UsernameBadge';
import { useShareUsername } from './useShareUsername';

interface Props {
  username: string;
  /**
   * Called by the lower button; the step closes nothing by itself.
   */
  onFinish: () => void;
}

/** Celebrates the new username and lets the user show it around. */
export function SuccessStep({ username, onFinish }: Props) {
  // `isSharing` puts only the share button into its loading state; the button for finishing stays
  // as it is.
  const { shareUsername, isSharing } = useShareUsername(username);
  return (
    <View style={styles.step}>
      <View style={styles.middle}>
        <UsernameBadge username={username} />
        <BrivetText variant="title1" weight={700} textAlign="center">
          {t('its_official')}
        </BrivetText>
        <BrivetText variant="callout" weight={600} color="WHITE70" textAlign="center">
          {t('username_success_explanation')}
        </BrivetText>
        <BrivetButton
          size="small"
          backgroundColor="gray"
          textColor="white"
          disabledBackgroundColor="white10"
          svgLeft={share_outline}
          svgDiameter={20}
          svgSetStroke
          loading={isSharing}
          onPress={shareUsername}
        >
          {t('share_username')}
        </BrivetButton>
      </View>
      <BrivetButton
        size="large"
        backgroundColor="gold"
        textColor="dark"
        disabledBackgroundColor="white10"
        fullWidth
        onPress={onFinish}
      >
        {t('done')}
      </BrivetButton>
      <BottomInsetPlaceholder />
    </View>
  );
}

/**
 * `middle` grows into the free height, which keeps the finishing button and the inset placeholder
 * at the bottom. Its own padding keeps a distance of 20 even when the content leaves no free
 * height.
 */
const styles = StyleSheet.create({
  step: { flexGrow: 1, paddingHorizontal: 24, paddingVertical: 20 },
  middle: { flexGrow: 1, justifyContent: 'center', gap: 20, paddingVertical: 20 },
});

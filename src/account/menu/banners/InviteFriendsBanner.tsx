/*
 * Shows the user's own link with their picture and shares it on a press. The sharing state from
 * the hook drives both the spinner in place of the icon and the disabled banner, so a second press
 * can't start another share meanwhile.
 */
import { ActivityIndicator, StyleSheet, type ViewStyle } from 'react-native';
import { usernameLinkAddress } from '../../../i18n/addresses';
import { t } from '../../../i18n/t';
import { useShareUsername } from '../../../profile/username/useShareUsername';
import { useCurrentUser } from '../../../session/CurrentUserProvider';
import { AvatarV2 } from '../../../ui/avatars/AvatarV2';
import { colors } from '../../../ui/colors';
import { BrivetVectorDrawable } from '../../../ui/icons/VectorDrawable';
import { Banner } from '../../../ui/settings/Banner';

/**
 * The username comes from the parent, which renders this banner only once there is one. It is a
 * plain string here, while the user read below for the picture may still be undefined.
 */
interface Props {
  username: string;
  corners: ViewStyle;
}

/** Shares the link under which friends find the user. */
export function InviteFriendsBanner({ username, corners }: Props) {
  const { currentUser } = useCurrentUser();
  const { shareUsername, isSharing } = useShareUsername(username);
  return (
    <Banner
      icon={
        <AvatarV2
          size="sm"
          contactOrUser={currentUser}
          withBorderInGold={Boolean(currentUser?.profile_picture_url)}
        />
      }
      title={t('invite_friends_to_brivet_with_exclamation_mark')}
      subtitle={`${usernameLinkAddress}/${username}`}
      action={
        isSharing ? (
          <ActivityIndicator size="small" color={colors.WHITE} />
        ) : (
          <BrivetVectorDrawable resourceName="ic_share" style={styles.share} />
        )
      }
      disabled={isSharing}
      onPress={shareUsername}
      style={corners}
    />
  );
}

const styles = StyleSheet.create({ share: { width: 24, height: 24, tintColor: colors.WHITE80 } });

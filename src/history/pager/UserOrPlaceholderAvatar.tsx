/*
 * Picks one of three faces for a filter entry: a group icon for everyone, a person icon for the
 * user without a picture, and otherwise the avatar built from names and picture.
 */
import { StyleSheet } from 'react-native';
import { ALL_FRIENDS_UID, type FriendFilterEntry } from '../../moments/feed/friendFilter';
import { useCurrentUser } from '../../session/CurrentUserProvider';
import { AvatarV2InnerCircle } from '../../ui/avatars/AvatarV2InnerCircle';
import { DEFAULT_PLACEHOLDER_TEXT_ICON_COLOR } from '../../ui/avatars/avatarSizes';

/** The face of one entry of the friend filter; icons stand for everyone, and for a user without a picture. */
export function UserOrPlaceholderAvatar({ userOrPlaceholder }: { userOrPlaceholder: FriendFilterEntry }) {
  const { currentUser } = useCurrentUser();
  const { uid, first_name, last_name = '', profile_picture_url } = userOrPlaceholder;
  const isSelf = uid === currentUser?.uid;
  if (uid === ALL_FRIENDS_UID) {
    return (
      <AvatarV2InnerCircle
        size="sm"
        customVectorDrawable="ic_people"
        customVectorDrawableStyle={styles.people}
      />
    );
  }
  // Asks the current user's profile, not the entry, so a picture that only the entry still carries
  // doesn't keep the icon away.
  if (isSelf && !currentUser?.profile_picture_url) {
    return (
      <AvatarV2InnerCircle
        size="sm"
        customVectorDrawable="ic_person"
        customVectorDrawableStyle={styles.person}
      />
    );
  }
  // The user's own picture comes from the profile for the same reason; for others the entry is the
  // only source.
  const picture = isSelf ? currentUser?.profile_picture_url : profile_picture_url;
  return (
    <AvatarV2InnerCircle size="sm" contactOrUser={{ first_name, last_name, profile_picture_url: picture }} />
  );
}

const icon = { tintColor: DEFAULT_PLACEHOLDER_TEXT_ICON_COLOR };
const styles = StyleSheet.create({
  people: { width: 15, height: 10.5, ...icon },
  person: { width: 16.41, height: 16.81, ...icon },
});

/*
 * Shows the current user's picture, or their initials when there is none, in a round frame of
 * fixed size. It takes the user from the session, so it needs no props.
 */
import { StyleSheet, View } from 'react-native';
import { generateUserInitials } from '../core/initials';
import { CachedImage } from '../native/CachedImage';
import { useCurrentUser } from '../session/CurrentUserProvider';
import { colors } from '../ui/colors';
import { BrivetText } from '../ui/text/BrivetText';

/** The user's own face in a golden ring. */
export function ProfilePicture() {
  const { currentUser } = useCurrentUser();
  // A missing user, null and an empty string all lead to the initials.
  const uri = currentUser?.profile_picture_url;
  return (
    <View style={styles.ring}>
      {uri ? (
        <CachedImage source={{ uri }} style={styles.face} />
      ) : (
        <View style={[styles.face, styles.initials]}>
          <BrivetText weight={600} fontSize={17} color="WHITE70">
            {generateUserInitials(currentUser)?.twoInitialsTogether}
          </BrivetText>
        </View>
      )}
    </View>
  );
}

/**
 * Border and padding take 4.5 from each side of the 48, which leaves a face 39 wide; its radius of
 * 20 is just over half of that, so it is a full circle.
 */
const styles = StyleSheet.create({
  ring: { width: 48, height: 48, padding: 2, borderWidth: 2.5, borderColor: colors.YELLOW, borderRadius: 24 },
  face: { flex: 1, borderRadius: 20, overflow: 'hidden' },
  initials: { alignItems: 'center', justifyContent: 'center', backgroundColor: colors.WHITE20 },
});

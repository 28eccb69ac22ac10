/*
 * Shows the user's picture and full name at the top of the profile menu, with a way back in one
 * corner and the QR code in the other. The picture and the text beneath it start the same editing,
 * and both draw on one loading state. Only the text is offered to screen readers and the keyboard,
 * so that the action doesn't turn up twice.
 */
import { useNavigation } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import { t } from '../../i18n/t';
import { getProfileBadge } from '../../people/getProfileBadge';
import { useEditProfilePicture } from '../../profile/picture/useEditProfilePicture';
import { useCurrentUser } from '../../session/CurrentUserProvider';
import { AvatarV2 } from '../../ui/avatars/AvatarV2';
import { HapticPressable } from '../../ui/buttons/HapticPressable';
import { colors } from '../../ui/colors';
import { BrivetVectorDrawable } from '../../ui/icons/VectorDrawable';
import { SETTINGS_PADDING_HORIZONTAL } from '../../ui/settings/settingsMeasures';
import { BrivetText } from '../../ui/text/BrivetText';
import { getFullName } from './getFullName';
import { QrCodeButton } from './QrCodeButton';

const RING = { borderWidth: 4, padding: 4 };

/** Whose account this is. */
export function ProfileHeader() {
  const navigation = useNavigation();
  // The user can still be undefined here. The name is then empty, the avatar has no gold border
  // and the badge is worked out from an empty object.
  const { currentUser } = useCurrentUser();
  // Called once for both pressables: while a picture is loading, neither can start a second edit.
  const { editPicture, isLoading } = useEditProfilePicture();
  return (
    <View style={styles.header}>
      {/* The text below says the same to screen readers. */}
      <View aria-hidden>
        <HapticPressable tabIndex={-1} disabled={isLoading} onPress={editPicture}>
          <AvatarV2
            size="xl"
            contactOrUser={currentUser}
            withBorderInGold={Boolean(currentUser?.profile_picture_url)}
            isLoading={isLoading}
            insetColor={colors.BACKGROUND}
            customSizes={RING}
            renderBadge={getProfileBadge(currentUser ?? {})}
          />
        </HapticPressable>
      </View>
      <BrivetText variant="title1" weight={700} textAlign="center" accessibilityRole="header">
        {getFullName(currentUser)}
      </BrivetText>
      <HapticPressable disabled={isLoading} hitSlop={12} onPress={editPicture}>
        <BrivetText variant="callout" weight={600} color="YELLOW">
          {t('edit_photo')}
        </BrivetText>
      </HapticPressable>
      <View style={[styles.corner, styles.start]}>
        <HapticPressable accessibilityLabel={t('go_back')} hitSlop={20} onPress={navigation.goBack}>
          <BrivetVectorDrawable resourceName="ic_arrow_back" style={styles.icon} />
        </HapticPressable>
      </View>
      <View style={[styles.corner, styles.end]}>
        <QrCodeButton />
      </View>
    </View>
  );
}

/**
 * The corners are positioned absolutely, so the buttons take no room in the centred column and
 * can't push the picture aside. Their top of 8 matches the header's own padding, which lines them
 * up with the picture's upper edge. The sides are given as start and end, so they swap in a
 * right-to-left layout.
 */
const styles = StyleSheet.create({
  header: {
    width: '100%',
    alignItems: 'center',
    gap: 10,
    paddingTop: 8,
    paddingBottom: 8,
    paddingHorizontal: SETTINGS_PADDING_HORIZONTAL,
  },
  corner: { position: 'absolute', top: 8 },
  start: { start: SETTINGS_PADDING_HORIZONTAL },
  end: { end: SETTINGS_PADDING_HORIZONTAL },
  icon: { width: 24, height: 24, tintColor: colors.WHITE60 },
});

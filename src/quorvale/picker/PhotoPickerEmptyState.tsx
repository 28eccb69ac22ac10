/*
 * Fills the picker while there are no rows, with a spinner, a request for photo access or a note
 * that nothing was found. The two flags from `PhotoPicker` choose among them, and nothing here
 * holds state. The ways out lead to the feed or to the app's settings; after a visit there,
 * `useLibraryAccess` checks again as the app comes to the front, and the picker passes new flags.
 */
import { StackActions, useNavigation } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import Animated, { FadeIn, FadeOut } from 'react-native-reanimated';
import { t } from '../../i18n/t';
import { getApiLevel } from '../../native/device';
import { goToAppSettings } from '../../native/systemScreens';
import { BottomInsetPlaceholder } from '../../ui/BottomInsetPlaceholder';
import { BrivetSpinner } from '../../ui/BrivetSpinner';
import { BrivetButtonV2 } from '../../ui/buttons/BrivetButtonV2';
import { colors } from '../../ui/colors';
import { BrivetText } from '../../ui/text/BrivetText';
import { EmptyStateMessage } from '../EmptyStateMessage';

/**
 * The delay equals the length of `FADE_OUT`, so the old state is gone before the next one appears.
 * Change the two together.
 */
const FADE_IN_LATER = FadeIn.duration(200).delay(200);
const FADE_OUT = FadeOut.duration(200);

/**
 * `isLoading` wins: while it is true, `hasNoPermissions` has no effect.
 */
interface Props {
  isLoading: boolean;
  hasNoPermissions: boolean;
}

/** What the picker shows in place of photos. */
export const PhotoPickerEmptyState = ({ isLoading, hasNoPermissions }: Props) => (
  <View style={styles.fill}>
    {isLoading ? (
      <LoadingEmptyState />
    ) : hasNoPermissions ? (
      <NoPermissionsEmptyState />
    ) : (
      <NoPhotosEmptyState />
    )}
    <BottomInsetPlaceholder />
  </View>
);

/**
 * Has no entering animation, so it is there at once, and only its leaving is animated.
 */
const LoadingEmptyState = () => (
  <Animated.View exiting={FADE_OUT} style={[styles.fill, styles.loading]}>
    <BrivetSpinner />
    <BrivetText variant="body" weight={600} color="WHITE60">
      {t('loading')}
    </BrivetText>
  </Animated.View>
);

/** Back to the friends' posts, or on to them for who has not been there. */
function useGoToFeed() {
  const navigation = useNavigation();
  return () => navigation.dispatch(StackActions.popTo('Feed'));
}

/**
 * Shown for denied access, and for partial access that yields no photos. From API level 34 Android
 * can grant just some photos, so the text there asks for all of them; an unknown level counts as 0
 * and gets the plain wording.
 */
function NoPermissionsEmptyState() {
  const goToFeed = useGoToFeed();
  return (
    <Animated.View entering={FADE_IN_LATER} exiting={FADE_OUT} style={styles.fill}>
      <EmptyStateMessage
        icon={
          <BrivetText variant="title1" weight={700} color="BLACK" fontSize={76} lineHeight={76}>
            !
          </BrivetText>
        }
        title={t('turn_on_photo_library_access')}
        description={t(
          (getApiLevel() ?? 0) >= 34
            ? 'open_settings_and_set_brivet_photo_permissions_to_always_allow_all'
            : 'open_settings_and_set_brivet_photo_permissions_to_allow',
        )}
      />
      <View style={styles.buttons}>
        <BrivetButtonV2
          size="large"
          backgroundColor="black40"
          textColor="white"
          style={[styles.fill, styles.outlined]}
          onPress={goToFeed}
        >
          {t('skip')}
        </BrivetButtonV2>
        <BrivetButtonV2
          size="large"
          backgroundColor="white"
          textColor="dark"
          style={styles.fill}
          onPress={goToAppSettings}
        >
          {t('settings')}
        </BrivetButtonV2>
      </View>
    </Animated.View>
  );
}

/**
 * Reached when the library may be read in full but holds nothing for the week. Continuing goes
 * straight to the feed, without the dialog that the picker opens for skipping.
 */
function NoPhotosEmptyState() {
  const goToFeed = useGoToFeed();
  return (
    <Animated.View entering={FADE_IN_LATER} exiting={FADE_OUT} style={styles.fill}>
      <EmptyStateMessage
        title={t('no_photos_found')}
        description={t('tap_continue_to_view_your_friends_quorvale')}
      />
      <BrivetButtonV2
        size="large"
        backgroundColor="white10"
        textColor="lightGray"
        style={styles.continue}
        onPress={goToFeed}
      >
        {t('continue')}
      </BrivetButtonV2>
    </Animated.View>
  );
}

/**
 * `fill` does two jobs: it takes the free height in the columns, and gives the two buttons in
 * their row equal widths.
 */
const styles = StyleSheet.create({
  fill: { flex: 1 },
  loading: { alignItems: 'center', justifyContent: 'center', gap: 12 },
  buttons: { flexDirection: 'row', gap: 12, margin: 16 },
  outlined: { borderWidth: StyleSheet.hairlineWidth, borderColor: colors.WHITE20 },
  continue: { minWidth: 200, marginVertical: 16 },
});

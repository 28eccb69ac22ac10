/*
 * Lays out the full-screen theme picker: a gradient behind, a handle, two texts and the pager. It
 * owns `scrollX`, which the pager moves and the gradient reads, so both follow one position
 * without rendering again. The pager's hold, pass and settle calls go to `useThemePreview`, which
 * decides when a theme is shown and saved.
 */
import { useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSharedValue } from 'react-native-reanimated';
import { t } from '../../../i18n/t';
import { useHistorySelector } from '../../../moments/store/HistoryProvider';
import { useCurrentUser } from '../../../session/CurrentUserProvider';
import { colors } from '../../../ui/colors';
import { defineSheet } from '../../../ui/sheets/openSheets';
import { BrivetText } from '../../../ui/text/BrivetText';
import { useDimensions } from '../../../ui/useDimensions';
import { BASE_MOCKUP_SCALE } from './CameraMockup';
import { CameraThemePager } from './CameraThemePager';
import { CrossFadeGradient } from './CrossFadeGradient';
import { THEMES } from './themePaging';
import { useThemePreview } from './useThemePreview';

/** Gives the camera other colours. */
function CameraThemeSheet() {
  // Pager and gradient must get this same width, since both divide `scrollX` by it to find the
  // middle item.
  const itemWidth = BASE_MOCKUP_SCALE * useDimensions().appWidth;
  const { initialTheme, hold, pass, settle } = useThemePreview();
  // Opens on the theme that was saved: index 2 at a width of 260 starts at 520. The value counts
  // at the first render only; later moves belong to the pager.
  const scrollX = useSharedValue(THEMES.indexOf(initialTheme) * itemWidth);
  return (
    <View style={styles.sheet}>
      <CrossFadeGradient scrollX={scrollX} itemWidth={itemWidth} />
      <View style={styles.handle} />
      <BrivetText
        variant="title1"
        weight={700}
        textAlign="center"
        accessibilityRole="header"
        style={styles.title}
      >
        {t('choose_camera_theme')}
      </BrivetText>
      <BrivetText variant="title3" weight={600} color="WHITE80" textAlign="center" style={styles.explanation}>
        {t('camera_theme_explanation')}
      </BrivetText>
      <CameraThemePager
        scrollX={scrollX}
        itemWidth={itemWidth}
        pictureUrls={useOwnPictureUrls()}
        onHold={hold}
        onPass={pass}
        onSettle={settle}
      />
    </View>
  );
}

/**
 * Thumbnails of the moments sent by the current user, in the order of the record's keys and not
 * sorted by time. The memo keeps the same array until the moments or the uid change.
 */
function useOwnPictureUrls() {
  const moments = useHistorySelector((history) => history.historyV2);
  const uid = useCurrentUser().currentUser?.uid;
  return useMemo(
    () =>
      Object.values(moments)
        .filter(({ user }) => user === uid)
        .map(({ thumbnail_url }) => thumbnail_url),
    [moments, uid],
  );
}

/**
 * The options come from a function, so `styles`, a const declared further down, is read only when
 * that function runs. A plain object here would read it too early and fail.
 */
export const cameraThemeSheet = defineSheet(CameraThemeSheet, () => ({
  accessibilityLabel: t('choose_camera_theme'),
  fullScreen: true,
  disableContainerScroll: true,
  disableNavBarScrim: true,
  // The sheet's own would lie above the colours.
  handleComponent: null,
  contentContainerStyle: styles.sheet,
}));

const styles = StyleSheet.create({
  sheet: { flex: 1, overflow: 'hidden' },
  handle: {
    alignSelf: 'center',
    width: 34,
    height: 5,
    marginVertical: 13,
    borderRadius: 5,
    backgroundColor: colors.WHITE20,
  },
  title: { marginVertical: 14 },
  explanation: { alignSelf: 'center', maxWidth: 220, marginBottom: 24 },
});

/*
 * Lets people choose photos from the phone's library for one week and hands them on to the
 * `PhotoItemStack` route, each with its place on the screen. The access level decides whether the
 * library is read; the photos found become rows, while the selection is kept apart from them as a
 * list of addresses. Cells and the zoom layer share one progress value, so a cell can hide while
 * its large copy is up. With no rows, an empty state takes the place of both the list and the
 * button.
 */
import { StackActions } from '@react-navigation/native';
import { LinearGradient } from 'expo-linear-gradient';
import { createRef, type RefObject, useCallback, useEffect, useMemo, useRef, useState } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import Animated, { FadeIn, useSharedValue } from 'react-native-reanimated';
import { SafeAreaView } from 'react-native-safe-area-context';
import { logger } from '../../core/logger';
import { t } from '../../i18n/t';
import { PermissionAccessLevel } from '../../media/mediaPermissions';
import { ImageZoom, type ImageZoomHandle } from '../../media/zoom/ImageZoom';
import type { LibraryPhoto, ViewRectangle } from '../../native/deviceTypes';
import { useUserId } from '../../session/SignedIn';
import {
  logQuorvaleBeganPicking,
  logQuorvalePickedItems,
  logQuorvaleSkippedPicking,
} from '../../telemetry/events/quorvale';
import { colors } from '../../ui/colors';
import { useDialog } from '../../ui/dialog/Dialog';
import { BrivetText } from '../../ui/text/BrivetText';
import { useBackButtonListener } from '../../ui/useBackButtonListener';
import { SAFE_AREA_TOP_EDGE_ONLY, useDimensions } from '../../ui/useDimensions';
import { CloseQuorvaleButton } from '../CloseQuorvaleButton';
import { useQuorvaleReport, useQuorvaleWeek } from '../QuorvaleProvider';
import type { QuorvaleScreenProps } from '../quorvaleRoutes';
import type { PickingWeek } from '../store/pickingWeek';
import { readUnsentWeek } from '../store/unsentWeek';
import { useFeedOnceShared } from '../useFeedOnceShared';
import { BUTTON_HEIGHT } from './BaseUploadButton';
import { getSelectedLayout, PHOTO_GRID_GAP } from './cellMetrics';
import { listPickerRows, type PickerRow } from './listPickerRows';
import { PartialAccessBanner } from './PartialAccessBanner';
import { BUTTON_CLEARANCE, PhotoPickerButton } from './PhotoPickerButton';
import { PhotoPickerEmptyState } from './PhotoPickerEmptyState';
import { PhotoPickerPhoto, type PhotoPickerPhotoHandle } from './PhotoPickerPhoto';
import { FEWEST_PHOTOS } from './pickingLimits';
import { UploadHeader } from './UploadHeader';
import { useLibraryAccess } from './useLibraryAccess';
import { useSelection } from './useSelection';
import { useWeekPhotos } from './useWeekPhotos';

type Props = QuorvaleScreenProps<'PhotoPicker'>;

/** Where people pick their photos of the week. When the week turns meanwhile, they begin anew. */
export function PhotoPicker({ navigation }: Props) {
  const week = useQuorvaleWeek();
  useFeedOnceShared();
  // A changed key makes React mount a new `WeekPicker`, which drops the selection, the zoom and
  // the unsent photos together. Without it, state set up for the old week would live on beside the
  // new one.
  return <WeekPicker key={week.pickingStart} week={week} navigation={navigation} />;
}

/** A reference for each key. It stays the same, so that a cell which holds it isn't drawn again. */
function useOnDemandRefMap<Handle>() {
  // The map is filled in place while drawing, which triggers no render of its own. Entries stay
  // when a cell goes, but React then empties the reference, so `current` is null for a cell that
  // isn't mounted.
  const [refs] = useState(() => new Map<string, RefObject<Handle | null>>());
  return (key: string): RefObject<Handle | null> => {
    const ref = refs.get(key) ?? createRef<Handle>();
    refs.set(key, ref);
    return ref;
  };
}

/**
 * `layout` is where the visible picture stands, which for a picked photo is smaller than its cell.
 */
interface Zoomed {
  uri: string;
  layout: ViewRectangle;
}

function WeekPicker({ week, navigation }: { week: PickingWeek; navigation: Props['navigation'] }) {
  const { insets } = useDimensions();
  const { openDialog } = useDialog();
  const getReport = useQuorvaleReport();
  useEffect(() => logQuorvaleBeganPicking(getReport()), [getReport]);

  const uid = useUserId();
  // Read once per mount. The same list seeds the selection, opens the next screen below and serves
  // `goOn` as a second place to look photos up.
  const [unsent] = useState(() => readUnsentWeek(uid, week));
  // biome-ignore lint/correctness/useExhaustiveDependencies: once, for whoever comes back to what was being shared.
  useEffect(() => {
    // No cell has been measured at this point, so each photo goes on with a null layout.
    if (unsent.length === 0) return;
    navigation.navigate('PhotoItemStack', { week, photos: unsent.map((photo) => ({ photo, layout: null })) });
  }, []);

  // The unsent addresses count only as the starting value; later changes go through `toggle` and
  // `clear`.
  const { selected, isSelected, toggle, clear } = useSelection(unsent.map(({ uri }) => uri));
  // `clear` runs when people leave the app and after `lookAgain`, since the set of readable photos
  // may differ afterwards.
  const { level, visit, lookAgain } = useLibraryAccess(clear);
  // A null level counts as unreadable too, so the query waits for the phone's answer.
  const canRead = level === PermissionAccessLevel.FULL || level === PermissionAccessLevel.PARTIAL;
  const { photos, isLoading, fetchMore } = useWeekPhotos({ week, canRead, visit });
  // Grouping runs again only when the photos change, not on each tap.
  const rows = useMemo(() => listPickerRows(photos), [photos]);

  const [zoomed, setZoomed] = useState<Zoomed | null>(null);
  const zoomProgress = useSharedValue(0);
  // `isSelected` keeps its identity, so `zoom` does too and the memoized cells aren't drawn again
  // for it. The cell reports its full rectangle, which is shrunk for a picked photo: x 10 and
  // width 100 become x 25 and width 70.
  const zoom = useCallback(
    (uri: string, layout: ViewRectangle) =>
      setZoomed({ uri, layout: isSelected(uri) ? getSelectedLayout(layout) : layout }),
    [isSelected],
  );

  const zoomLayer = useRef<ImageZoomHandle>(null);
  // Only asks the layer to close. `zoomed` stays set until the layer calls `onClose`, so the layer
  // remains mounted in the meantime. Returning true marks the back press as dealt with.
  const closeZoom = useCallback(() => {
    zoomLayer.current?.close();
    return true;
  }, []);
  useBackButtonListener(closeZoom, zoomed === null);

  const getCell = useOnDemandRefMap<PhotoPickerPhotoHandle>();
  // Gives null for a cell that isn't mounted, such as one scrolled far away, and for a failed
  // measurement, so one photo can't stop `goOn`. The layout is always shrunk because only picked
  // photos are measured here.
  const measure = async (uri: string) => {
    try {
      const layout = await getCell(uri).current?.computeLayout();
      return layout ? getSelectedLayout(layout) : null;
    } catch {
      logger.warn('Photo layout measurement failed');
      return null;
    }
  };

  const skip = () =>
    openDialog({
      title: t('skip_sharing'),
      message: t('your_friends_want_to_see_what_you_were_up_to_last_week'),
      buttons: [
        { text: t('cancel') },
        {
          text: t('skip'),
          type: 'destructive',
          // Leaving happens only on this button; cancelling keeps the picker and its selection as
          // they were.
          onPress: () => {
            logQuorvaleSkippedPicking(getReport());
            navigation.dispatch(StackActions.popTo('Feed'));
          },
        },
      ],
    });

  const goOn = async () => {
    // The button can be pressed with too few photos, and then offers to skip: one picked photo
    // opens the dialog, two go on.
    if (selected.length < FEWEST_PHOTOS) return skip();
    // Unsent photos may lie on a library page that hasn't been loaded, so the loaded photos alone
    // wouldn't be enough.
    const known = [...photos, ...unsent];
    // Walking through `selected` keeps the order of picking rather than that of the library. An
    // address found in neither list adds nothing.
    const picked = selected.flatMap((uri) => known.find((photo) => photo.uri === uri) ?? []);
    // `Promise.all` keeps the order, so `layouts[index]` belongs to `picked[index]` below.
    const layouts = await Promise.all(picked.map(({ uri }) => measure(uri)));
    logQuorvalePickedItems({ ...getReport(), item_count: picked.length, preview_step_enabled: true });
    navigation.navigate('PhotoItemStack', {
      week,
      photos: picked.map((photo, index) => ({ photo, layout: layouts[index] ?? null })),
    });
  };

  // The reference, `zoomProgress` and the callbacks keep their identity between taps, so `memo`
  // redraws just the cells whose own flags changed. An inline callback here would undo that.
  const renderPhoto = (photo: LibraryPhoto) => (
    <PhotoPickerPhoto
      key={photo.uri}
      ref={getCell(photo.uri)}
      photoUri={photo.uri}
      takenAt={photo.takenAt}
      isSelected={selected.includes(photo.uri)}
      isZoomed={zoomed?.uri === photo.uri}
      zoomProgress={zoomProgress}
      onSelect={toggle}
      onLongPress={zoom}
    />
  );
  const renderRow = ({ item }: { item: PickerRow }) =>
    item.type === 'photos' ? (
      <View style={styles.row}>{item.photos.map(renderPhoto)}</View>
    ) : (
      <Animated.View entering={FadeIn.duration(200)} style={styles.day}>
        <BrivetText variant="body" weight={700}>
          {item.day.toLocaleString({ weekday: 'long' })}
        </BrivetText>
        <BrivetText variant="body" weight={700} color="WHITE40">
          {item.day.toLocaleString({ month: 'short', day: 'numeric' })}
        </BrivetText>
      </Animated.View>
    );

  // Partial access shows a banner above the photos, but counts as missing permission when there
  // are none to show.
  const isPartial = level === PermissionAccessLevel.PARTIAL;
  // A null level has to count as loading: the query is switched off then and reports no loading
  // itself, so the empty state would claim that there are no photos. `extraData` names what the
  // rows depend on besides `data`, as a tap leaves `rows` the same array.
  return (
    <SafeAreaView edges={SAFE_AREA_TOP_EDGE_ONLY} style={styles.screen}>
      <View style={styles.header}>
        <CloseQuorvaleButton onPress={navigation.goBack} />
        <UploadHeader title={t('share_quorvale_explanation')} week={week} />
        <View style={styles.balance} />
      </View>
      {rows.length === 0 ? (
        <PhotoPickerEmptyState
          isLoading={level === null || isLoading}
          hasNoPermissions={level === PermissionAccessLevel.DENIED || isPartial}
        />
      ) : (
        <Animated.View entering={FadeIn} style={styles.fill}>
          <FlatList
            data={rows}
            extraData={[selected, zoomed]}
            keyExtractor={({ id }) => id}
            renderItem={renderRow}
            ListHeaderComponent={isPartial ? <PartialAccessBanner onAdd={lookAgain} /> : null}
            ListFooterComponent={<View style={styles.footer} />}
            onEndReached={fetchMore}
            onEndReachedThreshold={2}
            decelerationRate={0.9}
            showsVerticalScrollIndicator={false}
          />
          <LinearGradient
            colors={['transparent', colors.BLACK]}
            style={[styles.scrim, { height: insets.bottom + BUTTON_HEIGHT + BUTTON_CLEARANCE }]}
          />
          <PhotoPickerButton selectedPhotoCount={selected.length} onContinue={goOn} />
        </Animated.View>
      )}
      {zoomed && (
        <ImageZoom
          ref={zoomLayer}
          imageUrl={zoomed.uri}
          thumbnailLayout={zoomed.layout}
          progress={zoomProgress}
          onClose={() => setZoomed(null)}
        />
      )}
    </SafeAreaView>
  );
}

/**
 * `balance` is an empty counterweight to the close button. `footer` lets the last row scroll clear
 * of the floating button, with 4 × 16 = 64 beyond the button's height. `scrim` lets touches
 * through to the photos beneath it.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.BACKGROUND },
  fill: { flex: 1 },
  header: { flexDirection: 'row', marginTop: 16 },
  balance: { width: 56 },
  day: {
    flexDirection: 'row',
    gap: 8,
    marginTop: 16,
    marginBottom: 8,
    marginHorizontal: 16,
  },
  row: {
    flexDirection: 'row',
    gap: PHOTO_GRID_GAP,
    marginHorizontal: PHOTO_GRID_GAP,
    marginBottom: PHOTO_GRID_GAP,
  },
  footer: { height: BUTTON_HEIGHT + 4 * BUTTON_CLEARANCE },
  scrim: { position: 'absolute', left: 0, right: 0, bottom: 0, pointerEvents: 'none' },
});

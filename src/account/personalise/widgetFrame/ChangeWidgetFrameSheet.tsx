/*
 * Shows a live preview of the widget above a grid of frames. `useWidgetFrame` holds the choice: a
 * press on a cell goes to `select`, and the new `selected` value updates both the preview and the
 * mark in the grid. The photos in the preview come from the history, cut down to those from
 * friends.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import { useFriends } from '../../../friends/FriendsProvider';
import { t } from '../../../i18n/t';
import { useHistorySelector } from '../../../moments/store/HistoryProvider';
import { useCurrentUser } from '../../../session/CurrentUserProvider';
import { colors } from '../../../ui/colors';
import { defineSheet } from '../../../ui/sheets/openSheets';
import { BrivetText } from '../../../ui/text/BrivetText';
import { WIDGET_FRAMES } from '../../../widget/frameColors';
import { PickGrid } from '../PickGrid';
import { COLUMNS_GAP, NUMBER_OF_COLUMNS } from './frameMeasures';
import { listWidgetMoments } from './listWidgetMoments';
import { useWidgetFrame } from './useWidgetFrame';
import { WidgetFrameCell } from './WidgetFrameCell';
import { WidgetFrameImage } from './WidgetFrameImage';

const PREVIEW_SIZE = 150;

/** Puts the home-screen widget into a coloured frame. */
function ChangeWidgetFrameSheet() {
  // `selected` is undefined until the stored frame has been read. Until then no cell is marked,
  // and the preview falls back to 'none'.
  const [selected, select] = useWidgetFrame();
  return (
    <View style={styles.sheet}>
      <View style={styles.preview}>
        <WidgetFrameImage size={PREVIEW_SIZE} userMoments={useWidgetMoments()} selectedType={selected} />
        <BrivetText weight={700} fontSize={22} color="WHITE80" style={styles.name}>
          {t('everyone')}
        </BrivetText>
      </View>
      <View style={styles.sheet}>
        <PickGrid
          ids={WIDGET_FRAMES}
          selected={selected}
          columns={NUMBER_OF_COLUMNS}
          gap={COLUMNS_GAP}
          ends={10}
          renderCell={(type) => (
            <WidgetFrameCell type={type} isSelected={type === selected} onPress={select} />
          )}
        />
        <LinearGradient
          colors={[colors.BOTTOM_SHEET_BACKGROUND, 'rgba(36, 36, 36, 0)']}
          pointerEvents="none"
          style={styles.fade}
        />
      </View>
    </View>
  );
}

/**
 * Joins three sources, the sorted ids, the moments by id and the friends, into what the preview
 * shows.
 */
function useWidgetMoments() {
  const sorted = useHistorySelector((history) => history.filteredAndSortedV2);
  const moments = useHistorySelector((history) => history.historyV2);
  const { friends } = useFriends();
  // While this is undefined no moment is dropped as the user's own, and the lookup among friends
  // is the only filter on senders.
  const ownUid = useCurrentUser().currentUser?.uid;
  return useMemo(
    () => listWidgetMoments({ sorted, moments }, friends, ownUid),
    [sorted, moments, friends, ownUid],
  );
}

/**
 * A function, because `styles` is a const declared below and can't be read yet when this line
 * runs.
 */
export const widgetFrameSheet = defineSheet(ChangeWidgetFrameSheet, () => ({
  accessibilityLabel: t('edit_widget_frame'),
  fullScreen: true,
  disableContainerScroll: true,
  contentContainerStyle: styles.sheet,
}));

/**
 * `sheet` serves the content container, the outer view and the grid's wrapper, so a change to it
 * reaches all three. `fade` lies over the top 22 units of the grid and lets touches through.
 */
const styles = StyleSheet.create({
  sheet: { flex: 1 },
  preview: { alignItems: 'center', marginTop: 32, marginBottom: 16, zIndex: 1 },
  name: { marginTop: 18, marginBottom: 10 },
  fade: { position: 'absolute', top: 0, left: 0, right: 0, height: 22 },
});

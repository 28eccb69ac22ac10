/*
 * Draws the sheet from which one emoji is picked: a search field, a virtualised list of emoji rows
 * and a bar of categories. The catalogue is loaded on mount, and a memo derives the rows from it
 * and the search text. A tap on an emoji goes through `select`, which closes the sheet and then
 * reports the choice. A long press on an emoji with skin tones puts those tones in place of the
 * categories until the list is dragged. The highlighted category follows both scrolling and taps
 * on the bar.
 */
import { memo, useCallback, useEffect, useMemo, useRef, useState } from 'react';
import {
  FlatList,
  Pressable,
  ScrollView,
  StyleSheet,
  Text,
  TextInput,
  View,
  type ViewToken,
} from 'react-native';
import { logger } from '../../core/logger';
import { t } from '../../i18n/t';
import { HapticPressable } from '../../ui/buttons/HapticPressable';
import { colors } from '../../ui/colors';
import { BrivetVectorDrawable } from '../../ui/icons/VectorDrawable';
import { KeyboardOffset } from '../../ui/KeyboardOffset';
import { BackdropOpacity } from '../../ui/sheets/backdropOpacity';
import { closeSheet, defineSheet } from '../../ui/sheets/openSheets';
import { BrivetText } from '../../ui/text/BrivetText';
import { useDimensions } from '../../ui/useDimensions';
import {
  type CataloguedEmoji,
  type EmojiCatalogue,
  type EmojiCategory,
  getSkinTones,
  loadEmojiCatalogue,
  searchEmojis,
} from './emojiCatalogue';

const EMOJI_SIZE = 33;
/**
 * Width and height of a cell, and so the height of a row. The column count, the styles and
 * `getItemLayout` all build on it; rows of another height would make the leaps land in the wrong
 * place.
 */
const CELL_SIZE = 48;
/**
 * Lies on both sides of the rows, which is why the column count subtracts it twice.
 */
const SIDE_PADDING = 12;

interface Props {
  /**
   * Called after the sheet has been told to close.
   */
  onSelected: (emoji: string) => void;
  /** The one chosen before. */
  selectedEmoji?: string | null;
}

/**
 * One line of the list. Only the last row of a category, or of the search results, can be shorter
 * than the others.
 */
interface Row {
  key: string;
  /**
   * Absent in search results, which mix the categories.
   */
  category?: EmojiCategory;
  emojis: CataloguedEmoji[];
}

/**
 * Cuts by start index: 20 emojis in 8 columns make ceil(20 / 8) = 3 rows, starting at 0, 8 and 16,
 * the last with 4 emojis. No emojis make no rows. `columns` must be at least 1. The key joins
 * category and start, since starts repeat from one category to the next.
 */
function toRows(emojis: CataloguedEmoji[], columns: number, category?: EmojiCategory): Row[] {
  const starts = Array.from({ length: Math.ceil(emojis.length / columns) }, (_, index) => index * columns);
  return starts.map((start) => ({
    key: `${category}-${start}`,
    category,
    emojis: emojis.slice(start, start + columns),
  }));
}

/** All emojis, to scroll, to leap through by category and to search. */
function BrivetEmojiPicker({ onSelected, selectedEmoji }: Props) {
  const { appWidth, appHeight } = useDimensions();
  // On short phones, too, there are a few rows to look through.
  const height = Math.max(280, appHeight - 450);
  // A width of 400 leaves 400 - 24 = 376, and floor(376 / 48) = 7 cells fit; the other 40 stay
  // empty at the end of the row.
  const columns = Math.floor((appWidth - 2 * SIDE_PADDING) / CELL_SIZE);
  // Empty until the table has loaded, and still so if that fails; the next mount asks again.
  const [catalogue, setCatalogue] = useState<EmojiCatalogue>([]);
  const [search, setSearch] = useState('');
  const [shownCategory, setShownCategory] = useState<EmojiCategory>('smileys_emotion');
  // An object and not the bare category, so that a second tap on the same category is a new value
  // and runs the scrolling effect again.
  const [leap, setLeap] = useState<{ category: EmojiCategory }>();
  /** Whose skin tones are on offer. */
  const [toned, setToned] = useState<string | null>(null);
  const list = useRef<FlatList<Row>>(null);

  useEffect(() => {
    loadEmojiCatalogue().then(setCatalogue, logger.error);
  }, []);

  // Spaces alone are no search, so the categories stay in view.
  const isSearching = search.trim() !== '';
  const rows = useMemo(
    () =>
      isSearching
        ? toRows(searchEmojis(catalogue, search), columns)
        : catalogue.flatMap(({ category, emojis }) => toRows(emojis, columns, category)),
    [catalogue, isSearching, search, columns],
  );

  // Keeps its identity while `onSelected` does. `EmojiRow` is memoised, and a new function here
  // would redraw the rows with each change of the highlighted category.
  const select = useCallback(
    (emoji: string) => {
      // The sheet is declared further down, which works because this runs on a tap, long after the
      // module has been evaluated.
      closeSheet(emojiPickerSheet);
      onSelected(emoji);
    },
    [onSelected],
  );
  const changeSearch = (text: string) => {
    setSearch(text);
    // New text brings new rows, among which the old offset would be an arbitrary place.
    list.current?.scrollToOffset({ offset: 0, animated: false });
  };
  // Doesn't scroll yet: while a search is shown, the category's rows don't exist until the next
  // render. The effect below scrolls once they do.
  const leapTo = (category: EmojiCategory) => {
    setSearch('');
    setShownCategory(category);
    setLeap({ category });
  };
  // biome-ignore lint/correctness/useExhaustiveDependencies: once for each leap, when the search has made way
  useEffect(() => {
    // The first row of the category. On mount there is no leap, and a category without rows gives
    // -1; neither scrolls. `getItemLayout` lets the list reach a row that it hasn't rendered so
    // far.
    const index = rows.findIndex(({ category }) => category === leap?.category);
    if (leap && index >= 0) list.current?.scrollToIndex({ index, animated: false });
  }, [leap]);
  // `FlatList` doesn't support changing this callback between renders, hence the empty
  // dependencies; it uses nothing but a state setter, so it can't go stale. The topmost visible
  // row decides, and a search result leaves the highlight as it was.
  const noteVisible = useCallback(({ viewableItems: [first] }: { viewableItems: ViewToken<Row>[] }) => {
    if (first?.item.category) setShownCategory(first.item.category);
  }, []);

  // Both scrollers persist taps, so that a tap reaches its button while the search keyboard is
  // open instead of just dismissing it. The first rendering fills the list's height: at 280,
  // ceil(280 / 48) = 6 rows.
  return (
    <View>
      <View style={{ height }}>
        <View style={styles.search}>
          <BrivetVectorDrawable resourceName="ic_search" style={styles.magnifier} />
          <TextInput
            value={search}
            onChangeText={changeSearch}
            accessibilityLabel={t('search')}
            placeholder={t('search')}
            placeholderTextColor={colors.WHITE50}
            selectionColor={colors.YELLOW}
            keyboardAppearance="dark"
            autoCapitalize="none"
            autoCorrect={false}
            style={styles.input}
          />
        </View>
        <FlatList
          ref={list}
          data={rows}
          keyExtractor={({ key }) => key}
          renderItem={({ item }) => (
            <EmojiRow row={item} selectedEmoji={selectedEmoji} onPress={select} onLongPress={setToned} />
          )}
          getItemLayout={(_, index) => ({ length: CELL_SIZE, offset: CELL_SIZE * index, index })}
          initialNumToRender={Math.ceil(height / CELL_SIZE)}
          onViewableItemsChanged={noteVisible}
          onScrollBeginDrag={() => setToned(null)}
          keyboardShouldPersistTaps="handled"
          showsVerticalScrollIndicator={false}
          contentContainerStyle={styles.rows}
          ListEmptyComponent={
            isSearching ? (
              <BrivetText
                variant="body"
                weight={600}
                color="WHITE50"
                textAlign="center"
                style={styles.nothing}
              >
                {t('no_results_found')}
              </BrivetText>
            ) : null
          }
        />
        <ScrollView
          horizontal
          showsHorizontalScrollIndicator={false}
          keyboardShouldPersistTaps="handled"
          style={styles.bar}
          contentContainerStyle={styles.categories}
        >
          {toned
            ? getSkinTones(toned).map((emoji) => (
                <EmojiButton key={emoji} emoji={emoji} onPress={() => select(emoji)} />
              ))
            : catalogue.map(({ category, emojis: [first] }) => (
                <HapticPressable
                  key={category}
                  onPress={() => leapTo(category)}
                  accessibilityLabel={first?.emoji}
                  aria-selected={category === shownCategory}
                  style={styles.category}
                >
                  <BrivetVectorDrawable
                    resourceName={`ic_emoji_${category}`}
                    style={{
                      width: 24,
                      height: 24,
                      tintColor: category === shownCategory && !isSearching ? colors.WHITE80 : colors.WHITE20,
                    }}
                  />
                </HapticPressable>
              ))}
        </ScrollView>
      </View>
      <KeyboardOffset />
    </View>
  );
}

/**
 * The handlers take the emoji as an argument, so one function serves all rows and each button
 * binds its own emoji.
 */
interface EmojiRowProps {
  row: Row;
  selectedEmoji?: string | null;
  onPress: (emoji: string) => void;
  onLongPress: (emoji: string) => void;
}

/**
 * An emoji without skin tones gets no long-press handler, so holding it doesn't replace the
 * categories.
 */
const EmojiRow = memo(function EmojiRow({ row, selectedEmoji, onPress, onLongPress }: EmojiRowProps) {
  return (
    <View style={styles.row}>
      {row.emojis.map(({ emoji, hasSkinTones }) => (
        <EmojiButton
          key={emoji}
          emoji={emoji}
          isSelected={emoji === selectedEmoji}
          onPress={() => onPress(emoji)}
          onLongPress={hasSkinTones ? () => onLongPress(emoji) : undefined}
        />
      ))}
    </View>
  );
});

/**
 * Whatever is added here besides `emoji` and `isSelected` is spread onto the `Pressable`.
 */
interface EmojiButtonProps {
  emoji: string;
  isSelected?: boolean;
  onPress: () => void;
  onLongPress?: () => void;
}

/** Plain, since hundreds of them are drawn at once. */
const EmojiButton = ({ emoji, isSelected, ...presses }: EmojiButtonProps) => (
  <Pressable
    {...presses}
    accessibilityRole="button"
    accessibilityLabel={emoji}
    style={({ pressed }) => [styles.cell, (pressed || isSelected) && styles.marked]}
  >
    <Text allowFontScaling={false} style={styles.emoji}>
      {emoji}
    </Text>
  </Pressable>
);

/**
 * A gap between rows or padding above them would have to be counted in `getItemLayout` as well.
 */
const styles = StyleSheet.create({
  search: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    height: 44,
    marginHorizontal: 16,
    marginBottom: 8,
    paddingHorizontal: 16,
    borderRadius: 22,
    backgroundColor: colors.WHITE10,
  },
  magnifier: { width: 16, height: 16, tintColor: colors.WHITE50 },
  input: {
    flex: 1,
    height: '100%',
    color: colors.WHITE,
    fontFamily: 'ProximaSoftMedium',
    fontSize: 17,
  },
  rows: { paddingHorizontal: SIDE_PADDING },
  row: { flexDirection: 'row', height: CELL_SIZE },
  cell: {
    width: CELL_SIZE,
    height: CELL_SIZE,
    borderRadius: 12,
    alignItems: 'center',
    justifyContent: 'center',
  },
  marked: { backgroundColor: colors.WHITE20 },
  emoji: { fontFamily: 'ProximaSoft', fontSize: EMOJI_SIZE, userSelect: 'none' },
  nothing: { marginTop: 32 },
  bar: { height: CELL_SIZE, flexGrow: 0, flexShrink: 0, backgroundColor: colors.DARK_GRAY },
  categories: {
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'space-around',
    paddingHorizontal: SIDE_PADDING,
  },
  category: { padding: 8 },
});

/**
 * Every emoji there is. It closes itself with the choice.
 *
 *     openSheet(emojiPickerSheet, { onSelected: (emoji) => react(emoji) });
 */
export const emojiPickerSheet = defineSheet(BrivetEmojiPicker, () => ({
  accessibilityLabel: t('reactions'),
  stacked: true,
  backdropOpacity: BackdropOpacity.SEE_THROUGH,
  disableContainerScroll: true,
  // The emojis scroll; the sheet moves by its handle.
  enableContentPanningGesture: false,
  enableCloseOnOpenFromWidget: true,
}));

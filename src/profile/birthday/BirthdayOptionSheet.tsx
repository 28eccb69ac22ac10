/*
 * Shows a list of labels in a sheet, marks the selected one, and reports a tapped row by its index
 * before closing. The caller owns the selection and the meaning of the index; no choice is kept
 * here. All rows have one height, so the list can work out where a row lies and scroll to it
 * without measuring.
 */
import { BottomSheetFlatList, type BottomSheetFlatListMethods } from '@gorhom/bottom-sheet';
import { useEffect, useRef } from 'react';
import { StyleSheet } from 'react-native';
import { BottomInsetPlaceholder } from '../../ui/BottomInsetPlaceholder';
import { HapticPressable } from '../../ui/buttons/HapticPressable';
import { BackdropOpacity } from '../../ui/sheets/backdropOpacity';
import { defineSheet, useCloseSheet } from '../../ui/sheets/openSheets';
import { BrivetText } from '../../ui/text/BrivetText';

/**
 * Shared by the row style and `getItemLayout`: if the two differed, scrolling would miss its row.
 * Row 11 starts at 11 * 56 = 616.
 */
const ROW_HEIGHT = 56;
/** Until a sheet is open, it holds its list at the top. */
const OPENING_MS = 350;

interface Props {
  title: string;
  labels: readonly string[];
  /** Its place in the list; it is brought into view. */
  selected: number | null;
  /**
   * Gets the position in `labels`, counted from 0, not the label itself.
   */
  onSelect: (index: number) => void;
}

function BirthdayOptionSheet({ labels, selected, onSelect }: Props) {
  const close = useCloseSheet();
  const list = useRef<BottomSheetFlatListMethods>(null);
  useEffect(() => {
    // Compared with null because 0 is a real selection, the first row.
    if (selected === null) return;
    // A `viewPosition` of 0.5 would centre the row; 0.4 leaves it slightly higher.
    const showSelected = () =>
      list.current?.scrollToIndex({ index: selected, viewPosition: 0.4, animated: true });
    const timer = setTimeout(showSelected, OPENING_MS);
    // Drops the pending scroll when the sheet goes away, or the selection changes, before it has
    // run.
    return () => clearTimeout(timer);
  }, [selected]);
  return (
    <BottomSheetFlatList
      ref={list}
      data={labels}
      initialNumToRender={labels.length}
      getItemLayout={(_, index) => ({ length: ROW_HEIGHT, offset: index * ROW_HEIGHT, index })}
      keyExtractor={(label: string) => label}
      renderItem={({ item, index }: { item: string; index: number }) => (
        <HapticPressable
          aria-selected={index === selected}
          style={styles.row}
          onPress={() => {
            // A tap on the row that is already selected is reported too.
            onSelect(index);
            close();
          }}
        >
          <BrivetText
            variant="title3"
            weight={index === selected ? 700 : 500}
            color={index === selected ? 'YELLOW' : 'WHITE'}
          >
            {item}
          </BrivetText>
        </HapticPressable>
      )}
      ListFooterComponent={BottomInsetPlaceholder}
      showsVerticalScrollIndicator={false}
    />
  );
}

/** Picks the month or the day, on top of the sheet that asks for them. */
export const birthdayOptionSheet = defineSheet(BirthdayOptionSheet, ({ title }: Props) => ({
  title,
  stacked: true,
  snapPoints: ['70%'],
  overDragResistanceFactor: 0,
  disableContainerScroll: true,
  backdropOpacity: BackdropOpacity.SEE_THROUGH,
  contentContainerStyle: styles.fill,
}));

const styles = StyleSheet.create({
  fill: { flex: 1 },
  row: { height: ROW_HEIGHT, alignItems: 'center', justifyContent: 'center', paddingHorizontal: 20 },
});

import { BottomSheetFlatList } from '@gorhom/bottom-sheet';
import type { ReactElement } from 'react';
import { BottomInsetPlaceholder } from '../../ui/BottomInsetPlaceholder';

interface Props<Id extends string> {
  ids: readonly Id[];
  selected: string | undefined;
  columns: number;
  /** Between the cells of a row. */
  gap: number;
  /** Beside each row; as wide as the gap unless given. */
  edge?: number;
  /** Above the first row and below the last. */
  ends?: number;
  isDisabled?: boolean;
  renderCell: (id: Id) => ReactElement;
}

/** Rows of `PickCell`s that fill the rest of a sheet. */
export const PickGrid = <Id extends string>({ gap, edge = gap, ends, ...grid }: Props<Id>) => (
  <BottomSheetFlatList
    data={grid.ids}
    extraData={[grid.selected, grid.isDisabled].join()}
    numColumns={grid.columns}
    keyExtractor={(id: Id) => id}
    renderItem={({ item }: { item: Id }) => grid.renderCell(item)}
    columnWrapperStyle={{ gap, paddingHorizontal: edge, paddingVertical: 9 }}
    contentContainerStyle={{ paddingVertical: ends }}
    ListFooterComponent={BottomInsetPlaceholder}
    showsVerticalScrollIndicator={false}
    overScrollMode="always"
    role="radiogroup"
  />
);

import { openSheet, type Sheet } from '../../ui/sheets/openSheets';
import { MenuCell, type MenuCellProps } from './MenuCell';

interface Props extends Omit<MenuCellProps, 'onPress'> {
  sheet: Sheet<object>;
}

/** A row that opens a sheet above the menu. */
export const SheetCell = ({ sheet, ...cell }: Props) => (
  <MenuCell {...cell} onPress={() => openSheet(sheet)} />
);

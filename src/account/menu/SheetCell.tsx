import { openSheet, type Sheet } from '../../ui/sheets/openSheets';
import { MenuCell, type MenuCellProps } from './MenuCell';

interface Props extends Omit<MenuCellProps, 'onPress'> {
  /** The row shows only with one. */
  sheet: Sheet<object> | undefined;
}

/** A row that opens a sheet above the menu. */
export const SheetCell = ({ sheet, ...cell }: Props) =>
  sheet && <MenuCell {...cell} onPress={() => openSheet(sheet)} />;

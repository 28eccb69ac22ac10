import { atom, getDefaultStore, useAtomValue } from 'jotai';
import { type ComponentType, createContext, useCallback, useContext } from 'react';
import type { DynamicBottomSheetModalProps } from './DynamicBottomSheetModal';

type Look = Omit<DynamicBottomSheetModalProps, 'visible' | 'onOpen' | 'onClose' | 'children'>;

interface SheetOptions extends Look {
  /** Opens on top of the sheet from which it is opened. Every other sheet takes the place of those before it. */
  stacked?: boolean;
  /** A tap on the widget does nothing beyond this sheet. By default that is so when the sheet stays open. */
  takesWidgetTap?: boolean;
  /** The sheet is gone, whoever closed it. */
  onClosed?: () => void;
}

export interface Sheet<Props> {
  Content: ComponentType<Props>;
  getOptions: (props: Props) => SheetOptions;
}

// biome-ignore lint/suspicious/noExplicitAny: `openSheet` has checked that the props belong to the sheet.
type AnySheet = Sheet<any>;

interface OpenSheet {
  id: number;
  sheet: AnySheet;
  props: object;
  isClosing: boolean;
}

/** From the lowest to the uppermost, with those that are still sliding away. */
export const openSheetsAtom = atom<readonly OpenSheet[]>([]);

const store = getDefaultStore();
const change = (next: (sheets: readonly OpenSheet[]) => readonly OpenSheet[]) =>
  store.set(openSheetsAtom, next(store.get(openSheetsAtom)));

let lastId = 0;

/**
 * A sheet that can be opened from anywhere. Its content is mounted while it is open, below all providers of the
 * signed-in user.
 *
 *     export const unblockSheet = defineSheet(UnblockUsers, () => ({ title: t('blocked') }));
 *     openSheet(unblockSheet, { source: 'settings' });
 */
export const defineSheet = <Props extends object>(
  Content: ComponentType<Props>,
  options: SheetOptions | ((props: Props) => SheetOptions) = {},
): Sheet<Props> => ({ Content, getOptions: typeof options === 'function' ? options : () => options });

/** Opens the sheet, or gives it new props when it is open. */
export function openSheet<Props extends object>(
  sheet: Sheet<Props>,
  ...[props = {} as Props]: object extends Props ? [props?: NoInfer<Props>] : [props: NoInfer<Props>]
) {
  const isThis = (open: OpenSheet) => open.sheet === sheet && !open.isClosing;
  const { stacked = false } = sheet.getOptions(props);
  change((sheets) => {
    if (sheets.some(isThis)) return sheets.map((open) => (isThis(open) ? { ...open, props } : open));
    const others = stacked ? sheets : sheets.map((open) => ({ ...open, isClosing: true }));
    return [...others, { id: ++lastId, sheet, props, isClosing: false }];
  });
}

/** Closes a sheet and what was opened on top of it. */
const closeFrom = (isLowest: (open: OpenSheet) => boolean) =>
  change((sheets) => {
    const lowest = sheets.findIndex((open) => isLowest(open) && !open.isClosing);
    if (lowest < 0) return sheets;
    return sheets.map((open, index) => (index < lowest ? open : { ...open, isClosing: true }));
  });

export const closeSheet = (sheet: AnySheet) => closeFrom((open) => open.sheet === sheet);

/** The sheet around a component, by the id of this one opening. */
export const OpenSheetIdContext = createContext<number | null>(null);

/**
 * For a sheet's content: closes the sheet in which it stands. What is called late, as after a last word to the
 * user, closes no sheet that was opened since, not even the same one.
 */
export function useCloseSheet() {
  const id = useContext(OpenSheetIdContext);
  return useCallback(() => closeFrom((open) => open.id === id), [id]);
}

const mayBeLeft = ({ sheet, props }: OpenSheet) => sheet.getOptions(props).dismissable !== false;

/** Clears the way for a page that has to be seen. A sheet that asks for an answer waits above it. */
export const closeAllSheets = () =>
  change((sheets) =>
    sheets.some((open) => !open.isClosing && mayBeLeft(open))
      ? sheets.map((open) => (mayBeLeft(open) ? { ...open, isClosing: true } : open))
      : sheets,
  );

export const removeAllSheets = () => store.set(openSheetsAtom, []);

export const removeSheet = (id: number) => change((sheets) => sheets.filter((open) => open.id !== id));

const isAnySheetOpenAtom = atom((get) => get(openSheetsAtom).some(({ isClosing }) => !isClosing));
export const useIsAnySheetOpen = () => useAtomValue(isAnySheetOpenAtom);

const takesWidgetTap = ({ sheet, props }: OpenSheet) => {
  const { enableCloseOnOpenFromWidget, takesWidgetTap = !enableCloseOnOpenFromWidget } =
    sheet.getOptions(props);
  return takesWidgetTap;
};
/** For callbacks. */
export const isWidgetTapTaken = () =>
  store.get(openSheetsAtom).some((open) => !open.isClosing && takesWidgetTap(open));

const includes = (sheets: readonly OpenSheet[], sheet: AnySheet) =>
  sheets.some((open) => open.sheet === sheet && !open.isClosing);
export const useIsSheetOpen = (sheet: AnySheet) => includes(useAtomValue(openSheetsAtom), sheet);
/** For callbacks. */
export const isSheetOpen = (sheet: AnySheet) => includes(store.get(openSheetsAtom), sheet);

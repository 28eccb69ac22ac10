// Stand-in: the sheets that are missing. A row of the menu shows once its sheet is here.
import type { Sheet } from '../../ui/sheets/openSheets';

type Later = Sheet<object> | undefined;

export const appIconSheet = undefined as Later;
export const widgetFrameSheet = undefined as Later;
export const cameraThemeSheet = undefined as Later;
export const changePhoneNumberSheet = undefined as Later;

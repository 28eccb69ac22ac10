/** The side margin that all rows, headings and banners of the settings share. */
export const SETTINGS_PADDING_HORIZONTAL = 16;

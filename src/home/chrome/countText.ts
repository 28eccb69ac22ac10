/** Counts on badges; three figures would not fit. */
export const getCountText = (count: number) => (count >= 100 ? '99+' : String(count));
export const getCountFontSize = (count: number) => (count >= 100 ? 12 : 14);

// Stand-in: the sheet that asks for an e-mail address never shows.
export const AddEmailSheetContainer = () => null;

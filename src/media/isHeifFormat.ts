/** Whether the file at an address is in the format that some phones' cameras write. */
export const isHeifFormat = (address: string) => /\.hei[fc](\?|$)/i.test(address);

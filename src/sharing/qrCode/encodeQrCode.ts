import { encode } from 'uqr';

export interface QrCodeMatrix {
  /** Modules along one side. */
  size: number;
  /** Row by row from the upper left corner, without a margin; true is dark. */
  modules: boolean[];
}

/** At the level that can still be read beneath a picture in its middle. */
export function encodeQrCode(text: string): QrCodeMatrix {
  // As bytes: of a text, the library would choose a denser writing than other phones draw for the same link.
  const bytes = [...new TextEncoder().encode(text)];
  const { size, data } = encode(bytes, { ecc: 'H', boostEcc: false, border: 0 });
  return { size, modules: data.flat() };
}

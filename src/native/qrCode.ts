import type { QrCardLayers } from './deviceTypes';
import { drawBitmap } from './drawBitmap';
import { convertImage } from './images';
import { ownModule } from './ownModule';

export type { QrCardLayers } from './deviceTypes';

interface QrCodeModule {
  renderQrCode(
    size: number,
    modules: boolean[],
    pictureUri: string | null,
  ): Promise<{ displayUri: string; shareUri: string }>;
  renderCardLayers(width: number, height: number, glow: number): Promise<QrCardLayers>;
  renderCardBackground(
    width: number,
    height: number,
  ): Promise<{ uri: string; width: number; height: number }>;
}

const getModule = () => ownModule<QrCodeModule>('QrCodeModule');

/** Draws a code from its modules, row by row, with the owner's picture in the middle if the build can do that. */
export const renderQrCode: QrCodeModule['renderQrCode'] = async (size, modules, pictureUri) =>
  getModule()?.renderQrCode?.(size, modules, pictureUri) ?? drawPlainCode(size, modules);

const GOLD = [255, 184, 0] as const;
const INK = [29, 20, 0] as const;
const MODULE = 12;
/** Readers need four empty modules around a code. */
const MARGIN = 4;

async function drawPlainCode(size: number, modules: boolean[]) {
  const isDark = (column: number, row: number) =>
    column >= 0 && column < size && (modules[row * size + column] ?? false);
  const toModule = (point: number) => Math.floor(point / MODULE) - MARGIN;
  const bitmap = drawBitmap((size + 2 * MARGIN) * MODULE, [GOLD, INK], (x, y) =>
    isDark(toModule(x), toModule(y)),
  );
  // Other apps take it only in a common format.
  const { uri } = await convertImage(bitmap, { format: 'jpeg', quality: 1 });
  return { displayUri: uri, shareUri: uri };
}

/** Null: the build can't draw them, and the card is plain. */
export const renderCardLayers = async (...size: Parameters<QrCodeModule['renderCardLayers']>) =>
  (await getModule()?.renderCardLayers?.(...size)) ?? null;
export const renderCardBackground = async (...size: Parameters<QrCodeModule['renderCardBackground']>) =>
  (await getModule()?.renderCardBackground?.(...size)) ?? null;

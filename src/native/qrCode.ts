import type { QrCardLayers } from './deviceTypes';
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

function call<Name extends keyof QrCodeModule>(name: Name): QrCodeModule[Name] {
  const operation = ownModule<QrCodeModule>('QrCodeModule')?.[name];
  if (!operation) throw new Error('This build cannot draw QR codes: its module QrCodeModule is missing.');
  return operation;
}

/** Draws a code from its modules, row by row, with the owner's picture in the middle. */
export const renderQrCode: QrCodeModule['renderQrCode'] = async (...args) => call('renderQrCode')(...args);
export const renderCardLayers: QrCodeModule['renderCardLayers'] = async (...args) =>
  call('renderCardLayers')(...args);
export const renderCardBackground: QrCodeModule['renderCardBackground'] = async (...args) =>
  call('renderCardBackground')(...args);

// Stand-in: nothing points at the QR code yet.
import type { QrCodeTooltipLocation } from './useQrCodeDiscoveryTooltip';

interface Props {
  isVisible: boolean;
  location: QrCodeTooltipLocation;
  /** The side to which the bubble grows from its tail. */
  extendsTo: 'left' | 'right';
}

export const QrCodeDiscoveryTooltip = (_props: Props) => null;

// Stand-in: the tooltips are switched off.
export type QrCodeTooltipLocation = 'home_profile' | 'profile_qr_code';

const off = { isEnabled: false, isVisible: false, dismiss() {} };

export const useQrCodeDiscoveryTooltip = (_location: QrCodeTooltipLocation) => off;

/*
 * Declares the remote flag that useQrCodeDiscoveryTooltip reads on mounting.
 */
import { remoteFlag } from '../core/remoteConfig/remoteValue';

export const androidQrCodeDiscoveryTooltipsEnabled = remoteFlag('android_qr_code_discovery_tooltips_enabled');

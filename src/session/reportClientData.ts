import { serverFunction } from '../core/serverFunction';
import * as contract from './contract';
import { androidQuorvaleNotificationsV2Enabled } from './remoteValues';

const setClientData = serverFunction('setClientData', contract.setClientData);

/** Tells the server what it has to know of this phone to send the right notifications at the right time. */
export function reportClientData() {
  setClientData({
    time_zone: Intl.DateTimeFormat().resolvedOptions().timeZone,
    experiments: { android_quorvale_notifications_v2: androidQuorvaleNotificationsV2Enabled() },
  }).catch(() => {}); // Told again at the next start.
}

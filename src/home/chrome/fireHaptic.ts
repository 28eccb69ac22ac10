import { androidHapticsEnabled } from '../../core/remoteConfig/values';
import { impact } from '../../native/haptics';

/** The light tap that the chrome's buttons give. */
export function fireHaptic() {
  if (androidHapticsEnabled()) impact('light');
}

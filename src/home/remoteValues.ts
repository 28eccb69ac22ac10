/*
 * Ties the remote key to the codec for its JSON, as one getter for the popup.
 */
import { none, remoteJson } from '../core/remoteConfig/remoteValue';
import { FeatureDiscoveryPopupConfigJsonCodec } from './prompts/featureDiscoveryPopup';

export const getFeatureDiscoveryPopupConfig = remoteJson(
  'feature_discovery_popup_config',
  FeatureDiscoveryPopupConfigJsonCodec,
  none,
);

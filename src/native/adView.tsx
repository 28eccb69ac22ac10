import { useEffect } from 'react';
import { type NativeSyntheticEvent, requireNativeComponent, UIManager, type ViewStyle } from 'react-native';
import type { AdFailure, AdRecord, AdViewProps } from './adViewTypes';

export type { AdFailure, AdRecord } from './adViewTypes';

interface NativeProps {
  loadAd: boolean;
  adIndex: number;
  adOptOut: boolean;
  testAdMarkup?: string;
  testAdContentType?: string;
  onAdRendered: (event: NativeSyntheticEvent<AdRecord>) => void;
  onAdError: (event: NativeSyntheticEvent<AdFailure>) => void;
  style: ViewStyle;
}

const NAME = 'NimbusAdView';

/** False in a build without the view. */
export const canLoadAds = UIManager.hasViewManagerConfig(NAME);

const NativeAdView = canLoadAds ? requireNativeComponent<NativeProps>(NAME) : NoBid;

export const AdView = ({ adOptOut = false, testAd, size, onRender, onError, ...ad }: AdViewProps) => (
  <NativeAdView
    {...ad}
    adOptOut={adOptOut}
    testAdMarkup={testAd?.markup}
    testAdContentType={testAd?.contentType}
    onAdRendered={({ nativeEvent }) => onRender(nativeEvent)}
    onAdError={({ nativeEvent }) => onError(nativeEvent)}
    style={{ width: size, height: size }}
  />
);

/**
 * Runs its effect on mount and when `loadAd` changes, so going from false to true reports once; a
 * new `adIndex` alone reports nothing.
 */
function NoBid({ loadAd, onAdError }: NativeProps) {
  // biome-ignore lint/correctness/useExhaustiveDependencies: one answer for each time that an ad is asked for.
  useEffect(() => {
    const nativeEvent: AdFailure = { errorType: 'NO_BID', message: 'This build has no ads.' };
    if (loadAd) onAdError({ nativeEvent } as NativeSyntheticEvent<AdFailure>);
  }, [loadAd]);
  return null;
}

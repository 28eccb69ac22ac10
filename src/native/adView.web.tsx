import { useEffect } from 'react';
import type { AdRecord, AdViewProps } from './adViewTypes';

export type { AdFailure, AdRecord } from './adViewTypes';

/** Nobody sells ads for a browser: only test ads show. */
export const canLoadAds = false;

export function AdView({ loadAd, adIndex, testAd, size, onRender, onError }: AdViewProps) {
  const hasBid = testAd !== null;
  // biome-ignore lint/correctness/useExhaustiveDependencies: one answer for each time that an ad is asked for.
  useEffect(() => {
    if (loadAd && !hasBid) onError({ errorType: 'NO_BID', message: 'There is no test ad.' });
  }, [loadAd, hasBid]);

  if (!loadAd || !testAd) return null;
  const ad: AdRecord = {
    auctionId: `test-${adIndex}`,
    placementId: 'history',
    network: 'test',
    auctionType: testAd.contentType === 'video' ? 'video' : 'static',
    contentType: testAd.contentType,
    width: size,
    height: size,
    markup: testAd.markup,
    crid: 'test',
  };
  return (
    <iframe
      title={`Ad ${adIndex}`}
      srcDoc={testAd.markup}
      // An ad may run its own scripts, and reach nothing of the app.
      sandbox="allow-scripts"
      onLoad={() => onRender(ad)}
      // It would keep every swipe to itself, and nobody could leave the page.
      style={{ width: size, height: size, border: 0, pointerEvents: 'none' }}
    />
  );
}

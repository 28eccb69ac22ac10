import { replaceEqualDeep } from '@tanstack/react-query';
import { useStore } from 'jotai';
import { useCallback, useEffect, useMemo, useState } from 'react';
import { fetchRemoteConfigPromise } from '../../core/remoteConfig/service';
import { androidOverlayItemsEnabled, overlayItems as overlayItemsText } from '../../core/remoteConfig/values';
import { captureStageAtom, HomeCaptureStage } from '../../navigation/captureStage';
import { useIsStreakKnown } from '../../widget/StreakProvider';
import { parseAndroidOverlayItemsEnabled } from '../catalogue/enabledCaptions';
import { getOfferedOverlays } from '../catalogue/offeredOverlays';
import { type OverlayItemsSection, parseOverlayItemsConfig } from '../catalogue/overlayCatalogue';
import { androidMusicCaptionSendEnabled } from '../remoteValues';

const LOOK_AGAIN_AFTER = 20_000;

const getItems = (sections: OverlayItemsSection[]) => sections.flatMap(({ items }) => items);
const getIds = (sections: OverlayItemsSection[]) => getItems(sections).map(({ overlayId }) => overlayId);

/** The catalogue, and what of it is switched on. */
const readOffer = () => ({
  catalogue: parseOverlayItemsConfig(overlayItemsText()),
  enabledKinds: parseAndroidOverlayItemsEnabled(androidOverlayItemsEnabled()),
  canSendMusic: androidMusicCaptionSendEnabled(),
});

/**
 * The captions on offer, by section and in one list. Some come and go with the time of day, but never
 * while a photo is on screen: the chosen index would point at another caption.
 */
export function useOverlays() {
  const isStreakKnown = useIsStreakKnown();
  const [offer, setOffer] = useState(readOffer);
  const getOffered = useCallback(
    () => getOfferedOverlays(offer.catalogue, { ...offer, isStreakKnown }, new Date()),
    [offer, isStreakKnown],
  );
  const [overlayItemsConfig, setOverlayItemsConfig] = useState(getOffered);
  // The first start may show the camera before it has any values from the server. Mostly they are the same.
  useEffect(() => {
    fetchRemoteConfigPromise.then(() => setOffer((known) => replaceEqualDeep(known, readOffer())));
  }, []);

  const store = useStore();
  useEffect(() => {
    function update() {
      if (store.get(captureStageAtom) !== HomeCaptureStage.PRECAPTURE) return;
      setOverlayItemsConfig((shown) => {
        const offered = getOffered();
        return String(getIds(offered)) === String(getIds(shown)) ? shown : offered;
      });
    }
    update();
    const stopFollowing = store.sub(captureStageAtom, update);
    const timer = setInterval(update, LOOK_AGAIN_AFTER);
    return () => {
      stopFollowing();
      clearInterval(timer);
    };
  }, [store, getOffered]);

  return useMemo(
    () => ({ overlayItemsConfig, overlayItems: getItems(overlayItemsConfig) }),
    [overlayItemsConfig],
  );
}

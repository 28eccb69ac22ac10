import { useStore } from 'jotai';
import { useEffect, useMemo, useState } from 'react';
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

/** Reads the remote values once, and tells which captions they offer at the moment of each call. */
function readOffer() {
  const catalogue = parseOverlayItemsConfig(overlayItemsText());
  const switchedOn = {
    enabledKinds: parseAndroidOverlayItemsEnabled(androidOverlayItemsEnabled()),
    canSendMusic: androidMusicCaptionSendEnabled(),
  };
  return (isStreakKnown: boolean) =>
    getOfferedOverlays(catalogue, { ...switchedOn, isStreakKnown }, new Date());
}

/**
 * The captions on offer, by section and in one list. Some come and go with the time of day, but never
 * while a photo is on screen: the chosen index would point at another caption.
 */
export function useOverlays() {
  const isStreakKnown = useIsStreakKnown();
  const [firstOffer] = useState(() => readOffer());
  const [overlayItemsConfig, setOverlayItemsConfig] = useState(() => firstOffer(isStreakKnown));

  const store = useStore();
  useEffect(() => {
    let getOffered = firstOffer;
    function update() {
      if (store.get(captureStageAtom) !== HomeCaptureStage.PRECAPTURE) return;
      setOverlayItemsConfig((shown) => {
        const offered = getOffered(isStreakKnown);
        return String(getIds(offered)) === String(getIds(shown)) ? shown : offered;
      });
    }
    const stopFollowing = store.sub(captureStageAtom, update);
    const timer = setInterval(update, LOOK_AGAIN_AFTER);
    // The first start may show the camera before it has any values from the server.
    fetchRemoteConfigPromise.then(() => {
      getOffered = readOffer();
      update();
    });
    return () => {
      stopFollowing();
      clearInterval(timer);
    };
  }, [store, firstOffer, isStreakKnown]);

  const overlayItems = useMemo(() => getItems(overlayItemsConfig), [overlayItemsConfig]);
  return { overlayItemsConfig, overlayItems };
}

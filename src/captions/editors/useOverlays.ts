import { useStore } from 'jotai';
import { useEffect, useMemo, useState } from 'react';
import {
  androidMusicCaptionSendEnabled,
  androidOverlayItemsEnabled,
  overlayItems as overlayItemsText,
} from '../../core/remoteConfig/values';
import { captureStageAtom, HomeCaptureStage } from '../../navigation/captureStage';
import { parseAndroidOverlayItemsEnabled } from '../catalogue/enabledCaptions';
import { getOfferedOverlays } from '../catalogue/offeredOverlays';
import { type OverlayItemsSection, parseOverlayItemsConfig } from '../catalogue/overlayCatalogue';

const LOOK_AGAIN_AFTER = 20_000;

const getItems = (sections: OverlayItemsSection[]) => sections.flatMap(({ items }) => items);
const getIds = (sections: OverlayItemsSection[]) => getItems(sections).map(({ overlayId }) => overlayId);

/**
 * The captions on offer, by section and in one list. Some come and go with the time of day, but never
 * while a photo is on screen: the chosen index would point at another caption.
 */
export function useOverlays() {
  const [getOffered] = useState(() => {
    const catalogue = parseOverlayItemsConfig(overlayItemsText());
    const switchedOn = {
      enabledKinds: parseAndroidOverlayItemsEnabled(androidOverlayItemsEnabled()),
      canSendMusic: androidMusicCaptionSendEnabled(),
    };
    return () => getOfferedOverlays(catalogue, switchedOn, new Date());
  });
  const [overlayItemsConfig, setOverlayItemsConfig] = useState(getOffered);

  const store = useStore();
  useEffect(() => {
    function update() {
      if (store.get(captureStageAtom) !== HomeCaptureStage.PRECAPTURE) return;
      setOverlayItemsConfig((shown) => {
        const offered = getOffered();
        return String(getIds(offered)) === String(getIds(shown)) ? shown : offered;
      });
    }
    const stopFollowing = store.sub(captureStageAtom, update);
    const timer = setInterval(update, LOOK_AGAIN_AFTER);
    return () => {
      stopFollowing();
      clearInterval(timer);
    };
  }, [store, getOffered]);

  const overlayItems = useMemo(() => getItems(overlayItemsConfig), [overlayItemsConfig]);
  return { overlayItemsConfig, overlayItems };
}

import type { MomentOverlayLocationFull } from '../../captions/catalogue/overlayData';
import type { MomentOverlay } from '../../captions/display/momentOverlay';
import { LocalCaptionType } from '../../core/captionTypes';

/** A place that was chosen from the search list, which gives no position. */
interface PlaceById {
  location_id: string;
  session_token?: string;
}

const getPlace = ({ data }: MomentOverlay) =>
  data.type === LocalCaptionType.LOCATION ? data.payload : undefined;

export function extractLocationPayload(overlays: MomentOverlay[] = []): PlaceById | null {
  const { location_id, session_token, location_coords } = overlays.map(getPlace).find(Boolean) ?? {};
  if (typeof location_id !== 'string' || location_coords) return null;
  return { location_id, session_token: session_token as string | undefined };
}

/**
 * The captions as they are posted: a place carries its position in place of the search's id and token,
 * or just its name when the position could not be found.
 */
export function completeLocation(
  overlays: MomentOverlay[] | undefined,
  place: MomentOverlayLocationFull | null,
): MomentOverlay[] | undefined {
  return overlays?.map((overlay) => {
    const payload = getPlace(overlay);
    if (!payload) return overlay;
    const { location_id, session_token, ...named } = payload;
    return { ...overlay, data: { ...overlay.data, payload: { ...named, ...(place && getPosition(place)) } } };
  });
}

const getPosition = ({ latitude, longitude, poiCategory }: MomentOverlayLocationFull) => ({
  location_coords: [latitude, longitude],
  ...(poiCategory && { mk_poi_category: `MKPOICategory${poiCategory}` }),
});

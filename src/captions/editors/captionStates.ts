import type { MusicCaptionData } from '../display/music/musicCaptionData';
import type { ReviewCaptionData } from '../display/review/reviewCaptionData';
import type { WeatherCaptionData } from '../display/weather/weatherCaptionData';

// What the caption editors hold of one capture.

interface LocatedPlace {
  name: string;
  latitude: number;
  longitude: number;
  poiCategory?: string | null;
}

/** A place from the search list whose position the upload looks up. */
interface PlaceById {
  name: string;
  locationId: string;
  sessionToken: string;
}

export type LocationCaptionData = LocatedPlace | PlaceById;

export interface CaptionStates {
  /** The text caption as typed. */
  caption: string;
  reviewCaptionData?: ReviewCaptionData;
  musicCaptionData?: MusicCaptionData | null;
  locationCaptionData?: LocationCaptionData | null;
  weatherCaptionData?: WeatherCaptionData | null;
  streakCaptionData?: { count?: number };
}

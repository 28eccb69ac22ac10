/*
 * Answers a single function whose request_type picks between the weather at a spot, places found
 * by a query, and one place by its id. The type in each answer tells the caller which shape it
 * got.
 */
import { getMomentOverlayData } from '../../src/captions/contract';
import { answerUser, refuse, type ServerFunctions } from '../defineFunctions';
import { findPlaces, getPlace } from '../places';
import { getWeather } from '../weather';

export const overlayDataFunctions: ServerFunctions = {
  getMomentOverlayData: answerUser(getMomentOverlayData, (request) => {
    switch (request.request_type) {
      case 'weather': {
        const weather = getWeather(request.user_location, new Date());
        return { data: { type: 'weather' as const, weather } };
      }
      case 'search_locations': {
        const locations = findPlaces(request.query, request.user_location);
        return { data: { type: 'locations' as const, locations } };
      }
      case 'location_by_id': {
        const location = getPlace(request.id);
        // No place for this id becomes a 404 instead of an answer without data.
        return location
          ? { data: { type: 'location' as const, location } }
          : refuse(404, 'There is no such place.');
      }
    }
  }),
};

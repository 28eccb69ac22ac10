import { AppState } from 'react-native';

/** A screen that opens later than this after the app asked for it was opened by somebody else. */
const OPENS_WITHIN_MS = 1000;

let opensUntil = 0;
let isLedAway = false;
AppState.addEventListener('change', (state) => {
  isLedAway = performance.now() < opensUntil || (state === 'active' && isLedAway);
});

/**
 * Marks a function that has the phone show something above the app, such as a question or a picker. To Android,
 * people leave the app for it and come back.
 */
export const opensScreen =
  <Values extends unknown[], Answer>(open: (...values: Values) => Promise<Answer>) =>
  async (...values: Values): Promise<Answer> => {
    opensUntil = Number.POSITIVE_INFINITY;
    try {
      return await open(...values);
    } finally {
      opensUntil = performance.now() + OPENS_WITHIN_MS;
    }
  };

/** Whether the app itself opened what somebody last left it for. */
export const wasLedAway = () => isLedAway;

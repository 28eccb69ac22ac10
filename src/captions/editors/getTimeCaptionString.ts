/** The time of day as the phone's own locale writes it. */
export const getTimeCaptionString = (time: Date) =>
  time.toLocaleTimeString(undefined, { hour: '2-digit', minute: '2-digit' });

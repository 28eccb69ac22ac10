// Stand-in: no rewind is on.
export const getActiveRewindEvent = (): { playbackConfig: { campaign?: string } } | null => null;

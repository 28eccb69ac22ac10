// Stand-in: no link opens the catch-up yet.
export const isCatchUpColdStartLaunch = (_url: string | null) => false;

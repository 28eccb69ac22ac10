// Stand-in: no ad can be loaded, and so the history keeps no page for one.
export const canLoadAds = () => false;

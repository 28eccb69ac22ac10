import { getCdnDownloadUrl } from './cdn';

/** Where a moment's picture is to be loaded from: an unsent one lies on the phone. */
export const getPictureUrl = (moment: { canonical_uid: string | null; thumbnail_url: string }) =>
  moment.canonical_uid ? getCdnDownloadUrl(moment.thumbnail_url) : moment.thumbnail_url;

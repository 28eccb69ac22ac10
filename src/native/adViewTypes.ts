/** What the seller of an ad tells about it. */
export interface AdRecord {
  auctionId?: string | null;
  placementId?: string | null;
  network?: string | null;
  /** Such as "static" or "video". */
  auctionType?: string | null;
  contentType?: string | null;
  width?: number | null;
  height?: number | null;
  markup?: string | null;
  /** The id of what is shown. */
  crid?: string | null;
}

export interface AdFailure {
  errorType:
    | 'NOT_INITIALIZED'
    /** Nobody wanted the place. */
    | 'NO_BID'
    | 'NETWORK_ERROR'
    | 'RENDERER_ERROR'
    | 'CONTROLLER_ERROR'
    | 'WEBVIEW_ERROR';
  message: string;
}

export interface AdViewProps {
  /** Nothing is asked for before. */
  loadAd: boolean;
  adIndex: number;
  adOptOut?: boolean;
  /** Shown in place of an ad that somebody pays for. */
  testAd: { markup: string; contentType: 'html' | 'video' } | null;
  size: number;
  onRender: (ad: AdRecord) => void;
  onError: (failure: AdFailure) => void;
}

// What the device's services speak of, the same on both sides.

export type NavigationMode = 'gesture' | 'three_button' | 'two_button' | 'unknown';

export type PermissionName = 'camera' | 'notifications' | 'contacts' | 'location';
export type PhotoPermission =
  'READ_MEDIA_IMAGES' | 'READ_MEDIA_VISUAL_USER_SELECTED' | 'READ_EXTERNAL_STORAGE';

export interface PermissionState {
  status: 'granted' | 'denied' | 'undetermined';
  granted: boolean;
  /** False when the system will no longer show its question. */
  canAskAgain: boolean;
}

export interface AddressBookContact {
  name: string;
  firstName?: string;
  lastName?: string;
  imageAvailable?: boolean;
  image?: { uri?: string };
  phoneNumbers?: { number?: string }[];
}

export interface Position {
  latitude: number;
  longitude: number;
  /** When the position was measured, in milliseconds since 1970. */
  timestamp: number;
}

export interface PlaceAddress {
  subregion: string | null;
  region: string | null;
  city: string | null;
  street: string | null;
  postalCode: string | null;
  country: string | null;
}

export interface LibraryPhoto {
  uri: string;
  width: number;
  height: number;
  /** When the photo was taken, in milliseconds since 1970. */
  takenAt: number;
}

export interface LibraryPage {
  photos: LibraryPhoto[];
  hasNextPage: boolean;
  endCursor?: string;
}

export interface LibraryQuery {
  first: number;
  after?: string;
  /** Only photos taken at or after this time. */
  from?: number;
  /** Only photos taken at or before this time. */
  to?: number;
}

export interface PickedImage {
  uri: string;
  width: number;
  height: number;
  /** In bytes; missing when the phone does not tell. */
  fileSize?: number;
}

export interface PickOptions {
  source?: 'library' | 'camera';
  /** Cuts the picture to a square. */
  square?: boolean;
}

export interface FileInfo {
  exists: boolean;
  isDirectory: boolean;
  /** In bytes; missing for what does not exist. */
  size?: number;
}

export interface FileToUpload {
  uri: string;
  bucket?: string;
  path: string;
  cacheControl?: string;
  contentType?: string;
  /** What the hosted storage's own rules ask for. */
  customMetadata?: Record<string, string>;
}

export interface ImageFile {
  uri: string;
  width: number;
  height: number;
}

/** A part of a picture, in its pixels. */
export interface CropRectangle {
  originX: number;
  originY: number;
  width: number;
  height: number;
}

export interface ImageChanges {
  /** Cut before the size is changed. Only the decoded picture tells its size for certain. */
  crop?: CropRectangle | ((source: { width: number; height: number }) => CropRectangle);
  /** One side alone keeps the proportions. */
  resize?: { width?: number; height?: number };
  format: 'jpeg' | 'webp';
  /** From 0 (smallest) to 1 (best). */
  quality: number;
}

export interface ForegroundServiceOptions {
  taskName: string;
  taskTitle: string;
  taskDesc: string;
  taskIcon: { name: string; type: string };
  color: string;
  linkingURI: string;
}

export interface Mail {
  recipients: string[];
  subject: string;
  body: string;
  /** Addresses of local files. */
  attachments?: string[];
}

export type SocialAppOperation =
  | 'sendMessages'
  | 'sendWhatsapp'
  | 'sendSnapchatDm'
  | 'sendTelegram'
  | 'sendInstagramDm'
  | 'sendMessengerDm'
  | 'sendLineDm'
  | 'sendKakaoTalkDm'
  | 'sendZaloDm';

export interface VolumeKeyHandlers {
  onPress(): void;
  onLongPressStart(): void;
  onLongPressEnd(): void;
}

/** Sizes are in physical pixels. */
export interface QrCardLayers {
  width: number;
  height: number;
  dropGlowUri: string;
  baseUri: string;
  sheenUri: string;
}

export interface ScrollAtRestOptions {
  horizontal?: boolean;
  /** The size of a page: a fling moves by one and stops at its start. */
  snapInterval?: number;
  /** The user has begun to move the view. */
  onDragStart?(): void;
  /** The view has come to rest, moved by the user or by code. */
  onRest?(offset: { x: number; y: number }): void;
}

/** A view on the screen: its top left corner and its size. */
export interface ViewRectangle {
  x: number;
  y: number;
  width: number;
  height: number;
}

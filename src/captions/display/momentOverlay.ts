export interface CaptionIcon {
  /** An `OverlayIconType`; other phones may send more. */
  type: string;
  /** The emoji, the symbol's name or the picture's address. */
  data: string;
  color?: string;
  /** "local" for a picture that the sender's app holds and no other phone can load. */
  source?: string;
}

export interface CaptionBackground {
  /** None, one for a plain fill, or more for a gradient. */
  colors: string[];
  material_blur?: string;
}

/** A caption's looks and content, as sent with a photo and as the catalogue gives it ready-made. */
export interface CaptionData {
  /** A `LocalCaptionType`, "static_content", or a kind that only other apps write. */
  type: string;
  text?: string;
  text_color?: string;
  max_lines?: number;
  background?: CaptionBackground;
  icon?: CaptionIcon;
  payload?: Record<string, unknown>;
  effect?: string;
}

/** The caption that travels with a photo, in the form in which it is stored and sent. */
export interface MomentOverlay {
  overlay_id: string;
  overlay_type: string;
  alt_text?: string;
  data: CaptionData;
}

/** How much a sheet's backdrop hides of what lies beneath it. */
export enum BackdropOpacity {
  OPAQUE = 1,
  SEE_THROUGH = 0.5,
}

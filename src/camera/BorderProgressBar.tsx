export interface BorderProgressBarHandle {
  /** Draws the border over this many milliseconds. */
  start(duration: number): void;
  reset(): void;
}

export interface Adjustable {
  label: string;
  value: number;
  min?: number;
  max: number;
  /** The value in words. */
  text: string;
  onStep: (by: 1 | -1) => void;
}

declare global {
  interface Window {
    /** What a curious person can read and set from the browser's console. */
    brivet?: Record<string, unknown>;
  }
}

export function offerInConsole(name: string, value: unknown) {
  window.brivet = { ...window.brivet, [name]: value };
}

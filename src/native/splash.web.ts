/** Keeps the splash screen until `hideSplash`. The page itself shows it, from its first byte on. */
export async function holdSplash() {}

/** May be called again when the splash screen is gone. */
export async function hideSplash() {
  const splash = document.getElementById('splash');
  if (!splash) return;
  splash.style.pointerEvents = 'none';
  await splash.animate?.({ opacity: 0 }, { duration: 200, fill: 'forwards' }).finished;
  splash.remove();
}

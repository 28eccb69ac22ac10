const ID = 'splash';

/** Keeps the splash screen until `hideSplash`. */
export async function holdSplash() {
  if (document.getElementById(ID)) return;
  const splash = document.createElement('div');
  splash.id = ID;
  splash.textContent = 'Brivet';
  Object.assign(splash.style, {
    position: 'fixed',
    inset: '0',
    display: 'grid',
    placeItems: 'center',
    zIndex: '10000',
    background: 'black',
    color: 'white',
    font: '800 40px Nunito, system-ui, sans-serif',
  } satisfies Partial<CSSStyleDeclaration>);
  document.body.append(splash);
}

/** May be called again when the splash screen is gone. */
export async function hideSplash() {
  const splash = document.getElementById(ID);
  if (!splash) return;
  splash.id = '';
  splash.style.pointerEvents = 'none';
  await splash.animate?.({ opacity: 0 }, { duration: 200, fill: 'forwards' }).finished;
  splash.remove();
}

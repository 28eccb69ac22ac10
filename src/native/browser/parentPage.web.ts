/**
 * The page that holds this one in a frame, as the start page holds its phones. Only a page of the
 * same host is spoken to: it gets to see what the home-screen widget shows.
 */
function parentOrigin(): string | null {
  if (window.parent === window) return null;
  const address = location.ancestorOrigins?.[0] ?? document.referrer;
  if (!URL.canParse(address)) return null;
  const { hostname, origin } = new URL(address);
  return hostname === location.hostname ? origin : null;
}

interface PageMessage {
  type: string;
  value: unknown;
}

/** Answers whether there is such a page. */
export function tellParentPage(type: string, value: unknown): boolean {
  const origin = parentOrigin();
  if (origin) window.parent.postMessage({ type, value } satisfies PageMessage, origin);
  return origin !== null;
}

export function onParentPageMessage(type: string, listener: (value: unknown) => void) {
  window.addEventListener(
    'message',
    ({ source, origin, data }: MessageEvent<Partial<PageMessage> | null>) => {
      if (source === window.parent && origin === parentOrigin() && data?.type === type) listener(data.value);
    },
  );
}

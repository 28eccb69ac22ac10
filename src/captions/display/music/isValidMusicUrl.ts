const MUSIC_DOMAINS = ['spotify.com', 'music.apple.com'];

/** Whoever sends a caption can write any address into it; only those of a music service are opened. */
export function isValidMusicUrl(address: string): boolean {
  if (!URL.canParse(address)) return false;
  const { protocol, hostname } = new URL(address);
  return (
    protocol === 'https:' &&
    MUSIC_DOMAINS.some((domain) => hostname === domain || hostname.endsWith(`.${domain}`))
  );
}

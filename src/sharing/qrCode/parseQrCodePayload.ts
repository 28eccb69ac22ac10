export type QrCodePayload =
  | { type: 'invite_token'; token: string }
  /** A short link: only the server knows where it leads. */
  | { type: 'dynamic_link'; url: string };

interface Domains {
  brivetDomain: string;
  shortLinkDomain: string;
}

/** What somebody's code asks for; undefined when it is no code of ours. */
export function parseQrCodePayload(
  text: string,
  { brivetDomain, shortLinkDomain }: Domains,
): QrCodePayload | undefined {
  const url = parseUrl(text.trim());
  if (url?.protocol !== 'https:') return undefined;
  const [head, ...tail] = url.pathname.split('/').filter(Boolean);
  const [token] = tail;
  if (head === 'invites' && token && tail.length === 1 && hasHost(url, brivetDomain)) {
    return { type: 'invite_token', token };
  }
  if (head === 'links' && token && hasHost(url, shortLinkDomain)) {
    return { type: 'dynamic_link', url: url.href };
  }
  return undefined;
}

const parseUrl = (text: string) => (URL.canParse(text) ? new URL(text) : undefined);
const hasHost = (url: URL, domain: string) => url.hostname === parseUrl(domain)?.hostname;

/** Tells an invite link by its path or by an address within it. */
export const isInviteUrl = (url: string) => /\/invites\/./.test(url);

/** `platform` is what the link was made for. Throws when the text is no URL. */
export function parseInviteLink(url: string) {
  const { pathname, searchParams } = new URL(url);
  return { token: pathname.slice(pathname.lastIndexOf('/') + 1), platform: searchParams.get('type') };
}

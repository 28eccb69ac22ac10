import { createContext, type ReactNode, useContext, useEffect, useMemo, useRef, useState } from 'react';
import { logger } from '../core/logger';
import { serverFunction } from '../core/serverFunction';
import { appConfig } from '../core/stores/appConfig';
import { getCurrentUser } from '../native/auth';
import { onLink } from '../native/links';
import { captureException } from '../native/sentry';
import { useAuthState } from '../session/AuthProvider';
import { CelebrityInviteSource, logOpenedCelebrityInvite } from '../telemetry/events/friends';
import { logOpenedInviteLink } from '../telemetry/events/invites';
import * as contract from './contract';
import { fetchUserByInviteToken } from './fetchUserByInviteToken';
import { isInviteUrl, parseInviteLink } from './inviteUrl';

/** Of the person whose link was opened: nobody, being looked up, to be shown, or not to be found. */
export type InviteUserStatus = 'none' | 'loading' | 'success' | 'error';

/** Where an invite was opened, for analytics. */
export type InvitePresentationMode = 'navStandard' | 'profileMenu' | 'qrCodeScan';

interface Invite {
  inviteUserStatus: InviteUserStatus;
  pendingInviteFromUser?: contract.InviteUser;
  presentationMode?: InvitePresentationMode;
}

export interface InviteLinkState extends Invite {
  /** Without a user, nobody's invite is pending any more. */
  setPendingInviteFromUser: (user?: contract.InviteUser, presentationMode?: InvitePresentationMode) => void;
  setInviteUserStatus: (status: InviteUserStatus) => void;
  dismissInvite: (options?: { keepIfNotCelebrity?: boolean }) => void;
}

const NO_INVITE: Invite = { inviteUserStatus: 'none' };

const InviteLinkContext = createContext<InviteLinkState>({
  ...NO_INVITE,
  setPendingInviteFromUser: () => {},
  setInviteUserStatus: () => {},
  dismissInvite: () => {},
});

export const useInviteLink = () => useContext(InviteLinkContext);

const resolveDynamicLink = serverFunction('resolveDynamicLink', contract.resolveDynamicLink);

interface Props {
  initialURLPromise: Promise<string | null>;
  children: ReactNode;
}

/** Takes in invite links, also while nobody is signed in, and holds whose they are until somebody has answered. */
export function InviteLinkProvider({ initialURLPromise, children }: Props) {
  const [invite, setInvite] = useState(NO_INVITE);

  const [operations] = useState(() => ({
    setPendingInviteFromUser: (user?: contract.InviteUser, presentationMode?: InvitePresentationMode) =>
      setInvite(({ inviteUserStatus }) => ({
        inviteUserStatus,
        pendingInviteFromUser: user,
        presentationMode: user && presentationMode,
      })),
    setInviteUserStatus: (inviteUserStatus: InviteUserStatus) =>
      setInvite((current) => ({ ...current, inviteUserStatus })),
    dismissInvite: ({ keepIfNotCelebrity = false } = {}) =>
      setInvite((current) =>
        keepIfNotCelebrity && !current.pendingInviteFromUser?.celebrity ? current : NO_INVITE,
      ),
  }));

  const { authUserId } = useAuthState();
  useEffect(() => {
    // One that was opened while nobody was signed in waits for whoever comes; this one was meant for who has left.
    if (authUserId) return () => operations.dismissInvite();
  }, [authUserId, operations]);

  const newestLink = useRef<{ url: string }>(undefined);
  useAppLinks(initialURLPromise, async (url) => {
    const inviteUrl = await findInviteUrl(url);
    const link = inviteUrl && { ...parseInviteLink(inviteUrl), url };
    if (!link || link.token === '') return;
    newestLink.current = link;
    operations.setInviteUserStatus('loading');
    const user = await fetchUserByInviteToken(link.token);
    setInvite((current) => {
      // Whoever has closed the card meanwhile doesn't get it back, not even behind the next link.
      if (newestLink.current !== link || current.inviteUserStatus !== 'loading') return current;
      return user
        ? { inviteUserStatus: 'success', pendingInviteFromUser: user }
        : { ...current, inviteUserStatus: 'error' };
    });
    if (!user) return;
    logOpenedInviteLink(link.platform ?? '', !getCurrentUser());
    if (user.celebrity) logOpenedCelebrityInvite(user.uid, CelebrityInviteSource.INVITE_LINK);
  });

  const { inviteUserStatus, pendingInviteFromUser } = invite;
  const isOpen = pendingInviteFromUser !== undefined || ['loading', 'error'].includes(inviteUserStatus);
  useEffect(() => {
    const closed = newestLink.current?.url;
    if (isOpen || !closed) return;
    initialURLPromise.then((url) => url === closed && appConfig.setClosedLaunchLink(url));
  }, [isOpen, initialURLPromise]);

  const value = useMemo(() => ({ ...operations, ...invite }), [operations, invite]);
  return <InviteLinkContext.Provider value={value}>{children}</InviteLinkContext.Provider>;
}

/** Short links say nothing of themselves: the server knows where they lead. */
async function findInviteUrl(url: string): Promise<string | undefined> {
  if (isInviteUrl(url)) return url;
  if (!/^https?:\/\//.test(url)) return undefined;
  try {
    const { link } = await resolveDynamicLink({ link: url });
    return isInviteUrl(link) ? link : undefined;
  } catch (cause) {
    captureException(new Error('Failed to decode dynamic link', { cause }));
    return undefined;
  }
}

function useAppLinks(initialURLPromise: Promise<string | null>, handle: (url: string) => Promise<void>) {
  const [take] = useState(() => (url: string | null) => {
    if (url) handle(url).catch(logger.error);
  });
  useEffect(() => {
    let isGone = false;
    initialURLPromise.then((url) => {
      // Android starts the app with the same link again whenever people return to it after the system closed it.
      if (!isGone && url !== appConfig.getClosedLaunchLink()) take(url);
    });
    const stop = onLink(take);
    return () => {
      isGone = true;
      stop();
    };
  }, [initialURLPromise, take]);
}

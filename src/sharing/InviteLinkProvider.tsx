import { createContext, type ReactNode, useContext, useEffect, useMemo, useRef, useState } from 'react';
import { isRefusal } from '../core/ensureDone';
import { keepTrying } from '../core/keepTrying';
import { logger } from '../core/logger';
import { appConfig } from '../core/stores/appConfig';
import { getCurrentUser } from '../native/auth';
import { onLink } from '../native/links';
import { useAuthState } from '../session/AuthProvider';
import { CelebrityInviteSource, logOpenedCelebrityInvite } from '../telemetry/events/friends';
import { logOpenedInviteLink } from '../telemetry/events/invites';
import type * as contract from './contract';
import { findInviter } from './findInviter';

/** Of the person whose link was opened: nobody, being looked up, to be shown, or not to be found. */
export type InviteUserStatus = 'none' | 'loading' | 'success' | 'error';

/** Where an invite was opened, for analytics. */
export type InvitePresentationMode = 'navStandard' | 'profileMenu' | 'qrCodeScan';

interface Invite {
  inviteUserStatus: InviteUserStatus;
  pendingInviteFromUser?: contract.InviteUser;
  presentationMode?: InvitePresentationMode;
  /** The link whose outcome shows. */
  link?: string;
  /** With "error": the server didn't answer, so that it may be worth another try. */
  isUnanswered?: boolean;
  /** The server didn't answer, and what comes of it depends on whether anybody is signed in. */
  unansweredLink?: string;
  /** Opened before anybody was in the app, and looked up again and again until the server answers. */
  awaitedLink?: string;
}

export interface InviteLinkState extends Invite {
  /** Without a user, nobody's invite is pending any more. */
  setPendingInviteFromUser: (user?: contract.InviteUser, presentationMode?: InvitePresentationMode) => void;
  setInviteUserStatus: (status: InviteUserStatus) => void;
  dismissInvite: (options?: { keepIfNotCelebrity?: boolean }) => void;
  /** The answer to the invite of a link has failed, so that people may open it again, however its card closes. */
  keepLinkOpen: (link: string | undefined) => void;
}

const NO_INVITE: Invite = { inviteUserStatus: 'none' };

const InviteLinkContext = createContext<InviteLinkState>({
  ...NO_INVITE,
  setPendingInviteFromUser: () => {},
  setInviteUserStatus: () => {},
  dismissInvite: () => {},
  keepLinkOpen: () => {},
});

export const useInviteLink = () => useContext(InviteLinkContext);

interface Props {
  initialURLPromise: Promise<string | null>;
  children: ReactNode;
}

/** Takes in invite links, also while nobody is signed in, and holds whose they are until somebody has answered. */
export function InviteLinkProvider({ initialURLPromise, children }: Props) {
  const [invite, setInvite] = useState(NO_INVITE);
  /** Won't open by itself again, once its outcome is out of sight. */
  const shownLink = useRef<string>(undefined);

  const [operations] = useState(() => ({
    setPendingInviteFromUser: (user?: contract.InviteUser, presentationMode?: InvitePresentationMode) =>
      setInvite((current) => ({
        ...current,
        pendingInviteFromUser: user,
        presentationMode: user && presentationMode,
        link: user && current.link,
      })),
    setInviteUserStatus: (inviteUserStatus: InviteUserStatus) =>
      setInvite((current) => settle(current, { inviteUserStatus })),
    dismissInvite: ({ keepIfNotCelebrity = false } = {}) =>
      setInvite((current) =>
        keepIfNotCelebrity && !current.pendingInviteFromUser?.celebrity ? current : NO_INVITE,
      ),
    keepLinkOpen(link: string | undefined) {
      if (shownLink.current === link) shownLink.current = undefined;
      if (appConfig.getClosedLaunchLink() === link) appConfig.setClosedLaunchLink(undefined);
    },
  }));

  const { authUserId, loggedIn } = useAuthState();
  useEffect(() => {
    // One that was opened while nobody was signed in waits for whoever comes; this one was meant for who has left.
    if (authUserId) return () => operations.dismissInvite();
  }, [authUserId, operations]);

  const newestLink = useRef<{ url: string }>(undefined);
  useAppLinks(initialURLPromise, async (url) => {
    const link = { url };
    const show = () => {
      newestLink.current = link;
      operations.setInviteUserStatus('loading');
    };
    const before = newestLink.current;
    const handleNoAnswer = (): Invite => ({ inviteUserStatus: 'loading', unansweredLink: url });
    const outcome = await lookUp(url, show).catch(handleNoAnswer);
    if (outcome === NO_INVITE) return;
    // A short link that led nowhere was never known to be an invite.
    if (newestLink.current === before) show();
    // Whoever has closed the card meanwhile doesn't get it back, not even behind the next link.
    setInvite((current) =>
      newestLink.current === link && current.inviteUserStatus === 'loading'
        ? settle(current, outcome)
        : current,
    );
  });

  const { link, unansweredLink, awaitedLink } = invite;
  useEffect(() => {
    // A link that starts the app may fail before it is known who is there.
    if (!unansweredLink || loggedIn === undefined) return;
    // Somebody new is busy signing up, and won't come back to the link.
    const outcome: Invite = loggedIn
      ? { inviteUserStatus: 'error', isUnanswered: true }
      : { inviteUserStatus: 'none', awaitedLink: unansweredLink };
    setInvite((current) => settle(current, outcome));
  }, [unansweredLink, loggedIn]);

  useEffect(() => {
    if (!awaitedLink) return;
    const wait = new AbortController();
    keepTrying(() => lookUp(awaitedLink), wait.signal).then(
      (outcome) => outcome && setInvite((current) => settle(current, outcome)),
      logger.error,
    );
    return () => wait.abort();
  }, [awaitedLink]);

  useEffect(() => {
    const closed = shownLink.current;
    shownLink.current = link;
    if (!closed || closed === link) return;
    initialURLPromise.then((url) => url === closed && appConfig.setClosedLaunchLink(url));
  }, [link, initialURLPromise]);

  const value = useMemo(() => ({ ...operations, ...invite }), [operations, invite]);
  return <InviteLinkContext.Provider value={value}>{children}</InviteLinkContext.Provider>;
}

/** Whoever was found before stays until somebody else is. */
const settle = ({ pendingInviteFromUser, presentationMode, link }: Invite, outcome: Invite): Invite =>
  outcome.pendingInviteFromUser || !pendingInviteFromUser
    ? outcome
    : { ...outcome, pendingInviteFromUser, presentationMode, link };

/** Fails only while the server doesn't answer. */
async function lookUp(url: string, onInvite?: () => void): Promise<Invite> {
  try {
    const found = await findInviter(url, onInvite);
    if (!found) return NO_INVITE;
    logOpenedInviteLink(found.platform ?? '', !getCurrentUser());
    if (found.user.celebrity) logOpenedCelebrityInvite(found.user.uid, CelebrityInviteSource.INVITE_LINK);
    return { inviteUserStatus: 'success', pendingInviteFromUser: found.user, link: url };
  } catch (cause) {
    const isAnswered = isRefusal(cause) || !(cause instanceof Error && 'code' in cause);
    if (!isAnswered) {
      logger.warn(`An invite link can't be looked up yet: ${cause}`);
      throw cause;
    }
    logger.error(new Error('Fetch user for invite token failed', { cause }));
    return { inviteUserStatus: 'error', link: url };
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
      if (isGone || (url && url === appConfig.getClosedLaunchLink())) return;
      // It has let go of that one: whoever opens it from now on means it.
      appConfig.setClosedLaunchLink(undefined);
      take(url);
    });
    const stop = onLink(take);
    return () => {
      isGone = true;
      stop();
    };
  }, [initialURLPromise, take]);
}

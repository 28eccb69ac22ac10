/*
 * Defines the analytics events for invite links and the QR code screen as functions that callers
 * invoke with plain values. Where an event has parameters, a builder turns the positional
 * arguments into named ones, and the second argument to event picks the delivery. The three
 * copy-link events share one builder, so they can be compared on the same fields. Two of the link
 * events also touch a user property through a fourth argument.
 */
import { both, bothAndAttribution, incrementUserProperty, listed } from '../delivery';
import { event } from '../event';
import { setUserProperty } from '../userProperties';

type Outcome = 'success' | 'failure';

/**
 * mode and source are neighbouring optional strings, so swapping them still compiles. position
 * comes last here but second in logInviteLinkImpression.
 */
export const logSharedInviteLink = event(
  'shared_invite_link',
  bothAndAttribution,
  (type: string, during_signup: boolean, mode?: string, source?: string, position?: number) => ({
    type,
    position,
    during_signup,
    mode,
    source,
  }),
  () => incrementUserProperty('sent_invite_links_total'),
);

export const logOpenedInviteLink = event(
  'opened_invite_link',
  both,
  (type: string, during_signup: boolean) => ({ type, during_signup }),
  (type, during_signup) => {
    // A link opened after sign-up still sends the event but leaves the stored type as it was.
    if (during_signup) setUserProperty('invite_link_type', type);
  },
);

export const logInviteLinkImpression = event(
  'invite_link_impression',
  listed,
  (type: string, position: number, during_signup: boolean, source?: string) => ({
    type,
    position,
    during_signup,
    source,
  }),
);

/**
 * Has to stand above the events that take it: it is passed as a value while the module loads, and
 * a const can't be read before its own line.
 */
const copiedLink = (position: number, during_signup: boolean, source?: string) => ({
  position,
  during_signup,
  source,
});
export const logCopyLinkSelected = event('copy_link_selected', listed, copiedLink);
export const logCopyLinkCompleted = event('copy_link_completed', listed, copiedLink);
/**
 * source is typed with undefined instead of being optional because the required reason follows it,
 * so a caller without a source passes undefined.
 */
export const logCopyLinkFailed = event(
  'copy_link_failed',
  listed,
  (
    position: number,
    during_signup: boolean,
    source: string | undefined,
    reason: 'generate_link' | 'clipboard',
  ) => ({ ...copiedLink(position, during_signup, source), reason }),
);

// QR code
export const logQrCodeProfileEntryPointShown = event('qr_code_profile_entry_point_shown', listed);
export const logQrCodeDiscoveryTooltipShown = event(
  'qr_code_discovery_tooltip_shown',
  listed,
  (location: string) => ({ location }),
);
export const logQrCodeDiscoveryTooltipTapped = event(
  'qr_code_discovery_tooltip_tapped',
  listed,
  (location: string) => ({ location }),
);
export const logQrCodeScreenViewed = event('qr_code_screen_viewed', listed);
export const logQrCodeGenerationFinished = event(
  'qr_code_generation_finished',
  listed,
  (result: Outcome, link_available: boolean) => ({ result, link_available }),
);
export const logQrCodeScreenItemSelected = event(
  'qr_code_screen_item_selected',
  listed,
  (item: 'save' | 'copy_link') => ({ item }),
);
export const logQrCodeScreenItemFinished = event(
  'qr_code_screen_item_finished',
  listed,
  (item: 'save' | 'copy_link', result: Outcome) => ({ item, result }),
);

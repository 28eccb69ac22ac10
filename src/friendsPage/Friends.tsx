/*
 * Lays out the friends page, both as a step of the sign-up and as a page of its own. The parts
 * read the same friends context, so a request accepted or cancelled in one section shows in the
 * others, in the subtitle and on the button without props between them. What the context doesn't
 * know, such as whether something was shared or whether the friends list is expanded, is kept here
 * and handed down. SearchAndAdd decides when the sections give way to finds. With `onboarding`,
 * the page also asks for contacts, drops the username tip and ends in a floating button that calls
 * `onContinue`.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { useCallback, useEffect, useState } from 'react';
import { Keyboard, ScrollView, StyleSheet, View } from 'react-native';
import Animated, { LinearTransition } from 'react-native-reanimated';
import { logger } from '../core/logger';
import { maxFriendsCount } from '../core/remoteConfig/values';
import { userPreferences } from '../core/stores/userPreferences';
import { useFriends } from '../friends/FriendsProvider';
import { useRemainingFriendsCount } from '../friends/useRemainingFriendsCount';
import { t } from '../i18n/t';
import { getCurrentUser } from '../native/auth';
import { useContacts } from '../people/contacts/ContactsProvider';
import { logAddFriendsShown } from '../telemetry/events/friends';
import { logInviteLinkImpression } from '../telemetry/events/invites';
import { setIncomingFriendRequestCount } from '../telemetry/signUpFunnel';
import { BottomInsetPlaceholder } from '../ui/BottomInsetPlaceholder';
import { BrivetButton } from '../ui/buttons/BrivetButton';
import { rightArrowSvg } from '../ui/icons/icons';
import { BrivetText } from '../ui/text/BrivetText';
import { useSubmission } from '../ui/useSubmission';
import { AddByUsernameTip } from './lists/AddByUsernameTip';
import { CurrentFriendsList } from './lists/CurrentFriendsList';
import { FriendSuggestionsList } from './lists/FriendSuggestionsList';
import { FriendsListsSkeleton } from './lists/FriendsListsSkeleton';
import { IncomingFriendRequestsList } from './lists/IncomingFriendRequestsList';
import { OutgoingFriendRequestsList } from './lists/OutgoingFriendRequestsList';
import { SearchAndAdd } from './search/SearchAndAdd';
import { ShareBottomSection } from './share/ShareBottomSection';
import { ShareTopSection } from './share/ShareTopSection';
import type { ShareSource } from './share/useShareActions';

interface Props {
  /** The page is a part of the sign-up, which goes on from it. */
  onboarding?: boolean;
  /**
   * While false, no impressions are logged and the contacts permission isn't asked for, though the
   * page is mounted and refreshes the contacts.
   */
  visible: boolean;
  /** Tells whether the user has asked or invited anybody, and how many contacts they have. */
  onContinue?: (hasAddedOrShared: boolean, contactsCount: number) => Promise<void>;
}

/** The user's friends, who wants to be, and who might. */
export function Friends({ onboarding = false, visible, onContinue }: Props) {
  const { isLoading, incomingFriendRequests } = useFriends();
  const [searching, setSearching] = useState(false);
  // The sections go while the search shows its finds; how they stood stays.
  const [isExpanded, setIsExpanded] = useState(false);

  // The stored answer is read just once, at mount, so that somebody who returns to this step keeps
  // an enabled button. Shares made from then on arrive through `onShared`.
  const [hasShared, setHasShared] = useState(() =>
    userPreferences.getHasInvitedDuringOnboarding(getCurrentUser()?.uid ?? ''),
  );
  const onShared = useCallback(() => setHasShared(true), []);
  // The two share sections keep separate reports, because each numbers its items from 1 and is
  // logged under its own source.
  const reportTopItems = useInviteLinkImpressions('find_from_other_apps', visible, onboarding);
  const reportBottomItems = useInviteLinkImpressions('other_apps', visible, onboarding);

  useContactsWhileVisible(onboarding && visible);
  useEffect(() => {
    if (visible) logAddFriendsShown(onboarding);
  }, [visible, onboarding]);
  // Runs at mount too, so a count of 0 is also passed on, and again for each new list, whatever
  // its length.
  useEffect(() => {
    setIncomingFriendRequestCount(incomingFriendRequests.length);
  }, [incomingFriendRequests]);

  // One element for two places: it closes the scrolling sections, and SearchAndAdd gets it to
  // place by itself.
  const shareBottomSection = (
    <ShareBottomSection onboarding={onboarding} onImpression={reportBottomItems} onShared={onShared} />
  );
  return (
    <View style={styles.page}>
      <Header onboarding={onboarding} />
      <SearchAndAdd
        onboarding={onboarding}
        searching={searching}
        setSearching={setSearching}
        shareBottomSection={shareBottomSection}
        onShared={onShared}
        renderWhenNotYetSearching={
          <ScrollView
            overScrollMode="always"
            keyboardShouldPersistTaps="handled"
            onScrollBeginDrag={Keyboard.dismiss}
            showsVerticalScrollIndicator={false}
            contentContainerStyle={[styles.sections, onboarding && styles.aboveButton]}
          >
            <ShareTopSection onboarding={onboarding} onImpression={reportTopItems} onShared={onShared} />
            <IncomingFriendRequestsList onboarding={onboarding} />
            {!onboarding && <AddByUsernameTip />}
            {isLoading ? (
              <FriendsListsSkeleton />
            ) : (
              <CurrentFriendsList
                isExpanded={isExpanded}
                setIsExpanded={setIsExpanded}
                onboarding={onboarding}
              />
            )}
            <OutgoingFriendRequestsList />
            {!isLoading && (
              <FriendSuggestionsList onboarding={onboarding} searching={searching} onShared={onShared} />
            )}
            {shareBottomSection}
            {!onboarding && <BottomInsetPlaceholder />}
          </ScrollView>
        }
      />
      {onboarding && <ContinueButton hasShared={hasShared} onContinue={onContinue} />}
    </View>
  );
}

/** Gives what a section of links calls with the items that it shows. */
function useInviteLinkImpressions(source: ShareSource, visible: boolean, onboarding: boolean) {
  // The items are kept as one comma-separated string, since React ignores a state update to an
  // equal string. A section may thus report the same items on every layout without their being
  // logged again; an array would differ each time. No name may contain a comma.
  const [names, report] = useState('');
  // Items reported while the page is out of sight wait in the state and are logged once it is
  // visible. Each later return to view logs them again. For 'a,b' the calls carry a with position
  // 1 and b with position 2.
  useEffect(() => {
    if (!visible || !names) return;
    for (const [index, name] of names.split(',').entries()) {
      logInviteLinkImpression(name, index + 1, onboarding, source);
    }
  }, [names, source, visible, onboarding]);
  return report;
}

/**
 * The refresh happens whenever the page mounts, whatever `shouldAsk` says; the flag governs the
 * permission prompt alone.
 */
function useContactsWhileVisible(shouldAsk: boolean) {
  const { refreshContacts, permissions, requestPermissions } = useContacts();
  useEffect(() => {
    refreshContacts().catch(logger.error);
  }, [refreshContacts]);

  // Taken out as plain booleans, so a new permissions object with the same values doesn't by
  // itself prompt again. After a refusal that leaves both unchanged, the next prompt waits until
  // the page is shown anew.
  const { granted, canAskAgain } = permissions;
  useEffect(() => {
    if (shouldAsk && !granted && canAskAgain) requestPermissions().catch(logger.error);
  }, [shouldAsk, granted, canAskAgain, requestPermissions]);
}

/**
 * The subtitle's hook is called on every render, without a condition, as React requires.
 */
const Header = ({ onboarding }: { onboarding: boolean }) => (
  <View style={styles.header}>
    <BrivetText weight={700} fontSize={25} color="WHITE90" accessibilityRole="header">
      {t(onboarding ? 'add_your_friends' : 'your_friends')}
    </BrivetText>
    <BrivetText weight={700} fontSize={19.5} color="WHITE60" numberOfLines={1}>
      {useSubtitle()}
    </BrivetText>
  </View>
);

/**
 * Falls back to a general invitation while the friends load, when a count would be too low, and
 * when there is no limit, as Infinity can't be put into "x out of y".
 */
function useSubtitle() {
  const { isLoading } = useFriends();
  const remaining = useRemainingFriendsCount();
  if (isLoading || remaining === Number.POSITIVE_INFINITY) return t('add_your_best_friends');
  // The remainder can drop below zero, for instance when the limit is lowered beneath what the
  // user has, hence `<=`.
  if (remaining <= 0) return t('friend_limit_reached');
  const most = maxFriendsCount();
  // Requests that stand are counted as added, because the remainder has them subtracted. With a
  // limit of 20, 3 friends and 2 requests, 15 remain and the text says 5 out of 20.
  return t('x_out_of_y_friends_added', { arg1: most - remaining, arg2: most });
}

/**
 * Friends alone enable the button but don't count as having asked: with 2 friends, no requests and
 * nothing shared, the user can go on and `onContinue` gets false.
 */
function ContinueButton({ hasShared, onContinue }: { hasShared: boolean } & Pick<Props, 'onContinue'>) {
  const { friendsCount, outgoingFriendRequests } = useFriends();
  const { contacts } = useContacts();
  const hasAsked = outgoingFriendRequests.length > 0 || hasShared;
  const [isLoading, submit] = useSubmission(async () => onContinue?.(hasAsked, contacts.length));
  // The fade lies over the end of the list, so it must let touches through to the rows beneath it.
  return (
    <>
      <LinearGradient colors={['#0B0A0C00', '#0B0A0C']} style={styles.fade} pointerEvents="none" />
      <Animated.View layout={LinearTransition} style={styles.footer}>
        <BrivetButton
          size="large"
          backgroundColor="gold"
          textColor="dark"
          fullWidth
          svgRight={rightArrowSvg}
          disabled={!hasAsked && friendsCount === 0}
          loading={isLoading}
          onPress={submit}
        >
          {t('continue')}
        </BrivetButton>
      </Animated.View>
    </>
  );
}

/**
 * `aboveButton` lets the last section scroll clear of the footer, which floats over the page and
 * takes up no room in the layout.
 */
const styles = StyleSheet.create({
  page: { flex: 1 },
  header: { alignItems: 'center', paddingHorizontal: 16 },
  sections: { paddingHorizontal: 16, paddingTop: 8 },
  aboveButton: { paddingBottom: 100 },
  fade: { position: 'absolute', bottom: 0, left: 0, right: 0, height: 200 },
  footer: { position: 'absolute', bottom: 20, left: 25, right: 25 },
});

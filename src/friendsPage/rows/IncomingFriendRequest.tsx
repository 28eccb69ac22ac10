/*
 * Draws the row of an incoming request, with a button to accept it and a menu to decline it or
 * block the sender. Accepting is left to the parent, whose promise the row awaits, while declining
 * and blocking run here after a confirmation dialog. Those two share one operation state, which
 * joins with the refused flag to fade the accept button, stop its touches and keep the menu
 * loading.
 */
import { useEffect, useState } from 'react';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { blockFriend } from '../../friends/blocked/blockFriend';
import { deleteFriendRequest } from '../../friends/requests/deleteFriendRequest';
import { useFriendOperation } from '../../friends/useFriendOperation';
import { t } from '../../i18n/t';
import type { PhoneContact } from '../../people/contacts/phoneContact';
import { getProfileBadge } from '../../people/getProfileBadge';
import type { User } from '../../people/users';
import { logRejectedFriendRequest } from '../../telemetry/events/friends';
import { PrimaryActionButton } from '../../ui/buttons/PrimaryActionButton';
import { useDialog } from '../../ui/dialog/Dialog';
import { RowItem } from '../../ui/RowItem';
import { BrivetText } from '../../ui/text/BrivetText';
import { ROW_LINES } from '../../ui/text/rowLines';
import { getDisplayName, PersonIdentity } from './PersonIdentity';
import { RowMenu } from './RowMenu';

interface Props {
  friend: User;
  contact?: PhoneContact;
  onboarding?: boolean;
  /**
   * Should resolve even when accepting failed, because the button stops loading only after this
   * promise has resolved.
   */
  onAccept: (friend: User) => Promise<void>;
}

/** Somebody who wants to be friends. */
export function IncomingFriendRequest({ friend, contact, onboarding = false, onAccept }: Props) {
  // Concerns the accept button alone; it neither fades the row's button nor occupies the menu.
  const [isAccepting, setAccepting] = useState(false);
  // Once refused, the row stays faded until the server's list goes without it.
  const [isRefused, setRefused] = useState(false);
  const { isLoading, run } = useFriendOperation();
  const { openDialog } = useDialog();
  // During a removal `isLoading` is true; after a success `isRefused` takes over and the button
  // stays faded. When an operation fails, `isRefused` is still false, so the button returns once
  // loading ends.
  const isLeaving = isLoading || isRefused;
  // The address book's name comes first, and the dialogs use the same one, so they speak of the
  // person as the row does.
  const name = getDisplayName(friend, contact);
  const person = { user_uid: friend.uid };

  const accept = async () => {
    setAccepting(true);
    await onAccept(friend);
    setAccepting(false);
  };

  const confirmDeclining = () =>
    openDialog({
      title: t('remove_friend_request'),
      message: t('if_you_remove_your_friend_request', { name }),
      buttons: [
        { text: t('cancel') },
        {
          text: t('remove'),
          type: 'destructive',
          onPress: () =>
            run({
              // Requests run in two directions between the same people, so the uid is sent along
              // with which one is meant.
              run: () => deleteFriendRequest({ ...person, direction: 'incoming' }),
              onDone() {
                setRefused(true);
                logRejectedFriendRequest(friend.uid);
              },
              failure: { text: 'couldnt_remove_friend', log: 'error declining friend request' },
            }),
        },
      ],
    });

  const confirmBlocking = () =>
    openDialog({
      title: t('block_friend_confirmation_title', { friend: name }),
      message: t('block_friend_confirmation_body'),
      buttons: [
        { text: t('cancel') },
        {
          text: t('block'),
          type: 'destructive',
          onPress: () =>
            run({
              run: () => blockFriend(person),
              // Blocking ends in the same faded state as declining, but no rejected request is
              // logged for it.
              onDone: () => setRefused(true),
              failure: { text: 'couldnt_block_friend', log: 'error blocking friend' },
            }),
        },
      ],
    });

  // `useFadedStyle` is a hook called inside the JSX. It must run on each render, so the animated
  // view cannot be moved into a conditional branch. Lower opacity alone would still let touches
  // through, which is why `pointerEvents` changes with it.
  return (
    <RowItem
      subject={name}
      content={
        <PersonIdentity
          user={friend}
          contact={contact}
          onboarding={onboarding}
          renderBadge={getProfileBadge({ badge: friend.badge })}
        >
          {contact?.showNumber && (
            <BrivetText weight={400} fontSize={14} color="WHITE50" numberOfLines={ROW_LINES.subtitle}>
              {contact.number}
            </BrivetText>
          )}
        </PersonIdentity>
      }
      buttons={
        <>
          <Animated.View style={useFadedStyle(isLeaving)} pointerEvents={isLeaving ? 'none' : 'auto'}>
            <PrimaryActionButton loading={isAccepting} onPress={accept}>
              {t('accept')}
            </PrimaryActionButton>
          </Animated.View>
          <RowMenu
            loading={isLeaving}
            options={[
              { text: t('remove'), icon: 'ic_person_remove', onPress: confirmDeclining },
              { text: t('block'), icon: 'ic_block', type: 'destructive', onPress: confirmBlocking },
            ]}
          />
        </>
      }
    />
  );
}

/**
 * Starts at full opacity, so a row that is not leaving shows no visible animation when it mounts.
 */
function useFadedStyle(isFaded: boolean) {
  const opacity = useSharedValue(1);
  useEffect(() => {
    // The animation sets out from the present opacity: a fade that is reversed halfway turns back
    // from there without a jump.
    opacity.value = withTiming(isFaded ? 0.2 : 1, { duration: 250 });
  }, [opacity, isFaded]);
  return useAnimatedStyle(() => ({ opacity: opacity.value }));
}

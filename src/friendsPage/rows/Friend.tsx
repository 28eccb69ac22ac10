/*
 * Draws one friend's row, with a menu whose three entries each open a confirmation dialog before
 * anything is done. The confirming button hands the operation to the row's single `run`, so one
 * loading state covers hiding, removing and blocking alike. The outcome goes to the parent through
 * two callbacks; the row edits no list itself. Whether the friend is hidden comes from the friends
 * context, and that one flag picks the texts, the icon, the dimming and the direction of the
 * toggle.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { blockFriend } from '../../friends/blocked/blockFriend';
import { useFriends } from '../../friends/FriendsProvider';
import { hideFriend } from '../../friends/hideFriend';
import { removeFriend } from '../../friends/removeFriend';
import { useFriendOperation } from '../../friends/useFriendOperation';
import { t } from '../../i18n/t';
import type { PhoneContact } from '../../people/contacts/phoneContact';
import { getProfileBadge } from '../../people/getProfileBadge';
import type { User } from '../../people/users';
import { useDialog } from '../../ui/dialog/Dialog';
import { BrivetVectorDrawable } from '../../ui/icons/VectorDrawable';
import { RowItem } from '../../ui/RowItem';
import { BrivetText } from '../../ui/text/BrivetText';
import { getDisplayName, PersonIdentity } from './PersonIdentity';
import { RowMenu } from './RowMenu';

interface Props {
  friend: User;
  /** Their entry in the address book. */
  contact?: PhoneContact;
  onboarding?: boolean;
  /**
   * Removing and blocking share this callback, and `kind` tells them apart.
   */
  onFriendRemovedOrBlocked: (kind: 'remove' | 'block', friend: User) => void;
  /**
   * `hidden` is the state after the change: unhiding somebody reports false.
   */
  onFriendHiddenUnhidden: (hidden: boolean, friend: User) => void;
}

/** A friend, who can be hidden, removed and blocked. */
export const Friend = memo(function Friend({
  friend,
  contact,
  onboarding = false,
  onFriendRemovedOrBlocked,
  onFriendHiddenUnhidden,
}: Props) {
  // Read from context rather than passed as a prop, so the row follows a change of the hidden set
  // in spite of `memo`.
  const isHidden = useFriends().hiddenFriendUids.has(friend.uid);
  const { openDialog } = useDialog();
  // Shared by the three operations below; the menu button shows `isLoading` whichever of them is
  // running.
  const { isLoading, run } = useFriendOperation();
  // The dialogs use the first name of the profile, while the row itself prefers the name in the
  // address book.
  const name = { friend: friend.first_name };
  const person = { user_uid: friend.uid };

  // One dialog serves both directions. For a friend who is hidden now, the title and button speak
  // of unhiding, `hideFriend` gets false and the parent is told false. For a visible one, both get
  // true and the message gains a second paragraph.
  const confirmHiding = () =>
    openDialog({
      title: t(isHidden ? 'unhide_friend_confirmation_title' : 'hide_friend_confirmation_title', name),
      message: isHidden
        ? t('unhide_friend_confirmation_body')
        : `${t('hide_friend_confirmation_body')}\n\n${t('hide_friend_confirmation_body_secondary')}`,
      buttons: [
        { text: t('cancel') },
        {
          text: t(isHidden ? 'unhide' : 'hide'),
          onPress: () =>
            run({
              // The second argument is the wanted state, not the present one, hence the negation.
              // It has to match the value reported in `onDone`.
              run: () => hideFriend(friend.uid, !isHidden),
              onDone: () => onFriendHiddenUnhidden(!isHidden, friend),
              failure: { text: 'hide_friend_error', log: 'error toggling friend hidden' },
            }),
        },
      ],
    });

  const confirmRemoving = () =>
    openDialog({
      title: t('remove_friend_confirmation_title', name),
      message: t('remove_friend_confirmation_body'),
      buttons: [
        { text: t('cancel') },
        {
          text: t('remove'),
          type: 'destructive',
          onPress: () =>
            run({
              run: () => removeFriend(person),
              onDone: () => onFriendRemovedOrBlocked('remove', friend),
              failure: { text: 'remove_friend_error_message', log: 'error removing friend' },
            }),
        },
      ],
    });

  // Works like the removal, with the same `person` argument; what differs is the operation, the
  // texts and the kind that is reported.
  const confirmBlocking = () =>
    openDialog({
      title: t('block_friend_confirmation_title', name),
      message: t('block_friend_confirmation_body'),
      buttons: [
        { text: t('cancel') },
        {
          text: t('block'),
          type: 'destructive',
          onPress: () =>
            run({
              run: () => blockFriend(person),
              onDone: () => onFriendRemovedOrBlocked('block', friend),
              failure: { text: 'couldnt_block_friend', log: 'error blocking friend' },
            }),
        },
      ],
    });

  return (
    <RowItem
      withAnimatedView
      subject={getDisplayName(friend, contact)}
      content={
        <PersonIdentity
          user={friend}
          contact={contact}
          onboarding={onboarding}
          dimmed={isHidden}
          withBorderInGold
          renderBadge={getProfileBadge(friend)}
        >
          {isHidden && <HiddenLabel />}
        </PersonIdentity>
      }
      buttons={
        <RowMenu
          loading={isLoading}
          options={[
            {
              text: t(isHidden ? 'unhide_friend' : 'hide_friend'),
              icon: isHidden ? 'ic_eye' : 'ic_eye_slash',
              onPress: confirmHiding,
            },
            { text: t('remove_friend'), icon: 'ic_person_remove', onPress: confirmRemoving },
            { text: t('block_friend'), icon: 'ic_block', type: 'destructive', onPress: confirmBlocking },
          ]}
        />
      }
    />
  );
});

/**
 * Declared after `Friend`, as are the styles, which works because `Friend` reads them only when it
 * renders, after the module has been evaluated.
 */
const HiddenLabel = () => (
  <View style={styles.hidden}>
    <BrivetVectorDrawable resourceName="ic_eye_slash" style={styles.eye} />
    <BrivetText weight={400} fontSize={12} color="WHITE50">
      {t('hidden_label')}
    </BrivetText>
  </View>
);

const styles = StyleSheet.create({
  hidden: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  eye: { width: 14, height: 14, opacity: 0.5 },
});

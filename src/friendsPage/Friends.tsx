// Stand-in: it shows friends and requests, and accepts these, but finds and invites nobody yet.
import { useEffect } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useFriends } from '../friends/FriendsProvider';
import { FriendRequestRow } from '../friends/requests/FriendRequestRow';
import { t } from '../i18n/t';
import { useContacts } from '../people/contacts/ContactsProvider';
import { PersonRow } from '../people/PersonRow';
import { logAddFriendsShown } from '../telemetry/events/friends';
import { AvatarV2 } from '../ui/avatars/AvatarV2';
import { BottomInsetPlaceholder } from '../ui/BottomInsetPlaceholder';
import { BrivetButton } from '../ui/buttons/BrivetButton';
import { colors } from '../ui/colors';
import { rightArrowSvg } from '../ui/icons/icons';
import { BrivetText } from '../ui/text/BrivetText';
import { useSubmission } from '../ui/useSubmission';

interface Props {
  /** The page is a part of the sign-up, which goes on from it. */
  onboarding?: boolean;
  visible: boolean;
  /** Tells whether the user has asked anybody to be friends, and how many contacts they have. */
  onContinue?: (hasInvited: boolean, contactsCount: number) => Promise<void>;
}

/** The user's friends, and those who want to be. */
export function Friends({ onboarding = false, visible, onContinue }: Props) {
  useEffect(() => {
    if (visible) logAddFriendsShown(onboarding);
  }, [visible, onboarding]);

  if (!onboarding) {
    return (
      <View style={styles.content}>
        <People />
        <BottomInsetPlaceholder />
      </View>
    );
  }
  return (
    <View style={styles.page}>
      <ScrollView contentContainerStyle={[styles.content, styles.fill]}>
        <People duringSignUp />
      </ScrollView>
      <View style={styles.footer}>
        <ContinueButton onContinue={onContinue} />
      </View>
    </View>
  );
}

function People({ duringSignUp = false }) {
  const { friendsMinusHidden, incomingFriendRequests } = useFriends();
  const friends = Object.values(friendsMinusHidden);
  const isEmpty = friends.length + incomingFriendRequests.length === 0;
  return (
    <>
      <BrivetText variant="title1" weight={700} textAlign="center" accessibilityRole="header">
        {t(duringSignUp ? 'add_your_friends' : 'your_friends')}
      </BrivetText>
      {isEmpty && <NobodyYet />}
      {incomingFriendRequests.length > 0 && (
        <View>
          <Heading text={t('friend_requests')} />
          {incomingFriendRequests.map((user) => (
            <FriendRequestRow key={user.uid} user={user} duringSignUp={duringSignUp} />
          ))}
        </View>
      )}
      {friends.length > 0 && (
        <View>
          {(duringSignUp || incomingFriendRequests.length > 0) && <Heading text={t('friends')} />}
          {friends.map((user) => (
            <PersonRow key={user.uid} user={user} />
          ))}
        </View>
      )}
    </>
  );
}

const Heading = ({ text }: { text: string }) => (
  <BrivetText variant="callout" weight={700} color="WHITE60" accessibilityRole="header">
    {text}
  </BrivetText>
);

const NobodyYet = () => (
  <View style={styles.nobody}>
    <View style={styles.circle} aria-hidden>
      {(['md', 'lg', 'md'] as const).map((size, place) => (
        <View key={SEATS[place]} style={place !== 1 && styles.side}>
          <AvatarV2
            size={size}
            withBorderInGold={place === 1}
            customVectorDrawable="ic_people"
            customVectorDrawableStyle={place === 1 ? styles.largeIcon : styles.icon}
          />
        </View>
      ))}
    </View>
    <BrivetText variant="body" weight={600} color="WHITE60" textAlign="center">
      {t('add_your_best_friends')}
    </BrivetText>
  </View>
);

const SEATS = ['left', 'middle', 'right'] as const;

function ContinueButton({ onContinue }: Pick<Props, 'onContinue'>) {
  const { outgoingFriendRequests } = useFriends();
  const { contacts } = useContacts();
  const [isLoading, submit] = useSubmission(async () =>
    onContinue?.(outgoingFriendRequests.length > 0, contacts.length),
  );

  return (
    <BrivetButton
      size="large"
      backgroundColor="gold"
      textColor="dark"
      fullWidth
      svgRight={rightArrowSvg}
      loading={isLoading}
      onPress={submit}
    >
      {t('continue')}
    </BrivetButton>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  content: { gap: 24, paddingHorizontal: 24, paddingTop: 20, paddingBottom: 20 },
  fill: { flexGrow: 1, paddingTop: 40 },
  nobody: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: 20, paddingVertical: 40 },
  circle: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  side: { opacity: 0.5 },
  icon: { width: 24, height: 17, tintColor: colors.WHITE50 },
  largeIcon: { width: 36, height: 25, tintColor: colors.YELLOW },
  footer: { paddingHorizontal: 24, paddingBottom: 20 },
});

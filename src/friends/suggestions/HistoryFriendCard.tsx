/*
 * Draws a page as tall as the app with a card of suggested people on it. The suggestions and the
 * counts of common friends come from outside; the card joins them by uid and gives each person a
 * row. Every row runs its own useAddFriend, so loading and added states don't mix. Names, labels
 * and subtitles come from the same helpers as in AddFriendFromContact, but the looks are set here.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { SvgXml } from 'react-native-svg';
import { t } from '../../i18n/t';
import { AvatarV2 } from '../../ui/avatars/AvatarV2';
import { CelebBadgeForAvatar } from '../../ui/avatars/CelebBadgeForAvatar';
import { BrivetButtonV2 } from '../../ui/buttons/BrivetButtonV2';
import { colors } from '../../ui/colors';
import { sparkles } from '../../ui/icons/icons';
import { SubjectContext } from '../../ui/subject';
import { BrivetText } from '../../ui/text/BrivetText';
import { useDimensions } from '../../ui/useDimensions';
import { getAddLabel, getFriendsInCommonKey, getSubtitle, type Subtitle } from './describeSuggestion';
import { getSuggestionKey, getSuggestionName, isUser } from './friendSuggestion';
import { type AddFriendOptions, useAddFriend } from './useAddFriend';
import type { HistoryFriendCardState } from './useHistoryFriendCard';

type Props = Pick<HistoryFriendCardState, 'suggestions' | 'fofCountByUid' | 'hideMutualCount'>;

/** A page among the photos: four people to add. */
export function HistoryFriendCard({ suggestions, fofCountByUid, hideMutualCount }: Props) {
  const { appHeight, appWidth } = useDimensions();
  return (
    <View style={[styles.page, { height: appHeight }]}>
      <View style={[styles.card, { width: appWidth }]}>
        <View style={styles.heading}>
          <SvgXml xml={sparkles} width={26} height={26} fill={colors.WHITE80} />
          <BrivetText weight={600} fontSize={24} color="WHITE80" accessibilityRole="header">
            {t('add_someone_new')}
          </BrivetText>
        </View>
        {suggestions.map((contact) => {
          // Stays undefined for a phone contact and also for a user without an entry in the map;
          // both then count as coming from "contacts". A user with an entry of 0 is still
          // "friends_of_friends", as the check is against undefined and not for a falsy value.
          const mutualFriendCount = isUser(contact) ? fofCountByUid.get(contact.uid) : undefined;
          return (
            <HistoryAddFriendFromContact
              key={getSuggestionKey(contact)}
              contact={contact}
              mode="historyCard"
              suggestionSource={mutualFriendCount === undefined ? 'contacts' : 'friends_of_friends'}
              mutualFriendCount={mutualFriendCount}
              hideMutualCount={hideMutualCount}
            />
          );
        })}
      </View>
    </View>
  );
}

/**
 * A component of its own because useAddFriend is a hook: called inside the card's `map`, the
 * number of hook calls would change with the number of suggestions, which React forbids.
 */
const HistoryAddFriendFromContact = memo(function HistoryAddFriendFromContact({
  hideMutualCount,
  ...options
}: AddFriendOptions & { hideMutualCount: boolean }) {
  const { contact, mutualFriendCount } = options;
  const { state, press } = useAddFriend(options);
  const subtitle = getSubtitle(contact, { mutualFriendCount, hideMutualCount });
  const label = getAddLabel(contact, state === 'added', false);
  // SubjectContext hands the person's name down to the button, whose own text is just the label
  // and would be the same on several rows.
  return (
    <View style={styles.row}>
      <AvatarV2
        contactOrUser={contact}
        insetColor={colors.BOTTOM_SHEET_BACKGROUND}
        renderBadge={isUser(contact) && contact.celebrity ? CelebBadgeForAvatar : undefined}
      />
      <View style={styles.texts}>
        <BrivetText weight={700} fontSize={18} lineHeight={26} color="WHITE90" numberOfLines={1}>
          {getSuggestionName(contact)}
        </BrivetText>
        {subtitle && (
          <BrivetText {...SUBTITLE_LOOKS[subtitle.kind]} numberOfLines={1}>
            {getSubtitleText(subtitle)}
          </BrivetText>
        )}
      </View>
      <SubjectContext.Provider value={getSuggestionName(contact)}>
        <BrivetButtonV2
          size="small"
          backgroundColor="yellow"
          textColor="dark"
          vectorDrawableLeft={label === 'added' || label === 'notified' ? 'ic_checkmark' : 'ic_plus'}
          loading={state === 'loading'}
          onPress={press}
        >
          {t(label)}
        </BrivetButtonV2>
      </SubjectContext.Provider>
    </View>
  );
});

/**
 * Keyed by the kind of subtitle and spread straight into BrivetText. `as const` keeps values such
 * as "WHITE60" as literal types; otherwise they would widen to plain strings.
 */
const SUBTITLE_LOOKS = {
  username: { weight: 600, fontSize: 16, color: 'WHITE60' },
  friendsInCommon: { weight: 400, fontSize: 13, color: 'WHITE60' },
  alreadyHere: { weight: 400, fontSize: 13, color: 'WHITE60' },
  number: { weight: 400, fontSize: 14, color: 'WHITE50' },
} as const;

function getSubtitleText(subtitle: Subtitle) {
  switch (subtitle.kind) {
    case 'friendsInCommon': {
      const key = getFriendsInCommonKey(subtitle.count);
      // A count without a wording gives back the empty key itself, so no lone sparkle shows.
      // Unlike in FriendsInCommon, the text element around it is still drawn.
      return key && `${t(key)} ✨`;
    }
    case 'alreadyHere':
      return t('already_on_brivet');
    // Covers "username" and "number", the two kinds that carry their own text. A new kind without
    // a `text` would fail to compile here.
    default:
      return subtitle.text;
  }
}

/**
 * The card's bottom margin counts when the page centres it, so it moves the card up by half its
 * size: on a page 800 high, a card of 500 leaves 200 free, which puts 100 above it and 200 below.
 * Margins of neighbouring rows add up in React Native, so rows stand 20 apart, not 10.
 */
const styles = StyleSheet.create({
  page: { justifyContent: 'center' },
  card: {
    // Clear of the controls at the foot of the history.
    marginBottom: 100,
    padding: 24,
    borderRadius: 60,
    borderWidth: 3,
    borderColor: colors.WHITE10,
    backgroundColor: colors.BOTTOM_SHEET_BACKGROUND,
  },
  heading: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    marginBottom: 16,
  },
  row: { flexDirection: 'row', alignItems: 'center', gap: 10, marginVertical: 10 },
  texts: { flex: 1 },
});

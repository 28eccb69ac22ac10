/*
 * Draws a suggested person as a list row: avatar, name, an optional subtitle and a button to add
 * them. What the row says comes from describeSuggestion, while useAddFriend holds the state of the
 * button and handles its press. The close button is there only if the caller passes `onDismiss`.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { t } from '../../i18n/t';
import { AvatarV2 } from '../../ui/avatars/AvatarV2';
import { CelebBadgeForAvatar } from '../../ui/avatars/CelebBadgeForAvatar';
import { CloseButton } from '../../ui/buttons/CloseButton';
import { PrimaryActionButton } from '../../ui/buttons/PrimaryActionButton';
import { colors } from '../../ui/colors';
import { RowItem } from '../../ui/RowItem';
import { BrivetText } from '../../ui/text/BrivetText';
import { BrivetTextWithEllipsis } from '../../ui/text/BrivetTextWithEllipsis';
import { ROW_LINES } from '../../ui/text/rowLines';
import { getAddLabel, getFriendsInCommonKey, getSubtitle, type Subtitle } from './describeSuggestion';
import { getSuggestionName, isUser } from './friendSuggestion';
import { type AddFriendOptions, useAddFriend } from './useAddFriend';

/**
 * The props declared here steer the looks alone and are split off before the rest goes to
 * useAddFriend. A new prop that the hook needs belongs in AddFriendOptions.
 */
interface Props extends AddFriendOptions {
  hideMutualCount?: boolean;
  onDismiss?: () => void;
  withAnimatedView?: boolean;
}

/** Somebody to add, in a list. */
export const AddFriendFromContact = memo(function AddFriendFromContact({
  hideMutualCount,
  onDismiss,
  withAnimatedView,
  ...options
}: Props) {
  const { contact, mutualFriendCount, onboarding } = options;
  const { state, press } = useAddFriend(options);
  const subtitle = getSubtitle(contact, { mutualFriendCount, hideMutualCount });
  // Decides the button's icon as well as its text: "added" and "notified" get a checkmark, any
  // other label a plus. Another label for a finished state has to join that check, here and in
  // HistoryFriendCard.
  const label = getAddLabel(contact, state === 'added');
  return (
    <RowItem
      withAnimatedView={withAnimatedView}
      subject={getSuggestionName(contact)}
      content={
        <>
          <AvatarV2
            contactOrUser={contact}
            insetColor={onboarding ? colors.BACKGROUND : colors.BOTTOM_SHEET_BACKGROUND}
            renderBadge={isUser(contact) && contact.celebrity ? CelebBadgeForAvatar : undefined}
          />
          <View style={styles.texts}>
            <BrivetTextWithEllipsis
              variant="chatMessage"
              weight={700}
              color="WHITE90"
              numberOfLines={ROW_LINES.name}
            >
              {getSuggestionName(contact)}
            </BrivetTextWithEllipsis>
            {subtitle && <SubtitleText {...subtitle} />}
          </View>
        </>
      }
      buttons={
        <>
          <PrimaryActionButton
            loading={state === 'loading'}
            vectorDrawableLeft={label === 'added' || label === 'notified' ? 'ic_checkmark' : 'ic_plus'}
            onPress={press}
          >
            {t(label)}
          </PrimaryActionButton>
          {onDismiss && <CloseButton onPress={onDismiss} />}
        </>
      }
    />
  );
});

function SubtitleText(subtitle: Subtitle) {
  // Has no default, so a new kind of subtitle needs a case here, and also an entry in
  // SUBTITLE_LOOKS of HistoryFriendCard.
  switch (subtitle.kind) {
    case 'username':
      return (
        <BrivetText variant="callout" weight={600} color="WHITE60" numberOfLines={1}>
          {subtitle.text}
        </BrivetText>
      );
    case 'friendsInCommon':
      // Passes on the count, not a text, as the wording depends on the number and may be missing
      // for some.
      return <FriendsInCommon count={subtitle.count} />;
    case 'alreadyHere':
      return (
        <BrivetText variant="footnote" weight={400} color="WHITE60" numberOfLines={ROW_LINES.subtitle}>
          {t('already_on_brivet')}
        </BrivetText>
      );
    case 'number':
      return (
        <BrivetText
          variant="footnote"
          weight={400}
          color="WHITE50"
          fontSize={14}
          numberOfLines={ROW_LINES.subtitle}
        >
          {subtitle.text}
        </BrivetText>
      );
  }
}

export function FriendsInCommon({ count }: { count: number }) {
  const key = getFriendsInCommonKey(count);
  // Without a wording for this count the line is left out. The row can't tell beforehand, since
  // its subtitle object is there all the same.
  if (!key) return null;
  return (
    <BrivetText variant="footnote" weight={400} color="WHITE60" numberOfLines={ROW_LINES.subtitle}>
      {t(key)}
    </BrivetText>
  );
}

const styles = StyleSheet.create({ texts: { flexShrink: 1, marginLeft: 13, gap: 1 } });

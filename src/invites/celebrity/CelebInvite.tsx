/*
 * Shows the pending inviter as a celebrity in a stacked sheet: picture, title, showcase pages, one
 * button and the count of places. The inviter comes from the invite link's context, not from a
 * prop. A follow request writes the changed user back to that context, and the page draws itself
 * again with the new status and counts. The button's label, icon and press all come from
 * useCelebrityButton.
 */
import { StyleSheet, View } from 'react-native';
import { generateUserInitials } from '../../core/initials';
import { Avatar } from '../../friends/Avatar';
import { t } from '../../i18n/t';
import type { InviteUser } from '../../sharing/contract';
import { useInviteLink } from '../../sharing/InviteLinkProvider';
import { BrivetButtonV2 } from '../../ui/buttons/BrivetButtonV2';
import { colors } from '../../ui/colors';
import { BackdropOpacity } from '../../ui/sheets/backdropOpacity';
import { defineSheet } from '../../ui/sheets/openSheets';
import { BrivetText } from '../../ui/text/BrivetText';
import { useDimensions } from '../../ui/useDimensions';
import { CELEB_VIEW_PADDING, CelebShowcase } from './CelebShowcase';
import { IntlStyleParser } from './IntlStyleParser';
import { SpotsCounter } from './SpotsCounter';
import { useCelebrityButton } from './useCelebrityButton';

/** A celebrity, and the way to one of their few places. */
function CelebInvite(_: { onClosed: () => void }) {
  const { pendingInviteFromUser: celebUser } = useInviteLink();
  // An inviter without the celebrity flag draws nothing. The key gives another celebrity a fresh
  // page, so a completed presave step or a busy request of the one before isn't carried over.
  return celebUser?.celebrity ? <CelebrityPage key={celebUser.uid} celebUser={celebUser} /> : null;
}

function CelebrityPage({ celebUser }: { celebUser: InviteUser }) {
  const { insets } = useDimensions();
  // What is left in button may lack a press or a label. Without a press the button is disabled but
  // keeps its yellow, as with 'friends'; without a label it isn't drawn at all.
  const { isBusy, ...button } = useCelebrityButton(celebUser);
  const { celebrity_data: data, first_name, last_name } = celebUser;
  // With no data both are 0, which hides the subtitle and makes SpotsCounter return null.
  const { friend_count = 0, max_friends = 0 } = data ?? {};
  return (
    <View style={[styles.page, { paddingBottom: CELEB_VIEW_PADDING + insets.bottom }]}>
      <View style={styles.head}>
        <Avatar
          size={125}
          borderWidth={5}
          insetColor={colors.BOTTOM_SHEET_BACKGROUND}
          profilePicUrl={celebUser.profile_picture_url ?? undefined}
          customText={generateUserInitials(celebUser)?.twoInitialsTogether}
          showBadge
        />
        <BrivetText variant="title2" weight={700} textAlign="center" accessibilityRole="header">
          {data?.celebrity_invite_title ?? `${first_name ?? ''} ${last_name ?? ''}`}
        </BrivetText>
        {max_friends > 0 && (
          <BrivetText variant="body" weight={600} color="WHITE50" textAlign="center">
            <IntlStyleParser
              string={
                data?.celebrity_invite_subtitle ??
                t('celeb_max_friends', { celebName: first_name, maxFriends: MAX_FRIENDS })
              }
              dynamicValues={[
                { placeholder: MAX_FRIENDS, content: String(max_friends), style: styles.highlighted },
              ]}
            />
          </BrivetText>
        )}
      </View>
      <CelebShowcase celebUser={celebUser} />
      {button.label && (
        <BrivetButtonV2
          size="large"
          backgroundColor="yellow"
          textColor="dark"
          disabledBackgroundColor="yellow"
          disabledTextColor="dark"
          fullWidth
          loading={isBusy}
          disabled={!button.press}
          vectorDrawableLeft={button.icon}
          iconDiameter={16}
          onPress={button.press}
        >
          {button.label}
        </BrivetButtonV2>
      )}
      <SpotsCounter currentSpots={friend_count} totalSpots={max_friends} />
    </View>
  );
}

/**
 * This is the literal text of a placeholder, not an interpolation. It is handed to t as the value
 * of maxFriends, so the translated text still holds it and IntlStyleParser can split there. With
 * max_friends 20, "Up to ${maxFriends} friends" becomes "Up to ", a white "20" and " friends".
 */
const MAX_FRIENDS = '$' + '{maxFriends}';

export const celebInviteSheet = defineSheet(CelebInvite, ({ onClosed }) => ({
  onClosed,
  stacked: true,
  accessibilityLabel: t('add_friend'),
  backdropOpacity: BackdropOpacity.SEE_THROUGH,
}));

const styles = StyleSheet.create({
  page: { paddingTop: CELEB_VIEW_PADDING, paddingHorizontal: CELEB_VIEW_PADDING },
  head: { alignItems: 'center', gap: 8, marginBottom: 24 },
  highlighted: { color: colors.WHITE },
});

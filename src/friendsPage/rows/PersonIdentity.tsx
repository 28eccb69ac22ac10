/*
 * Draws the avatar and name that begin a person's row, choosing between the profile and the
 * address book. The name and the picture are chosen separately: a named contact gives the name,
 * but the avatar only if it has a picture or the profile has none.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { PhoneContact } from '../../people/contacts/phoneContact';
import type { User } from '../../people/users';
import { AvatarV2, type AvatarV2Props } from '../../ui/avatars/AvatarV2';
import { colors } from '../../ui/colors';
import { BrivetTextWithEllipsis } from '../../ui/text/BrivetTextWithEllipsis';
import { ROW_LINES } from '../../ui/text/rowLines';

interface Props extends Pick<AvatarV2Props, 'withBorderInGold' | 'renderBadge'> {
  /** Whoever is in the address book is called as there, and shown as there if it has a picture. */
  user: Partial<User>;
  contact?: PhoneContact;
  onboarding?: boolean;
  /**
   * Fades the avatar and the name, each by its own style, while the children keep their full
   * strength.
   */
  dimmed?: boolean;
  /** Below the name. */
  children?: ReactNode;
}

/**
 * `||` also passes over an empty contact name. Missing parts are dropped before joining, so a
 * first name "Ana" without a last name gives "Ana" with no trailing space, and no names at all
 * give an empty string.
 */
export const getDisplayName = (user: Partial<User>, contact?: PhoneContact) =>
  contact?.name || [user.first_name, user.last_name].filter(Boolean).join(' ');

/** The face and the name at the beginning of a row. */
export const PersonIdentity = ({ user, contact, onboarding, dimmed, children, ...avatar }: Props) => (
  <>
    <View style={dimmed && styles.dimmed}>
      <AvatarV2
        {...avatar}
        contactOrUser={
          contact?.name && (contact.imageAvailable || !user.profile_picture_url) ? contact : user
        }
        insetColor={onboarding ? colors.BACKGROUND : colors.BOTTOM_SHEET_BACKGROUND}
      />
    </View>
    <View style={styles.texts}>
      <BrivetTextWithEllipsis
        variant="chatMessage"
        weight={700}
        color="WHITE90"
        numberOfLines={ROW_LINES.name}
        style={dimmed && styles.dimmed}
      >
        {getDisplayName(user, contact)}
      </BrivetTextWithEllipsis>
      {children}
    </View>
  </>
);

const styles = StyleSheet.create({
  texts: { flexShrink: 1, marginLeft: 13, gap: 2 },
  dimmed: { opacity: 0.6 },
});

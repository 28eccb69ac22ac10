/*
 * Draws one row for a user: the avatar, the full name and, if there is one, the username below it.
 * The caller decides what the buttons are, and the row only passes them on to RowItem.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { AvatarV2 } from '../ui/avatars/AvatarV2';
import { RowItem } from '../ui/RowItem';
import { BrivetText } from '../ui/text/BrivetText';
import type { User } from './users';

/** Somebody's face and name, with what can be done about them. */
export const PersonRow = ({ user, buttons }: { user: User; buttons?: ReactNode }) => (
  <RowItem
    withAnimatedView
    content={
      <>
        <AvatarV2 contactOrUser={user} withBorderInGold />
        <View style={styles.names}>
          <BrivetText variant="body" weight={700} numberOfLines={1}>
            {user.first_name} {user.last_name}
          </BrivetText>
          {user.username && (
            <BrivetText variant="footnote" weight={600} color="WHITE50" numberOfLines={1}>
              @{user.username}
            </BrivetText>
          )}
        </View>
      </>
    }
    buttons={buttons}
  />
);

/**
 * React Native views don't shrink by default; `flexShrink` lets a long name be cut to its single
 * line instead of keeping its full width.
 */
const styles = StyleSheet.create({ names: { flexShrink: 1, marginLeft: 14, gap: 2 } });

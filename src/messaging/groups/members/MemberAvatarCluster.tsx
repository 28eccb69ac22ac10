/*
 * Draws up to four people as round faces in one frame: a group icon when there is nobody, a single
 * face that fills the frame, or several spread over a disc. The order of the map decides who is
 * drawn and where, since the first person takes the first position of the layout for that count.
 * Layout positions are fractions, turned into points here.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import type { User } from '../../../people/users';
import { AvatarV2InnerCircle } from '../../../ui/avatars/AvatarV2InnerCircle';
import { DEFAULT_PLACEHOLDER_TEXT_ICON_COLOR } from '../../../ui/avatars/avatarSizes';
import { colors } from '../../../ui/colors';
import { BrivetVectorDrawable } from '../../../ui/icons/VectorDrawable';
import { getClusterLayout, MAX_DISPLAYED_AVATARS } from './clusterLayout';

interface Props {
  /** Of somebody whose profile is still on its way, the place stays empty. */
  users: ReadonlyMap<string, User | undefined>;
  size: number;
  borderRadius?: number;
}

/** The faces of the first few people, in one circle. */
export const MemberAvatarCluster = memo(({ users, size, borderRadius = size / 2 }: Props) => {
  // `memo` compares props by identity, so a changed set of people has to arrive as a new map.
  const members = [...users].slice(0, MAX_DISPLAYED_AVATARS);
  const frame = { width: size, height: size, borderRadius };
  if (members.length === 0) {
    return (
      <View style={[styles.frame, styles.placeholder, frame]}>
        <BrivetVectorDrawable
          resourceName="ic_group"
          style={{ width: 0.4 * size, height: 0.4 * size, tintColor: DEFAULT_PLACEHOLDER_TEXT_ICON_COLOR }}
        />
      </View>
    );
  }
  const isSingle = members.length === 1;
  // At size 100 several faces get a margin of 1 and a room of 98. Below size 50 the margin rounds
  // to 0.
  const margin = isSingle ? 0 : Math.round(0.01 * size);
  const room = size - 2 * margin;
  const toPoints = (part: number | undefined) => part !== undefined && part * room + margin;
  return (
    <View style={[styles.frame, !isSingle && styles.disc, frame]}>
      {getClusterLayout(members.length).map(({ width, zIndex, ...edges }, index) => {
        // The layout for a count has just as many positions, so the index stays within `members`.
        const [uid, user] = members[index] as (typeof members)[number];
        // What is left in `edges` is one vertical and one horizontal edge, which together pin the
        // face down.
        const place = Object.entries(edges).map(([edge, part]) => [edge, toPoints(part)]);
        return (
          <View key={uid} style={[styles.member, { zIndex, ...Object.fromEntries(place) }]}>
            <AvatarV2InnerCircle
              contactOrUser={user}
              innerCircleExactSize={width * room}
              placeholderBgColor={colors.WHITE10}
            />
          </View>
        );
      })}
    </View>
  );
});

const styles = StyleSheet.create({
  frame: { overflow: 'hidden' },
  placeholder: {
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.AVATAR_PLACEHOLDER_BG,
  },
  disc: { backgroundColor: colors.WHITE10 },
  member: { position: 'absolute', borderRadius: 999, overflow: 'hidden' },
});

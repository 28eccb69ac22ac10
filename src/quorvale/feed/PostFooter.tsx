/*
 * Draws the row beneath a post: avatar, name and date on the left, then the caller's menu, then a
 * bubble with the number of comments. The comments are looked up by the post's uid, while the rest
 * comes in through props. The row holds no state and opens nothing by itself: a press on the
 * bubble goes straight to the caller.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { t } from '../../i18n/t';
import { AvatarV2InnerCircle } from '../../ui/avatars/AvatarV2InnerCircle';
import type { AvatarPerson } from '../../ui/avatars/avatarFace';
import { HapticPressable } from '../../ui/buttons/HapticPressable';
import { colors } from '../../ui/colors';
import { BrivetVectorDrawable } from '../../ui/icons/VectorDrawable';
import { BrivetText } from '../../ui/text/BrivetText';
import { BrivetTextWithEllipsis } from '../../ui/text/BrivetTextWithEllipsis';
import { useQuorvaleComments } from '../QuorvaleProvider';

/**
 * The largest count that is written out: 9 comments show "9", 10 show "9+" in another text
 * variant.
 */
const MOST_SHOWN = 9;

interface Props {
  postUid: string;
  user: AvatarPerson | undefined;
  name: string;
  /** When the photo on top was taken. */
  date: string;
  onBubblePress: () => void;
  /** Stands before the comments. */
  menu: ReactNode;
}

/** Whose week it is, and the way to what people say about it. */
export function PostFooter({ postUid, user, name, date, onBubblePress, menu }: Props) {
  // With nothing to count yet, the bubble shows a plus, as it does for an empty list. The label is
  // given the exact number, so 12 comments show "9+" but still pass 12 to the label.
  const count = useQuorvaleComments(postUid)?.length ?? 0;
  return (
    <View style={styles.footer}>
      <AvatarV2InnerCircle
        contactOrUser={user}
        innerCircleExactSize={49}
        placeholderBgColor={colors.AVATAR_PLACEHOLDER_BG}
      />
      <View style={styles.texts}>
        <BrivetTextWithEllipsis variant="body" weight={700}>
          {name}
        </BrivetTextWithEllipsis>
        <BrivetTextWithEllipsis variant="footnote" weight={600} color="WHITE40">
          {date}
        </BrivetTextWithEllipsis>
      </View>
      {menu}
      <HapticPressable
        hitSlop={8}
        accessibilityLabel={t('x_comments', { count })}
        style={styles.bubble}
        onPress={onBubblePress}
      >
        <BrivetVectorDrawable resourceName="ic_comment_outline" style={styles.outline} />
        <View style={styles.count}>
          {count === 0 ? (
            <BrivetVectorDrawable resourceName="ic_add" style={styles.plus} />
          ) : (
            <BrivetText variant={count > MOST_SHOWN ? 'caption1' : 'callout'} weight={700} color="WHITE50">
              {count > MOST_SHOWN ? `${MOST_SHOWN}+` : count}
            </BrivetText>
          )}
        </View>
      </HapticPressable>
    </View>
  );
}

/**
 * `texts` takes the width that is left over, so a long name is cut with an ellipsis and doesn't
 * push the menu and bubble out.
 */
const styles = StyleSheet.create({
  footer: { flexDirection: 'row', alignItems: 'center', gap: 12, width: '100%', padding: 16 },
  texts: { flex: 1, gap: 2 },
  bubble: { width: 31, height: 31, marginLeft: 4 },
  outline: { width: 31, height: 30, marginTop: 1, tintColor: colors.WHITE50 },
  // The drawing's own tail takes the lower fifth.
  count: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    paddingBottom: 5,
  },
  plus: { width: 13, height: 13, tintColor: colors.WHITE50 },
});

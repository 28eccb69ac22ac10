/*
 * Draws the disc inside an avatar's ring. `AvatarV2InnerCircle` settles diameter and letter size,
 * then shows a given drawing or hands the person's picture and initials to `Face`. `Face` lays the
 * picture over the disc and remembers which address failed, so that initials or the person icon
 * can take its place.
 */
import { useState } from 'react';
import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { containsOnlyEmojis } from '../../core/emoji';
import { CachedImage } from '../../native/CachedImage';
import {
  BrivetVectorDrawable,
  type VectorDrawableName,
  type VectorDrawableStyle,
} from '../icons/VectorDrawable';
import { type AvatarFace, type AvatarPerson, getAvatarFace } from './avatarFace';
import {
  type AvatarCustomSizes,
  type AvatarSize,
  calculateFontSizeByInnerCircleSize,
  calculateSizesByOuterCircleSize,
  DEFAULT_PLACEHOLDER_BG_COLOR,
  DEFAULT_PLACEHOLDER_TEXT_ICON_COLOR,
  OUTER_CIRCLE_SIZE_VARIANTS,
} from './avatarSizes';

export interface AvatarV2InnerCircleProps {
  contactOrUser?: AvatarPerson | null;
  size?: AvatarSize;
  /**
   * Ring and gap to take off the outer diameter. Without effect beside `innerCircleExactSize`.
   */
  customSizes?: AvatarCustomSizes;
  /** A diameter that replaces the one derived from `size`. */
  innerCircleExactSize?: number;
  placeholderBgColor?: string;
  /** Shown in place of the person. */
  customVectorDrawable?: VectorDrawableName;
  /**
   * Goes to the drawing alone, not to the disc around it.
   */
  customVectorDrawableStyle?: StyleProp<VectorDrawableStyle>;
}

/**
 * Somebody's picture, else their initials, else an icon; nothing at all without a person or a drawing.
 * Screen readers pass over it: the name is written beside it or on the button around it.
 */
export function AvatarV2InnerCircle({
  contactOrUser,
  size = 'md',
  customSizes,
  innerCircleExactSize,
  placeholderBgColor = DEFAULT_PLACEHOLDER_BG_COLOR,
  customVectorDrawable,
  customVectorDrawableStyle,
}: AvatarV2InnerCircleProps) {
  // For `md`, 59 wide, the ring takes about 3 and the gap 2.5 on each side, which leaves 48 for
  // the disc and gives letters of 20.
  const derived = calculateSizesByOuterCircleSize(OUTER_CIRCLE_SIZE_VARIANTS[size], customSizes);
  const diameter = innerCircleExactSize ?? derived.innerCircleSize;
  // An exact diameter needs its own letter size, as the derived one belongs to `size`: 48 / 2.4
  // gives 20 again, while 96 gives 40.
  const fontSize = innerCircleExactSize
    ? calculateFontSizeByInnerCircleSize(innerCircleExactSize)
    : derived.fontSize;
  const disc = [styles.disc, { width: diameter, height: diameter, backgroundColor: placeholderBgColor }];

  // Comes before the person, so a drawing wins over a picture and also shows when there is nobody.
  if (customVectorDrawable) {
    return (
      <View aria-hidden style={disc}>
        <BrivetVectorDrawable resourceName={customVectorDrawable} style={customVectorDrawableStyle} />
      </View>
    );
  }
  return contactOrUser ? <Face {...getAvatarFace(contactOrUser)} disc={disc} fontSize={fontSize} /> : null;
}

interface FaceProps extends AvatarFace {
  disc: StyleProp<ViewStyle>;
  fontSize: number;
}

function Face({ picture, initials, disc, fontSize }: FaceProps) {
  // Holds the address that failed rather than a flag, so another picture gets its chance without a
  // reset. The image stays mounted after an error, and a later load clears the mark. While a
  // picture is still loading, the disc stays empty instead of flashing initials.
  const [brokenPicture, setBrokenPicture] = useState<string>();
  return (
    <View aria-hidden style={disc}>
      {picture && picture !== brokenPicture ? null : initials ? (
        <PlaceholderInitials {...initials} fontSize={fontSize} />
      ) : (
        <BrivetVectorDrawable resourceName="ic_person" style={styles.icon} />
      )}
      {picture && (
        <CachedImage
          source={{ uri: picture }}
          style={StyleSheet.absoluteFill}
          onLoad={() => setBrokenPicture(undefined)}
          onError={() => setBrokenPicture(picture)}
        />
      )}
    </View>
  );
}

interface PlaceholderInitialsProps {
  firstInitial: string;
  lastInitial: string;
  fontSize: number;
}

function PlaceholderInitials({ firstInitial, lastInitial, fontSize }: PlaceholderInitialsProps) {
  // An empty initial is dropped, so that a single letter sits in the middle without a gap beside
  // it. Letters ignore the system's font scale because the disc doesn't grow with them. Emojis are
  // drawn smaller: at a size of 20 they get 13, and the gap is 1.4.
  return (
    <View style={[styles.initials, { gap: 0.07 * fontSize }]}>
      {[firstInitial, lastInitial].filter(Boolean).map((initial, index) => (
        <Text
          // biome-ignore lint/suspicious/noArrayIndexKey: both initials may be the same letter.
          key={index}
          allowFontScaling={false}
          style={[styles.initial, { fontSize: containsOnlyEmojis(initial) ? 0.65 * fontSize : fontSize }]}
        >
          {initial}
        </Text>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  disc: { alignItems: 'center', justifyContent: 'center', borderRadius: 999, overflow: 'hidden' },
  icon: { width: '50%', height: '50%', tintColor: DEFAULT_PLACEHOLDER_TEXT_ICON_COLOR },
  initials: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  initial: {
    color: DEFAULT_PLACEHOLDER_TEXT_ICON_COLOR,
    fontFamily: 'ProximaSoftBold',
    letterSpacing: -0.03,
    textAlign: 'center',
    verticalAlign: 'middle',
  },
});

/*
 * Draws a round avatar as two nested discs whose borders form the rings, with a picture or a text
 * inside. A given picture URL is used directly; otherwise a friend's uid is looked up for a
 * picture and initials. Both ways end in the same content component, which shows the text until a
 * picture is there that has not failed. The badge is drawn beside the discs, not in them, because
 * they clip what they hold.
 */
import { type ReactNode, useState } from 'react';
import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { CachedImage } from '../native/CachedImage';
import { CelebBadge } from '../ui/avatars/CelebBadge';
import { colors } from '../ui/colors';
import useContactInfo from './useContactInfo';

export interface AvatarProps {
  /** A friend's. */
  userUid?: string;
  /** Wins over the friend's picture. */
  profilePicUrl?: string;
  /** Shown when there is neither a picture nor a friend. */
  customText?: string;
  customTextFontSize?: number;
  /**
   * The full diameter, rings included. With 32 and a borderWidth of 2, the outer disc is 32 wide,
   * the inner one 28, and 24 remain for the picture.
   */
  size?: number;
  /** Of the outer ring and of the one inside it. */
  borderWidth?: number;
  borderColor?: string;
  /**
   * Colours the inner ring and also the border of the badge.
   */
  insetColor?: string;
  showBadge?: boolean;
  /**
   * Without the badge's own border, which is added on both sides.
   */
  badgeSize?: number;
  style?: StyleProp<ViewStyle>;
}

/** A friend by uid, a picture or a short text, in a double ring. */
export function Avatar(props: AvatarProps) {
  const {
    userUid,
    profilePicUrl,
    customText,
    size = 32,
    borderWidth = 0,
    borderColor = colors.YELLOW,
  } = props;
  if (!userUid && !customText && !profilePicUrl) return null;
  return (
    <View aria-hidden={!customText} style={{ width: size }}>
      <Disc diameter={size} borderWidth={borderWidth} borderColor={borderColor} style={props.style}>
        <Disc diameter={size - 2 * borderWidth} borderWidth={borderWidth} borderColor={props.insetColor}>
          {userUid && !profilePicUrl ? (
            <FriendAvatarContent userUid={userUid} size={size} />
          ) : (
            <AvatarContent
              picture={profilePicUrl}
              text={customText}
              fontSize={props.customTextFontSize}
              size={size}
            />
          )}
        </Disc>
      </Disc>
      {props.showBadge && <AvatarBadge {...props} size={size} />}
    </View>
  );
}

interface DiscProps {
  diameter: number;
  borderWidth: number;
  borderColor?: string;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/**
 * The diameter includes the border. The caller's style comes last, so it can override the size and
 * the colours set here.
 */
const Disc = ({ diameter, borderWidth, borderColor, style, children }: DiscProps) => (
  <View
    style={[
      styles.disc,
      { width: diameter, height: diameter, borderRadius: diameter / 2, borderWidth, borderColor },
      style,
    ]}
  >
    {children}
  </View>
);

/**
 * A component of its own, so that the contact lookup, a hook, runs only for avatars that need it.
 */
function FriendAvatarContent({ userUid, size }: { userUid: string; size: number }) {
  const { profilePictureUri, initials } = useContactInfo(userUid);
  return <AvatarContent picture={profilePictureUri} text={initials} size={size} />;
}

interface AvatarContentProps {
  picture?: string;
  /** Stands in for a missing or broken picture. */
  text?: string;
  fontSize?: number;
  size: number;
}

/**
 * The text scales with the avatar unless a size is given: 32 * 0.375 = 12.
 */
function AvatarContent({ picture, text, size, fontSize = size * 0.375 }: AvatarContentProps) {
  // Holds the address that failed, not a mere flag, so a new picture gets its chance without a
  // reset. The failed image stays mounted, and if it loads after all, onLoad clears this and the
  // text goes.
  const [brokenPicture, setBrokenPicture] = useState<string>();
  const isMissing = !picture || picture === brokenPicture;
  return (
    <>
      {isMissing && <Text style={[styles.text, { fontSize }]}>{text}</Text>}
      {picture && (
        <CachedImage
          source={{ uri: picture }}
          // As large as the whole avatar, so that the rings cover its edge and don't shrink it.
          style={[{ width: size, height: size }, isMissing && styles.awaited]}
          onLoad={() => setBrokenPicture(undefined)}
          onError={() => setBrokenPicture(picture)}
        />
      )}
    </>
  );
}

interface AvatarBadgeProps extends Pick<AvatarProps, 'badgeSize' | 'borderWidth' | 'insetColor'> {
  size: number;
}

/**
 * Avatar passes its raw props, so an absent borderWidth takes the default here, not Avatar's 0.
 * For a size of 32 the badge is 8, its border 1, the outer diameter 10 and the icon 4.5.
 */
function AvatarBadge({
  size,
  badgeSize = size / 4,
  borderWidth = badgeSize / 8,
  insetColor,
}: AvatarBadgeProps) {
  const outerDiameter = badgeSize + 2 * borderWidth;
  return (
    <CelebBadge
      badgeSize={outerDiameter}
      iconSize={0.45 * outerDiameter}
      insetColor={insetColor}
      style={[styles.badge, { borderWidth, borderColor: insetColor }]}
    />
  );
}

const styles = StyleSheet.create({
  /** Above the text that stands in for it. */
  awaited: { position: 'absolute' },
  disc: {
    alignSelf: 'center',
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.DARK_GRAY,
    overflow: 'hidden',
  },
  text: { color: colors.WHITE50, fontFamily: 'ProximaSoftSemibold', letterSpacing: -0.03 },
  badge: { position: 'absolute', right: '1%', bottom: '1%' },
});

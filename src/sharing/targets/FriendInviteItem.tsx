/*
 * Draws a platform's round icon: a gradient circle with a logo or, while its share is being
 * prepared, a spinner. The looks stand in a table keyed by platform, and the component fills in
 * what an entry leaves out. The table's type demands an entry for every platform, so a new one
 * doesn't compile until it has a look.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import type { InviteLinkPlatform } from '../../core/inviteLinkPlatform';
import { colors } from '../../ui/colors';
import { BrivetVectorDrawable, type VectorDrawableName } from '../../ui/icons/VectorDrawable';

interface Look {
  /** Of the circle, from its top to its foot. */
  fill: readonly [string, string, ...string[]];
  logo: VectorDrawableName;
  /**
   * Without one the logo is 32 by 32.
   */
  size?: { width: number; height: number };
  tint?: string;
  /**
   * Dark on the white and yellow circles, where the default white would hardly show.
   */
  spinner?: string;
}

const GRAY = '#505050';
/**
 * A gradient needs at least two colors, so a flat fill repeats one: '#505050' becomes ['#505050',
 * '#505050']. The const assertion keeps the pair a tuple, which the type of fill requires.
 */
const plain = (color: string) => [color, color] as const;
/**
 * Both Instagram platforms share this look, so only their captions tell them apart.
 */
const instagram: Look = {
  fill: ['#5B51D8', '#C13584', '#E1306C', '#F77737', '#FCAF45'],
  logo: 'ic_instagram',
};

const LOOKS: Record<InviteLinkPlatform, Look> = {
  Messages: {
    fill: plain('#FFFFFF'),
    logo: 'img_social_messages',
    size: { width: 34, height: 34 },
    spinner: colors.DARK_GRAY,
  },
  WhatsApp: { fill: ['#3FF15F', '#16BA34'], logo: 'img_social_whatsapp' },
  SnapchatMessages: { fill: plain('#FEFC53'), logo: 'ic_snapchat', spinner: colors.DARK_GRAY },
  Telegram: { fill: ['#2AABEE', '#26A4E3'], logo: 'img_social_telegram', size: { width: 32, height: 27 } },
  InstagramDirectMessages: instagram,
  Messenger: { fill: plain('#FFFFFF'), logo: 'img_social_facebook_messenger', spinner: colors.DARK_GRAY },
  Line: { fill: ['#3FF15F', '#16BA34'], logo: 'img_social_line' },
  KakaoTalk: {
    fill: plain('#FFE812'),
    logo: 'img_social_kakao_talk',
    tint: '#3C1E1E',
    spinner: colors.DARK_GRAY,
  },
  Link: { fill: plain(GRAY), logo: 'ic_share', size: { width: 22.5, height: 25 } },
  Zalo: { fill: plain('#FFFFFF'), logo: 'img_social_zalo', tint: '#0068FF', spinner: colors.DARK_GRAY },
  InstagramStories: instagram,
};

interface Props {
  platform: InviteLinkPlatform;
  isLoading: boolean;
}

/** An app to which the user can send their link. */
export function FriendInviteItem({ platform, isLoading }: Props) {
  const {
    fill,
    logo,
    size = { width: 32, height: 32 },
    tint = colors.WHITE,
    spinner = colors.WHITE,
  } = LOOKS[platform];
  return (
    <View style={styles.circle}>
      <LinearGradient colors={fill} style={StyleSheet.absoluteFill} />
      {isLoading ? (
        <ActivityIndicator size="small" color={spinner} />
      ) : (
        <BrivetVectorDrawable resourceName={logo} style={{ ...size, tintColor: tint }} />
      )}
    </View>
  );
}

/**
 * The gradient is a square that fills its parent; hiding the overflow cuts it to the circle, whose
 * radius of 28 is half of 56.
 */
const styles = StyleSheet.create({
  circle: {
    width: 56,
    height: 56,
    alignSelf: 'center',
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 28,
    overflow: 'hidden',
  },
});

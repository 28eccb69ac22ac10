import { StyleSheet, View } from 'react-native';
import type { MomentOverlay } from '../../captions/display/momentOverlay';
import { AvatarV2InnerCircle } from '../../ui/avatars/AvatarV2InnerCircle';
import { CelebBadge } from '../../ui/avatars/CelebBadge';
import { VectorDrawableBadge } from '../../ui/avatars/VectorDrawableBadge';
import { colors } from '../../ui/colors';
import { BrivetVectorDrawable } from '../../ui/icons/VectorDrawable';
import { BrivetText, type BrivetTextVariant } from '../../ui/text/BrivetText';
import { BrivetTextWithEllipsis } from '../../ui/text/BrivetTextWithEllipsis';
import { useDimensions } from '../../ui/useDimensions';
import type { SenderDisplay } from './friendUidToContact';

interface Props {
  sender: SenderDisplay;
  showProfileBadge: boolean;
  /** The moment's age, as text. */
  createdAt: string;
  captionOverlay?: MomentOverlay | null;
  variant?: BrivetTextVariant;
  /** For a sender without a picture. */
  showsInitials?: boolean;
}

const BADGE = { badgeSize: 16, iconSize: 10, insetColor: colors.BLACK };

/** Who sent a moment, and when. */
export function HistoryCellMetadata({
  sender,
  showProfileBadge,
  createdAt,
  captionOverlay,
  variant = 'title3',
  showsInitials = false,
}: Props) {
  const { firstName, profilePictureUrl: profile_picture_url, celebrity } = sender;
  return (
    <>
      {(profile_picture_url || showsInitials) && (
        <AvatarV2InnerCircle
          size="xs"
          contactOrUser={{ first_name: firstName, last_name: '', profile_picture_url }}
        />
      )}
      <BrivetTextWithEllipsis variant={variant} weight={700} color="WHITE90" style={styles.name}>
        {firstName}
      </BrivetTextWithEllipsis>
      {celebrity ? (
        <CelebBadge {...BADGE} />
      ) : (
        showProfileBadge && <VectorDrawableBadge resourceName="ic_gold_heart" {...BADGE} />
      )}
      <BrivetText variant={variant} weight={600} color="WHITE40" numberOfLines={1} style={styles.age}>
        {createdAt}
      </BrivetText>
      {captionOverlay?.data.type === 'music' && <MusicServices song={captionOverlay.data.payload ?? {}} />}
    </>
  );
}

/** Where the song of the caption can be heard. */
function MusicServices({ song }: { song: Record<string, unknown> }) {
  // A narrow phone has room for the sender's name or for those of the services.
  const isNarrow = useDimensions().appWidth < 390;
  return (
    <>
      <BrivetText variant="body" weight={700} color="WHITE20">
        |
      </BrivetText>
      {'spotify_url' in song && (
        <View style={isNarrow && [styles.sign, { width: 20 }]}>
          <BrivetVectorDrawable resourceName="ic_spotify_icon_and_name" style={styles.spotify} />
        </View>
      )}
      {'apple_music_url' in song && (
        <View style={isNarrow && [styles.sign, { width: 14 }]}>
          <BrivetVectorDrawable resourceName="ic_apple_music_icon_and_name" style={styles.appleMusic} />
        </View>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  name: { flexShrink: 1 },
  age: { flexShrink: 0 },
  sign: { overflow: 'hidden' },
  spotify: { width: 67, height: 20, tintColor: colors.WHITE40 },
  appleMusic: { width: 57, height: 14, tintColor: colors.WHITE40 },
});

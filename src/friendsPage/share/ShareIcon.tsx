/*
 * Picks the round picture and the label for one way of sending an invite link. Copying the link
 * and the QR code have pictures of their own here, and every other kind is treated as a platform
 * and handed on to the shared platform item. The QR code's circle stands at once with a gold fill;
 * a piece of card is drawn in an effect after mounting and laid between that fill and the symbol.
 */
import { useEffect, useState } from 'react';
import { ActivityIndicator, PixelRatio, StyleSheet, View } from 'react-native';
import { logger } from '../../core/logger';
import { t } from '../../i18n/t';
import { CachedImage } from '../../native/CachedImage';
import { renderCardBackground } from '../../native/qrCode';
import type { InviteLinkAction } from '../../sharing/generateInviteLink';
import { FriendInviteItem } from '../../sharing/targets/FriendInviteItem';
import { platformDisplayName } from '../../sharing/targets/platformDisplayName';
import { colors } from '../../ui/colors';
import { BrivetVectorDrawable } from '../../ui/icons/VectorDrawable';

interface Props {
  kind: InviteLinkAction;
  isLoading: boolean;
}

/**
 * The two early returns also narrow `kind`, so that only platforms reach the last line;
 * `getShareLabel` works the same way.
 */
export function ShareIcon({ kind, isLoading }: Props) {
  if (kind === 'CopyLink') return <CopyLinkInviteItem isLoading={isLoading} />;
  if (kind === 'QRCode') return <QrCodeInviteItem />;
  return <FriendInviteItem platform={kind} isLoading={isLoading} />;
}

export function getShareLabel(kind: InviteLinkAction, isShort: boolean): string {
  if (kind === 'CopyLink') return t(isShort ? 'copy_link_short' : 'copy_link');
  if (kind === 'QRCode') return t('qr_code');
  return platformDisplayName(kind, isShort);
}

const CopyLinkInviteItem = ({ isLoading }: { isLoading: boolean }) => (
  <View style={[styles.circle, styles.copyLink]}>
    {isLoading ? (
      <ActivityIndicator size="small" color={colors.WHITE} />
    ) : (
      <BrivetVectorDrawable resourceName="ic_copy_link" style={styles.linkIcon} />
    )}
  </View>
);

const DIAMETER = 56;

const QrCodeInviteItem = () => {
  const background = useCardBackground();
  return (
    <View style={[styles.circle, styles.qrCode]}>
      {background && <CachedImage source={{ uri: background.uri }} style={background.style} />}
      <BrivetVectorDrawable resourceName="ic_qr_code" style={styles.qrCodeIcon} />
    </View>
  );
};

/** A piece of the card that opens here; plain gold until it is drawn. */
function useCardBackground() {
  const [background, setBackground] = useState<Awaited<ReturnType<typeof renderCardBackground>>>(null);
  useEffect(() => {
    // Set by the cleanup below, so that a drawing that ends after unmounting leaves the state
    // alone.
    let isGone = false;
    renderCardBackground(DIAMETER, DIAMETER).then(
      (drawn) => isGone || setBackground(drawn),
      (cause) => logger.error(new Error('Unable to render QR code row icon', { cause })),
    );
    return () => {
      isGone = true;
    };
  }, []);
  // Null while drawing, after a failure, and when the renderer itself gives null; the gold then
  // shows alone.
  if (!background) return undefined;
  // The size is turned from physical pixels into layout points: 168 pixels at a ratio of 3 make
  // 56.
  const width = background.width / PixelRatio.get();
  const height = background.height / PixelRatio.get();
  // Centres the drawing over the circle, whose hidden overflow cuts off the rest: at a width of
  // 100, left is (56 - 100) / 2 = -22.
  const place = { left: (DIAMETER - width) / 2, top: (DIAMETER - height) / 2 };
  return { uri: background.uri, style: { position: 'absolute' as const, width, height, ...place } };
}

const styles = StyleSheet.create({
  circle: {
    width: DIAMETER,
    height: DIAMETER,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: DIAMETER / 2,
    overflow: 'hidden',
  },
  copyLink: { backgroundColor: '#505050' },
  linkIcon: { width: 34, height: 34 },
  qrCode: { backgroundColor: colors.GOLD_PRIMARY },
  qrCodeIcon: { width: 32, height: 32, tintColor: 'rgba(0, 0, 0, 0.72)' },
});

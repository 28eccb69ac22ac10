/*
 * Draws a link caption as a pill and, when its address may be opened, makes it pressable. The
 * remote switch and the checked `url` together give one `address`, on which both the warm-up
 * effect and the press depend. Without it the bare pill is returned.
 */
import { useEffect } from 'react';
import { Pressable, StyleSheet } from 'react-native';
import { logger } from '../../../core/logger';
import { openInBrowser, prepareBrowser } from '../../../native/webBrowser';
import { colors } from '../../../ui/colors';
import { androidLinkCaptionLinkEnabled } from '../../remoteValues';
import type { CaptionSize } from '../captionStyles';
import { IconPill } from '../IconPill';
import type { LinkCaptionData } from './linkCaptionData';

interface Props {
  linkCaptionData: LinkCaptionData;
  onTappedOverlay(url: string): void;
  playing?: boolean;
  size?: CaptionSize;
}

/** A link that a friend's photo leads to. */
export function LinkCaptionOverlay({
  linkCaptionData: { linkName, url },
  onTappedOverlay,
  playing,
  size = 'medium',
}: Props) {
  // Null either because the switch is off or because the link has no openable address; the rest
  // need not tell these apart.
  const address = androidLinkCaptionLinkEnabled() ? url : null;
  useEffect(() => {
    if (!address) return;
    // Belongs to this run of the effect. The cleanup clears it on unmount or a new address, so
    // `prepareBrowser` can ask whether its work is still wanted, and a late failure isn't logged.
    let isShown = true;
    prepareBrowser(address, () => isShown).catch((cause) => {
      if (isShown) logger.error(new Error('Failed to warm up browser for link caption', { cause }));
    });
    return () => {
      isShown = false;
    };
  }, [address]);

  const icon = size === 'small' ? { width: 15, height: 8 } : { width: 22, height: 12 };
  const pill = (
    <IconPill
      icon="ic_link"
      iconStyle={{ ...icon, tintColor: colors.WHITE80 }}
      name={linkName}
      underlined={url !== null}
      playing={playing}
      size={size}
    />
  );
  if (!address) return pill;
  return (
    <Pressable
      accessibilityRole="link"
      style={styles.pressable}
      onPress={() => {
        // Reported before opening, so a tap counts even if the browser fails to open.
        onTappedOverlay(address);
        openInBrowser(address).catch((cause) =>
          logger.error(new Error('Failed to open link caption url', { cause })),
        );
      }}
    >
      {pill}
    </Pressable>
  );
}

const styles = StyleSheet.create({ pressable: { maxWidth: '100%' } });

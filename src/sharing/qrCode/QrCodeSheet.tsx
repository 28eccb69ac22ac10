/*
 * Draws a sheet with the user's invite code, a heading and a row of buttons that scrolls sideways.
 * One hook makes the link and its picture; the result goes whole into a second hook, which returns
 * the button handlers and the platform now being prepared for sharing. The platform buttons come
 * from a configured list, cut down to the apps found on the phone. Other code opens the sheet
 * through the exported definition, since the component itself stays private.
 */
import { useEffect } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import type { InviteLinkPlatform } from '../../core/inviteLinkPlatform';
import { inviteLinkTypes } from '../../core/remoteConfig/structuredValues';
import { t } from '../../i18n/t';
import { logQrCodeScreenViewed } from '../../telemetry/events/invites';
import { BackdropOpacity } from '../../ui/sheets/backdropOpacity';
import { defineSheet } from '../../ui/sheets/openSheets';
import { BrivetText } from '../../ui/text/BrivetText';
import { useDimensions } from '../../ui/useDimensions';
import type { InvitePresentationMode } from '../InviteLinkProvider';
import { FriendInviteItem } from '../targets/FriendInviteItem';
import { platformDisplayName } from '../targets/platformDisplayName';
import { usePlatformsInstalled } from '../targets/usePlatformsInstalled';
import { QrCodeCard } from './QrCodeCard';
import { ActionIcon, ShareButton } from './ShareButton';
import { useInviteQrCode } from './useInviteQrCode';
import { useQrCodeActions } from './useQrCodeActions';

interface Props {
  /** From where it was opened, for analytics. */
  presentationMode: InvitePresentationMode;
}

/** The user's code, for a friend who stands beside them, and ways to send it to one who doesn't. */
function QrCodeSheet({ presentationMode }: Props) {
  const { insets } = useDimensions();
  const qrCode = useInviteQrCode();
  const { save, copyLink, share, sharingTarget } = useQrCodeActions(qrCode, presentationMode);
  // Until the first check answers, isInstalled lets every platform through, so a button can vanish
  // once its app is known to be missing.
  const { isInstalled } = usePlatformsInstalled();
  // The empty dependency list ties the log to mounting, so changes of the code or of the loading
  // state don't count as further views.
  useEffect(() => {
    logQrCodeScreenViewed();
  }, []);

  // While sharingTarget is set, the platform buttons are all disabled and the pressed one shows a
  // spinner; saving and copying stay available.
  return (
    <View style={[styles.content, { paddingBottom: 24 + insets.bottom }]}>
      <QrCodeCard code={qrCode.code} />
      <BrivetText variant="title3" weight={700} textAlign="center" accessibilityRole="header">
        {t('share_your_profile')}
      </BrivetText>
      <ScrollView
        horizontal
        showsHorizontalScrollIndicator={false}
        style={styles.row}
        contentContainerStyle={styles.buttons}
      >
        <ShareButton title={t('save_qr')} icon={<ActionIcon resourceName="ic_save" />} onPress={save} />
        <ShareButton
          title={t('copy_link')}
          icon={<ActionIcon resourceName="ic_copy_link" style={styles.linkIcon} />}
          onPress={copyLink}
        />
        {inviteLinkTypes()
          .filter(isInstalled)
          .map((platform) => (
            <ShareButton
              key={platform}
              title={shareButtonTitle(platform)}
              icon={<FriendInviteItem platform={platform} isLoading={platform === sharingTarget} />}
              disabled={sharingTarget !== undefined}
              onPress={() => share(platform)}
            />
          ))}
      </ScrollView>
    </View>
  );
}

/**
 * 'Link' gets its own caption here instead of the one from platformDisplayName. Other platforms
 * ask for the short form, so InstagramDirectMessages reads "Insta".
 */
const shareButtonTitle = (platform: InviteLinkPlatform) =>
  platform === 'Link' ? t('more') : platformDisplayName(platform, true);

/**
 * The profile code, over whatever it is opened from:
 *
 *     openSheet(qrCodeSheet, { presentationMode: 'profileMenu' });
 */
export const qrCodeSheet = defineSheet(QrCodeSheet, () => ({
  accessibilityLabel: t('qr_code'),
  stacked: true,
  backdropOpacity: BackdropOpacity.SEE_THROUGH,
}));

const styles = StyleSheet.create({
  content: { alignItems: 'center', gap: 24, paddingTop: 24 },
  row: { alignSelf: 'stretch' },
  buttons: { paddingHorizontal: 20, gap: 12 },
  linkIcon: { width: 34, height: 34 },
});

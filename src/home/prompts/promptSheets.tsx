import { StyleSheet } from 'react-native';
import type { FeatureDiscoveryPopupConfig } from '../../core/remoteConfig/schemas';
import { BirthdaySheet } from '../../profile/BirthdaySheet';
import { ClaimUsernameSheet, useHandleSetUsername } from '../../profile/username/ClaimUsernameSheet';
import { logBeganClaimingUsername, logClaimedUsername } from '../../telemetry/events/account';
import { logFeatureDiscoveryPopupDismissed } from '../../telemetry/events/app';
import { BackdropOpacity } from '../../ui/sheets/DynamicBottomSheetModal';
import { closeSheet, defineSheet, openSheet } from '../../ui/sheets/openSheets';
import { ClaimUsernamePrompt } from './ClaimUsernamePrompt';
import { FeatureDiscoveryBottomSheet } from './FeatureDiscoveryBottomSheet';

// Nobody asked for these: they lie on top of what was open, and leave it as it was.

const claim = { location: 'sheet', from_notification: false } as const;

const fullHeight = StyleSheet.create({ content: { flexGrow: 1 } }).content;

const ClaimUsername = () => (
  <ClaimUsernameSheet
    onFinish={() => closeSheet(claimUsernameSheet)}
    onClaimedUsername={() => logClaimedUsername(claim)}
    persistUsername={useHandleSetUsername()}
  />
);
export const claimUsernameSheet = defineSheet(ClaimUsername, {
  snapPoints: ['70%'],
  stacked: true,
  contentContainerStyle: fullHeight,
});

const UsernamePrompt = () => (
  <ClaimUsernamePrompt
    presentClaimUsernameSheet={() => {
      logBeganClaimingUsername(claim);
      openSheet(claimUsernameSheet);
    }}
  />
);
export const usernamePromptSheet = defineSheet(UsernamePrompt, { stacked: true });

const Birthday = () => (
  <BirthdaySheet dismissBottomSheet={() => closeSheet(birthdaySheet)} presentationSource="on_foreground" />
);
export const birthdaySheet = defineSheet(Birthday, {
  stacked: true,
  backdropOpacity: BackdropOpacity.SEE_THROUGH,
});

const FeatureDiscovery = ({ config }: { config: FeatureDiscoveryPopupConfig }) => (
  <FeatureDiscoveryBottomSheet config={config} dismissBottomSheet={() => closeSheet(featureDiscoverySheet)} />
);
export const featureDiscoverySheet = defineSheet(FeatureDiscovery, ({ config: { campaign } }) => ({
  stacked: true,
  backdropOpacity: BackdropOpacity.SEE_THROUGH,
  onClosed: () => logFeatureDiscoveryPopupDismissed({ campaign }),
}));

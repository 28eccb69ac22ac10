/*
 * Mounts the sheets for username, birthday and feature popup side by side and ties each to state
 * held elsewhere. useForegroundPrompts keeps which of its three sheets are open, and the feature
 * popup has its own state from useFeatureDiscoveryPopup, whose present function is passed on to
 * the other hook. Sheets report back when they open or close, so that state follows what people
 * do.
 */
import { StyleSheet } from 'react-native';
import { BirthdaySheet } from '../../profile/BirthdaySheet';
import { ClaimUsernameSheet, useHandleSetUsername } from '../../profile/username/ClaimUsernameSheet';
import { logBeganClaimingUsername, logClaimedUsername } from '../../telemetry/events/account';
import { BackdropOpacity, DynamicBottomSheetModal } from '../../ui/sheets/DynamicBottomSheetModal';
import { ClaimUsernamePrompt } from './ClaimUsernamePrompt';
import { FeatureDiscoveryBottomSheet } from './FeatureDiscoveryBottomSheet';
import { useFeatureDiscoveryPopup } from './useFeatureDiscoveryPopup';
import { useForegroundPrompts } from './useForegroundPrompts';

/**
 * Shared by both events, so that the beginning and the end of a claim carry the same properties.
 */
const claim = { location: 'sheet', from_notification: false } as const;

/** What the app asks for or introduces by itself, above whichever tab is in front. */
export function PromptSheets() {
  const discovery = useFeatureDiscoveryPopup();
  const { openSheets, setSheetOpen } = useForegroundPrompts(discovery.presentFeatureDiscoveryPrompt);
  const persistUsername = useHandleSetUsername();

  // Builds the props that tie one sheet to its flag. Closing by any way that calls onClose clears
  // the flag too; otherwise visible would stay true for a sheet that is gone.
  const follow = (sheet: keyof typeof openSheets) => ({
    visible: openSheets[sheet],
    onOpen: () => setSheetOpen(sheet, true),
    onClose: () => setSheetOpen(sheet, false),
  });

  return (
    <>
      <DynamicBottomSheetModal {...follow('usernamePrompt')} unmountOnClose>
        <ClaimUsernamePrompt
          presentClaimUsernameSheet={() => {
            logBeganClaimingUsername(claim);
            // The prompt isn't closed here, so the claim sheet, with its push behaviour, opens
            // while the prompt is still there.
            setSheetOpen('claimUsername', true);
          }}
        />
      </DynamicBottomSheetModal>
      <DynamicBottomSheetModal
        {...follow('claimUsername')}
        snapPoints={['70%']}
        stackBehavior="push"
        contentContainerStyle={styles.fullHeight}
      >
        <ClaimUsernameSheet
          onFinish={() => setSheetOpen('claimUsername', false)}
          onClaimedUsername={() => logClaimedUsername(claim)}
          persistUsername={persistUsername}
        />
      </DynamicBottomSheetModal>
      <DynamicBottomSheetModal {...follow('birthday')} backdropOpacity={BackdropOpacity.SEE_THROUGH}>
        <BirthdaySheet
          dismissBottomSheet={() => setSheetOpen('birthday', false)}
          presentationSource="on_foreground"
        />
      </DynamicBottomSheetModal>
      {discovery.featureDiscoveryConfig && (
        <DynamicBottomSheetModal
          visible={discovery.featureDiscoverySheetOpen}
          onOpen={() => {}}
          onClose={discovery.featureDiscoverySheetModalOnDismiss}
          backdropOpacity={BackdropOpacity.SEE_THROUGH}
        >
          <FeatureDiscoveryBottomSheet
            config={discovery.featureDiscoveryConfig}
            dismissBottomSheet={discovery.closeFeatureDiscoverySheet}
          />
        </DynamicBottomSheetModal>
      )}
    </>
  );
}

/**
 * Lets the content grow to the fixed height of the claim sheet.
 */
const styles = StyleSheet.create({ fullHeight: { flexGrow: 1 } });

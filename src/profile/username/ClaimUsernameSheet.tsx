/*
 * Lets somebody claim a username, in a sheet of its own or as a page of the sign-up. The claim
 * hook holds the state, and its step decides what is shown: the form until the step is 'success',
 * then the celebration of the same username. Saving, reporting and finishing come in as props, so
 * each host supplies its own; the exported sheet is one such host.
 */
import type { Ref } from 'react';
import { StyleSheet, type TextInput, View } from 'react-native';
import Animated, { FadeIn } from 'react-native-reanimated';
import { t } from '../../i18n/t';
import { getScreenSize } from '../../native/screen';
import { logClaimedUsername } from '../../telemetry/events/account';
import { defineSheet, useCloseSheet } from '../../ui/sheets/openSheets';
import { ClaimStep } from './ClaimStep';
import { persistUsername } from './persistUsername';
import { SuccessStep } from './SuccessStep';
import { type UsernameClaim, useUsernameClaim } from './useUsernameClaim';

const setUsername = (username: string) =>
  persistUsername(username, 'claim_username', 'HistoryStack-handleSetUsername');

/**
 * `withinOnboarding` is left out of the inherited props and declared anew as optional, since the
 * component fills in false before it calls the hook.
 */
interface Props extends Omit<UsernameClaim, 'withinOnboarding'> {
  /** The sheet is a page of the sign-up, and ends with the claim. */
  withinOnboarding?: boolean;
  skippable?: boolean;
  onSkip?: () => void;
  inputRef?: Ref<TextInput>;
}

/** Somebody without a username claims one. */
export function ClaimUsernameSheet({ withinOnboarding = false, skippable = false, ...props }: Props) {
  // The default is put in after the spread, so the hook gets a definite boolean.
  const { state, changeText, checkAgain, saveUsername } = useUsernameClaim({ ...props, withinOnboarding });
  return state.step === 'success' ? (
    <Animated.View entering={FadeIn.duration(300)} style={styles.step}>
      <SuccessStep username={state.username} onFinish={props.onFinish} />
    </Animated.View>
  ) : (
    <View style={styles.step}>
      <ClaimStep
        state={state}
        changeText={changeText}
        checkAgain={checkAgain}
        saveUsername={saveUsername}
        inputRef={props.inputRef}
        withinOnboarding={withinOnboarding}
        skippable={skippable}
        onSkip={props.onSkip}
      />
    </View>
  );
}

/**
 * Also used for the opened sheet's content container, so that the steps can fill its height.
 */
const styles = StyleSheet.create({ step: { flexGrow: 1 } });

/**
 * Joins the claim to an opened sheet: finishing closes it, and the details given at opening are
 * logged once the username is claimed.
 */
function OpenedClaimUsernameSheet(claim: Parameters<typeof logClaimedUsername>[0]) {
  const close = useCloseSheet();
  return (
    <ClaimUsernameSheet
      onFinish={close}
      onClaimedUsername={() => logClaimedUsername(claim)}
      persistUsername={setUsername}
    />
  );
}

/** For somebody who uses the app already. */
export const claimUsernameSheet = defineSheet(OpenedClaimUsernameSheet, ({ location }) => ({
  accessibilityLabel: t('claim_username'),
  stacked: true,
  // After the home screen's prompt it is to stand out from that.
  contentContainerStyle: [styles.step, location === 'sheet' && { minHeight: 0.7 * getScreenSize().height }],
}));

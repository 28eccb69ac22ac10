/*
 * Shows the step in which a username is typed, checked and saved. The claim state comes from
 * outside and decides the ring around the field, the mark below it and what submitting does;
 * typing and submitting go back through callbacks. The button and the keyboard's submit key share
 * one action, so both follow the same rule on when a name may be saved. The step places the cursor
 * itself unless the host passes an input reference.
 */
import { type Ref, useEffect, useRef } from 'react';
import { StyleSheet, TextInput, View } from 'react-native';
import Animated, { interpolateColor, useAnimatedStyle, withTiming } from 'react-native-reanimated';
import { t } from '../../i18n/t';
import { focusField } from '../../native/keyboard';
import { BrivetButton } from '../../ui/buttons/BrivetButton';
import { colors } from '../../ui/colors';
import { crossMark } from '../../ui/icons/icons';
import { KeyboardOffset } from '../../ui/KeyboardOffset';
import { BrivetText } from '../../ui/text/BrivetText';
import { UsernameCheckMark } from './UsernameCheckMark';
import type { UsernameClaimState } from './usernamesReducer';

interface Props {
  state: UsernameClaimState;
  changeText: (text: string) => void;
  checkAgain: () => void;
  saveUsername: () => void;
  /** Whoever gives it also gives the field the cursor. */
  inputRef?: Ref<TextInput>;
  /**
   * Changes the wording, and leaves out the keyboard offset and the margin above the button.
   */
  withinOnboarding: boolean;
  /**
   * Shows the skip button; what a press does is up to `onSkip`.
   */
  skippable: boolean;
  onSkip?: () => void;
}

/**
 * In the order of the ring values -1, 0 and 1.
 */
const ringColors = [colors.RED, 'transparent', colors.YELLOW];

/**
 * An error wins over a validated name. The result is -1 for an error, 1 for a validated name and 0
 * for no ring.
 */
function getRing({ validated, error }: UsernameClaimState) {
  if (error) return -1;
  return validated ? 1 : 0;
}

/**
 * Chooses what submitting does; undefined means nothing can be submitted and disables the button.
 * An unanswered check comes first, so a press then repeats the check, and saving takes another
 * press once the name is validated.
 */
function getSubmit(
  { validated, isUnanswered }: UsernameClaimState,
  { checkAgain, saveUsername }: Pick<Props, 'checkAgain' | 'saveUsername'>,
) {
  if (isUnanswered) return checkAgain;
  return validated ? saveUsername : undefined;
}

/** The username is typed here, checked while it is, and saved. */
export function ClaimStep({ state, changeText, withinOnboarding, ...props }: Props) {
  const ownInput = useRef<TextInput>(null);
  const isFocusedByHost = props.inputRef !== undefined;
  useEffect(() => {
    if (isFocusedByHost) return undefined;
    // The timer puts the focusing off until the current work is done; the cleanup cancels it if
    // the step goes away before that.
    const timer = setTimeout(() => focusField(ownInput.current));
    return () => clearTimeout(timer);
  }, [isFocusedByHost]);

  const submit = getSubmit(state, props);
  const ring = getRing(state);
  // Fades the ring in over 150 ms when the value leaves 0. `ring` is a dependency so that the
  // style follows its changes.
  const ringStyle = useAnimatedStyle(
    () => ({ opacity: withTiming(ring === 0 ? 0 : 1, { duration: 150 }) }),
    [ring],
  );
  // Worked out at render, so the colour switches at once while only the opacity is animated.
  // `ring` is exactly one of the three stops, so no mixed colour comes out.
  const ringColor = { borderColor: interpolateColor(ring, [-1, 0, 1], ringColors) };

  // The field can't be edited while the name is being saved. The mark sits in a polite live
  // region, so screen readers announce how the check went without interrupting.
  return (
    <View style={styles.step}>
      {props.skippable && (
        <View style={styles.skip}>
          <BrivetButton
            size="large"
            backgroundColor="gray"
            textColor="mediumGray"
            svgLeft={crossMark}
            svgDiameter={16}
            accessibilityLabel={t('skip')}
            onPress={props.onSkip}
          />
        </View>
      )}
      <View style={styles.middle}>
        <BrivetText variant="title1" weight={700} textAlign="center" accessibilityRole="header">
          {t(withinOnboarding ? 'add_a_username' : 'claim_your_username')}
        </BrivetText>
        <View>
          <TextInput
            ref={props.inputRef ?? ownInput}
            value={state.username}
            onChangeText={changeText}
            onSubmitEditing={submit}
            editable={!state.loadingSetUsername}
            placeholder={t('username')}
            placeholderTextColor="#888"
            accessibilityLabel={t('username')}
            selectionColor={colors.YELLOW}
            autoCapitalize="none"
            autoComplete="off"
            autoCorrect={false}
            spellCheck={false}
            style={styles.field}
          />
          <Animated.View pointerEvents="none" style={[styles.ring, ringColor, ringStyle]} />
        </View>
        <View aria-live="polite" style={styles.mark}>
          <UsernameCheckMark
            state={state}
            hint={t(withinOnboarding ? 'usernames_helps_friends' : 'usernames_pick_wisely')}
          />
        </View>
      </View>
      <BrivetButton
        size="large"
        backgroundColor="gold"
        textColor="dark"
        disabledBackgroundColor="white10"
        fullWidth
        disabled={!submit}
        loading={state.loadingSetUsername}
        onPress={submit}
        style={!withinOnboarding && styles.save}
      >
        {t(withinOnboarding ? 'continue' : 'save')}
      </BrivetButton>
      {!withinOnboarding && <KeyboardOffset disableTransition />}
    </View>
  );
}

/**
 * Shared by the field and the ring on top of it, so that their corners match.
 */
const FIELD_RADIUS = 18;

/**
 * `skip` is taken out of the flow, so the middle part keeps its place whether or not the button is
 * shown. The fixed height of `mark` keeps the field from moving when the text below it changes.
 */
const styles = StyleSheet.create({
  step: { flexGrow: 1, paddingHorizontal: 24, paddingVertical: 20 },
  skip: { position: 'absolute', top: 20, left: 20, zIndex: 1 },
  middle: { flexGrow: 1, justifyContent: 'center', gap: 20 },
  field: {
    height: 60,
    paddingHorizontal: 20,
    borderRadius: FIELD_RADIUS,
    backgroundColor: colors.WHITE10,
    color: 'white',
    textAlign: 'center',
    fontFamily: 'ProximaSoftSemibold',
    fontSize: 19,
  },
  ring: { ...StyleSheet.absoluteFill, borderWidth: 3, borderRadius: FIELD_RADIUS },
  mark: { height: 48, alignItems: 'center' },
  save: { marginTop: 20 },
});

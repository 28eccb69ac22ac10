/*
 * Draws the open dialog, holds what the user checks and types in it, and gives both to the button
 * that is pressed. Taps on the dimmed background and on buttons end in `close`, unless the dialog
 * or the button opts out. The panel is shifted up by two shared values, its own measured height
 * and the keyboard's, so it follows the keyboard without being rendered again. Checks and text
 * belong to the dialog's `options` and `input` objects and start anew when these are replaced.
 */
import { useEffect, useRef, useState } from 'react';
import { Pressable, ScrollView, StyleSheet, type Text, View } from 'react-native';
import Animated, {
  type SharedValue,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';
import { Checkbox } from '../buttons/Checkbox';
import { HapticPressable } from '../buttons/HapticPressable';
import { type ColorName, colors } from '../colors';
import { OverlayField } from '../OverlayField';
import { BrivetText } from '../text/BrivetText';
import { useDimensions } from '../useDimensions';
import { useLedScreenReader } from '../useLedScreenReader';
import { getInitialChecks, getKeyboardLift, toggleOption } from './dialogRules';
import type { DialogButton, DialogOption, DialogProps } from './dialogTypes';

interface Props extends DialogProps {
  close: () => void;
  keyboardHeight: SharedValue<number>;
}

/**
 * Options are keyed by `key` and buttons by their text, so neither may occur twice in one dialog.
 */
export function DialogPanel({ close, keyboardHeight, ...dialog }: Props) {
  const { options, input, verticalButtons } = dialog;
  // One dialog can replace another without the panel being unmounted, so plain state would carry
  // the old checks and text over.
  const [checks, setChecks] = useStateOf(options, getInitialChecks);
  const [inputText, setInputText] = useStateOf(input, () => '');
  const { appHeight, appWidth } = useDimensions();
  const dialogHeight = useSharedValue(0);
  // Runs again whenever one of the shared values changes; until the first layout the panel's
  // height counts as 0. The margin above the keyboard is 5% of the width, 20 at a width of 400,
  // and `translateY` is negated because y grows downwards.
  const lift = useAnimatedStyle(() => ({
    transform: [
      {
        translateY: -getKeyboardLift({
          appHeight,
          dialogHeight: dialogHeight.value,
          keyboardHeight: keyboardHeight.value,
          sidePadding: appWidth * 0.05,
        }),
      },
    ],
  }));
  // Not an entering animation: that one hides its view at first, and a hidden field can't take the focus.
  const opacity = useSharedValue(0);
  // Runs on mounting only, as the shared value keeps its identity; a dialog that replaces another
  // doesn't fade in again.
  useEffect(() => {
    opacity.value = withTiming(1, { duration: 200 });
  }, [opacity]);
  const fadeIn = useAnimatedStyle(() => ({ opacity: opacity.value }));
  const title = useRef<Text>(null);
  useLedScreenReader(title, dialog.title);
  const textAlign = verticalButtons ? 'center' : undefined;

  return (
    <Animated.View style={[styles.overlay, fadeIn]}>
      <Pressable
        aria-hidden
        tabIndex={-1}
        style={styles.background}
        onPress={dialog.backgroundTapDoesntDismissDialog ? undefined : close}
      />
      <Animated.View
        role="alertdialog"
        aria-modal
        aria-label={dialog.title}
        style={[styles.panel, lift]}
        onLayout={({ nativeEvent }) => {
          dialogHeight.value = nativeEvent.layout.height;
        }}
      >
        <ScrollView style={styles.content} keyboardShouldPersistTaps="handled">
          <BrivetText
            ref={title}
            role="heading"
            variant="title2"
            weight={600}
            textAlign={textAlign}
            style={styles.title}
          >
            {dialog.title}
          </BrivetText>
          <BrivetText variant="callout" weight={400} textAlign={textAlign}>
            {dialog.message}
          </BrivetText>
          {options && options.items.length > 0 && (
            <View style={styles.options}>
              {options.items.map((item) => (
                <DialogOptionRow
                  key={item.key}
                  item={item}
                  checked={checks[item.key] ?? false}
                  exclusive={options.exclusive ?? false}
                  onToggle={() => setChecks(toggleOption(checks, item.key, options.exclusive))}
                />
              ))}
            </View>
          )}
          {input && (
            <OverlayField
              value={inputText}
              onChangeText={setInputText}
              aria-label={input.placeholder ?? dialog.title}
              placeholder={input.placeholder}
              placeholderTextColor={colors.WHITE40}
              cursorColor={colors.YELLOW}
              selectionColor={colors.YELLOW}
              autoCapitalize={input.autoCapitalize}
              style={styles.input}
            />
          )}
        </ScrollView>
        <View style={verticalButtons ? styles.buttonColumn : styles.buttonRow}>
          {dialog.buttons.map((button) => (
            <HapticPressable
              key={button.text}
              accessibilityRole="button"
              style={styles.button}
              onPress={() => {
                // The button's own action comes first and gets the checks and text as drawn; it
                // isn't awaited. A dialog that it opens would be cleared by the `close` that
                // follows, which is what `doesntDismissDialog` prevents.
                button.onPress?.(checks, inputText);
                if (!button.doesntDismissDialog) close();
              }}
            >
              <BrivetText
                variant={verticalButtons ? 'body' : 'callout'}
                weight={600}
                color={getButtonColor(button.type)}
                textAlign={textAlign}
              >
                {button.text}
              </BrivetText>
            </HapticPressable>
          ))}
        </View>
      </Animated.View>
    </Animated.View>
  );
}

interface DialogOptionRowProps {
  item: DialogOption;
  checked: boolean;
  exclusive: boolean;
  onToggle: () => void;
}

/**
 * The row as a whole takes the tap and speaks for the option. The checkbox inside is disabled and
 * hidden from screen readers, so that there is one control, not two.
 */
function DialogOptionRow({ item, checked, exclusive, onToggle }: DialogOptionRowProps) {
  return (
    <Pressable
      role={exclusive ? 'radio' : 'checkbox'}
      aria-checked={checked}
      aria-label={item.label}
      style={styles.option}
      onPress={onToggle}
    >
      <View aria-hidden pointerEvents="none">
        <Checkbox disabled checked={checked} size={22} shape={exclusive ? 'circle' : 'square'} />
      </View>
      <BrivetText variant="callout" weight={400} style={styles.optionLabel}>
        {item.label}
      </BrivetText>
    </Pressable>
  );
}

function getButtonColor(type: DialogButton['type']): ColorName {
  if (type === 'confirm') return 'YELLOW';
  return type === 'destructive' ? 'RED' : 'WHITE';
}

/** State that starts anew when what it belongs to is replaced by another object. */
function useStateOf<Owner, State>(owner: Owner, getInitial: (owner: Owner) => State) {
  // The owner is kept beside its state, so that a change can be told by identity; an equal copy
  // counts as another owner.
  const [held, hold] = useState(() => ({ owner, state: getInitial(owner) }));
  const current = held.owner === owner ? held : { owner, state: getInitial(owner) };
  // Setting state while rendering makes React render again at once, before the old checks or text
  // can be shown with the new owner. The condition ends that, as the owners then agree.
  if (current !== held) hold(current);
  // A late call from an earlier owner stores that owner along with its state; the next render sees
  // the mismatch and starts anew instead of showing it.
  return [current.state, (state: State) => hold({ owner, state })] as const;
}

/**
 * `getKeyboardLift` reckons with a panel centred in the overlay, so the centring can't be changed
 * without that rule.
 */
const styles = StyleSheet.create({
  overlay: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  background: { ...StyleSheet.absoluteFill, backgroundColor: colors.BLACK60 },
  panel: {
    maxWidth: '90%',
    maxHeight: '90%',
    padding: 24,
    borderRadius: 28,
    backgroundColor: colors.BOTTOM_SHEET_BACKGROUND,
  },
  // A long text on a small screen scrolls, so that the buttons stay within reach.
  content: { flexGrow: 0 },
  title: { marginBottom: 16 },
  options: { marginTop: 22, gap: 12 },
  option: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  optionLabel: { flexShrink: 1 },
  input: {
    marginTop: 22,
    paddingHorizontal: 14,
    paddingVertical: 10,
    borderRadius: 12,
    backgroundColor: colors.WHITE10,
    color: colors.WHITE,
    fontSize: 16,
    fontFamily: 'ProximaSoft',
  },
  buttonRow: {
    marginTop: 16,
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignSelf: 'flex-end',
    justifyContent: 'flex-end',
    gap: 8,
  },
  buttonColumn: { marginTop: 16, alignItems: 'center', gap: 8 },
  button: { paddingVertical: 10, paddingHorizontal: 12, borderRadius: 8 },
});

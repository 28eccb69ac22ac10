/*
 * Lets a tester type remote config values as JSON and put them into effect, or reset them. The
 * text is parsed first, and a mistake is shown below the editor without touching the config. Good
 * values go to the provider's applyOverride, and a toast and `onClose` follow once that has
 * succeeded. The component has no hidden state: whoever shows it must take it off the screen in
 * `onClose`.
 */
import { useState } from 'react';
import { Modal, Platform, Pressable, StyleSheet, TextInput, View } from 'react-native';
import { showToast } from '../native/toast';
import { BrivetButton } from '../ui/buttons/BrivetButton';
import { colors } from '../ui/colors';
import { BrivetText } from '../ui/text/BrivetText';
import { type OverrideOptions, parseOverride, type RemoteValues } from './override';
import { useRemoteConfigRefresh } from './RemoteConfigRefreshProvider';

/**
 * Keyed by pin mode. Without a mode no note is drawn.
 */
const pinNotes = {
  defaults: 'Defaults are persisted across restarts. Reset clears that and restores the in-code defaults.',
  defaults_only:
    'Defaults are pinned across restarts and Remote Config is not fetched. Reset clears that and restores the in-code defaults.',
};

/**
 * What differs between applying and resetting: the values and options to pass on, and the words
 * for success and failure.
 */
interface Change {
  values: RemoteValues;
  options?: OverrideOptions;
  done: string;
  failed: string;
}

export function RemoteConfigOverrideModal({ onClose }: { onClose: () => void }) {
  const { currentOverride, remoteConfigPinMode, applyOverride } = useRemoteConfigRefresh();
  // Read once on mounting, so later overrides don't replace what is being typed. After a reset the
  // last override is an empty object, which still counts as one and shows as "{}".
  const [text, setText] = useState(currentOverride ? JSON.stringify(currentOverride, null, 2) : '');
  const [error, setError] = useState('');

  // Clears the old error, then waits for the override. A rejection leaves the editor open with its
  // text, so that people can try again.
  async function change({ values, options, done, failed }: Change) {
    setError('');
    try {
      await applyOverride(values, options);
      showToast(done);
      onClose();
    } catch {
      setError(failed);
    }
  }

  function apply() {
    const parsed = parseOverride(text);
    if ('error' in parsed) {
      // Parser messages may begin in lower case: "invalid JSON: ..." becomes "Invalid JSON: ...".
      // Only the first letter changes, since lowering the rest would spoil "JSON".
      setError(parsed.error.charAt(0).toUpperCase() + parsed.error.slice(1));
      return;
    }
    // Needs no await, as `change` handles a rejection itself. No options are passed, so this
    // button doesn't ask for the values to be persisted.
    change({
      values: parsed.values,
      done: 'Remote config overridden',
      failed: 'Failed to apply override',
    });
  }

  const reset = () =>
    change({
      values: {},
      options: { reset: true },
      done: 'Remote config reset',
      failed: 'Failed to reset',
    });

  // The backdrop is a sibling drawn before the panel, not its parent, so a press on the panel
  // doesn't close the editor.
  return (
    <Modal transparent visible animationType="fade" onRequestClose={onClose}>
      <View style={styles.screen}>
        <Pressable style={styles.backdrop} onPress={onClose} accessibilityLabel="Close" />
        <View style={styles.panel}>
          <BrivetText variant="title3" weight={700}>
            Remote Config Override
          </BrivetText>
          {remoteConfigPinMode && (
            <BrivetText variant="footnote" weight={400} color="DARK_GRAY">
              {pinNotes[remoteConfigPinMode]}
            </BrivetText>
          )}
          <TextInput
            multiline
            autoCapitalize="none"
            autoCorrect={false}
            spellCheck={false}
            placeholder='{"key": "value"}'
            placeholderTextColor={colors.WHITE40}
            value={text}
            onChangeText={setText}
            style={styles.editor}
          />
          {error !== '' && (
            <BrivetText variant="footnote" color="RED">
              {error}
            </BrivetText>
          )}
          <View style={styles.buttons}>
            <BrivetButton size="small" textColor="white" onPress={reset}>
              Reset
            </BrivetButton>
            <BrivetButton size="small" textColor="white" onPress={onClose}>
              Cancel
            </BrivetButton>
            <BrivetButton size="small" textColor="dark" backgroundColor="gold" onPress={apply}>
              Apply
            </BrivetButton>
          </View>
        </View>
      </View>
    </Modal>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  backdrop: { ...StyleSheet.absoluteFill, backgroundColor: 'rgba(0, 0, 0, 0.7)' },
  panel: {
    width: '85%',
    gap: 12,
    padding: 20,
    borderRadius: 20,
    backgroundColor: colors.BACKGROUND,
  },
  editor: {
    minHeight: 150,
    padding: 12,
    borderRadius: 12,
    backgroundColor: colors.WHITE10,
    color: colors.WHITE,
    fontFamily: Platform.select({ android: 'monospace', default: 'Menlo, Consolas, monospace' }),
    fontSize: 13,
    textAlignVertical: 'top',
  },
  buttons: { flexDirection: 'row', justifyContent: 'flex-end', gap: 8 },
});

/*
 * Shows a group's name as a title to press, or as a text field while there is a draft of a new
 * name. It keeps no state of its own: the renaming object decides what is drawn, and typing,
 * submitting and leaving the field go back through its functions. While a name is being saved, the
 * title can't be pressed.
 */
import { ActivityIndicator, StyleSheet, TextInput, View } from 'react-native';
import Animated, { FadeIn, FadeOut } from 'react-native-reanimated';
import { t } from '../../i18n/t';
import { OpacityPressable } from '../../ui/buttons/OpacityPressable';
import { colors } from '../../ui/colors';
import { BrivetVectorDrawable } from '../../ui/icons/VectorDrawable';
import { BrivetText, getBrivetTextVariantStyle } from '../../ui/text/BrivetText';
import { getSafeLineHeight } from '../../ui/text/textMetrics';
import { FAST_FADE_DURATION } from './fastFade';
import type { GroupRenaming } from './useGroupRenaming';

const fadeIn = FadeIn.duration(FAST_FADE_DURATION);
const fadeOut = FadeOut.duration(FAST_FADE_DURATION);

/** A group's name, which a press makes a field. */
export function GroupName({ renaming }: { renaming: GroupRenaming }) {
  const { title, defaultTitle, draftName, isSaving } = renaming;
  // The check is for null because a field that has been emptied holds '', which must keep it open.
  // A single-line field also loses focus when it is submitted, so cancel can be called after
  // commit too.
  if (draftName !== null) {
    return (
      <TextInput
        autoFocus
        value={draftName}
        onChangeText={renaming.changeDraft}
        onSubmitEditing={renaming.commit}
        onBlur={renaming.cancel}
        returnKeyType="done"
        keyboardAppearance="dark"
        selectionColor={colors.GOLD_PRIMARY}
        accessibilityLabel={t('group_name_placeholder')}
        placeholder={defaultTitle || t('group_name_placeholder')}
        placeholderTextColor={colors.WHITE40}
        style={[getBrivetTextVariantStyle('title2'), styles.field, { height: getSafeLineHeight(22) }]}
      />
    );
  }
  // The keys make the spinner and the pencil two separate elements. Without them React would keep
  // one view and swap only what is in it, and neither fade would play.
  return (
    <OpacityPressable disabled={isSaving} onPress={renaming.start} style={styles.title}>
      <BrivetText variant="title2" weight={700} color="WHITE90" numberOfLines={1} textAlign="center">
        {title}
      </BrivetText>
      <View style={styles.sign}>
        {isSaving ? (
          <Animated.View key="saving" entering={fadeIn} exiting={fadeOut}>
            <ActivityIndicator size="small" color={colors.WHITE90} />
          </Animated.View>
        ) : (
          <Animated.View key="pencil" entering={fadeIn} exiting={fadeOut}>
            <BrivetVectorDrawable resourceName="ic_pencil" style={styles.pencil} />
          </Animated.View>
        )}
      </View>
    </OpacityPressable>
  );
}

/**
 * The title is only as wide as its text, so the sign can hang outside it: 26 to the right with a
 * width of 20 leaves a gap of 6.
 */
const styles = StyleSheet.create({
  field: {
    alignSelf: 'stretch',
    padding: 0,
    color: colors.WHITE90,
    fontFamily: 'ProximaSoftBold',
    textAlign: 'center',
  },
  title: { alignSelf: 'center', maxWidth: '100%' },
  // Beside the title, which stays in the middle.
  sign: { position: 'absolute', right: -26, top: 0, bottom: 0, width: 20, justifyContent: 'center' },
  pencil: { width: 18, height: 18, tintColor: colors.WHITE90 },
});

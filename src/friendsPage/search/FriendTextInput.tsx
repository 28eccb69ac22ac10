/*
 * Draws the search field for friends, with a fade below it for the content that scrolls beneath.
 * It holds no state: the text, the search mode and the loading flag come from the parent, and each
 * event goes back through a callback. The search mode decides the placeholder and whether the
 * clearing cross is there.
 */
import { LinearGradient } from 'expo-linear-gradient';
import type { Ref } from 'react';
import { ActivityIndicator, StyleSheet, TextInput, View } from 'react-native';
import Animated, { FadeIn, FadeOut } from 'react-native-reanimated';
import { t } from '../../i18n/t';
import { HapticPressable } from '../../ui/buttons/HapticPressable';
import { colors, rgbaToHex } from '../../ui/colors';
import { BrivetVectorDrawable } from '../../ui/icons/VectorDrawable';

interface Props {
  ref: Ref<TextInput>;
  /**
   * The field is controlled, so a typed text stays only if the parent passes it back here.
   */
  search: string;
  onInputTextChange: (text: string) => void;
  /**
   * Independent of the text: the cross also shows in an empty field while this is true.
   */
  searching: boolean;
  onClearSearch: () => void;
  /**
   * Fires for a touch anywhere in the container, including the padding around the input.
   */
  onTouchStart: () => void;
  onInputBlur: () => void;
  onInputFocus: () => void;
  /** Of the page, into which what scrolls below the field fades. */
  gradientStartColor: string;
  /**
   * The spinner replaces the magnifier inside the same 24 by 24 box, so the text does not shift.
   */
  loading: boolean;
}

/**
 * The remaining props, all of them callbacks, are gathered in `on`. The gradient ends in the
 * page's own colour with "00" appended as alpha, so it fades out without passing through another
 * tint.
 */
export function FriendTextInput({ ref, search, searching, loading, gradientStartColor, ...on }: Props) {
  const placeholder = t(searching ? 'search_and_add_friends' : 'add_a_new_friend');
  return (
    <View style={styles.container} onTouchStart={on.onTouchStart}>
      <View style={styles.pill}>
        <View style={styles.icon}>
          {loading ? (
            <ActivityIndicator size="small" color="#AAA" />
          ) : (
            <BrivetVectorDrawable resourceName="ic_search" style={styles.magnifier} />
          )}
        </View>
        <TextInput
          ref={ref}
          value={search}
          accessibilityLabel={placeholder}
          placeholder={placeholder}
          placeholderTextColor={colors.WHITE60}
          selectionColor={colors.YELLOW}
          keyboardAppearance="dark"
          autoCapitalize="none"
          autoCorrect={false}
          onFocus={on.onInputFocus}
          onBlur={on.onInputBlur}
          onChangeText={on.onInputTextChange}
          style={styles.input}
        />
        {searching && (
          <Animated.View entering={FadeIn.duration(100)} exiting={FadeOut.duration(100)}>
            <HapticPressable
              accessibilityLabel={t('cancel')}
              hitSlop={20}
              onPress={on.onClearSearch}
              style={styles.icon}
            >
              <BrivetVectorDrawable resourceName="ic_close_v2" style={styles.cross} />
            </HapticPressable>
          </Animated.View>
        )}
      </View>
      <LinearGradient
        colors={[gradientStartColor, `${rgbaToHex(gradientStartColor)}00`]}
        style={styles.fade}
        pointerEvents="none"
      />
    </View>
  );
}

/**
 * The fade starts at 56, the height of the pill, and hangs below the container, so those two
 * numbers must change together. `zIndex` lifts it over the content that follows. The radius of 28
 * is half the height, which makes the ends round.
 */
const styles = StyleSheet.create({
  container: { paddingHorizontal: 16, marginTop: 24, zIndex: 1 },
  pill: {
    height: 56,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    paddingHorizontal: 16,
    borderRadius: 28,
    backgroundColor: colors.WHITE05,
  },
  icon: { width: 24, height: 24, alignItems: 'center', justifyContent: 'center' },
  magnifier: { width: 17.5, height: 17.5, tintColor: colors.WHITE60 },
  cross: { width: 13.43, height: 13.43 },
  input: {
    flex: 1,
    height: '100%',
    color: colors.WHITE,
    fontFamily: 'ProximaSoftSemibold',
    fontSize: 18,
    letterSpacing: -0.13,
  },
  fade: { position: 'absolute', top: 56, left: 0, right: 0, height: 30 },
});

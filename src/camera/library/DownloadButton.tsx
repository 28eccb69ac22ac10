/*
 * Shows a save button that gives way to a check mark while the parent keeps downloadCompleted
 * true. The two faces have different keys, so React swaps one for the other, and that swap is what
 * sets off the fades. The check mark takes no touches, so onPress can't be called from it.
 */
import type { StyleProp, ViewStyle } from 'react-native';
import { StyleSheet, View } from 'react-native';
import Animated, { FadeIn, FadeOut } from 'react-native-reanimated';
import { t } from '../../i18n/t';
import { IconButton } from '../../ui/buttons/IconButton';
import { IonIconButton } from '../../ui/buttons/IonIconButton';
import { colors } from '../../ui/colors';
import { BrivetVectorDrawable } from '../../ui/icons/VectorDrawable';

export const BIGGEST_ICON_SIZE = 28;
/**
 * Milliseconds: the time the save face takes to fade in, and the wait before the check mark begins
 * to.
 */
const FADE = 200;

interface Props {
  onPress(): void;
  style?: StyleProp<ViewStyle>;
  /** Shows a check mark for a while. */
  downloadCompleted: boolean;
}

export const DownloadButton = ({ onPress, style, downloadCompleted }: Props) => (
  <View style={[styles.box, style]}>
    {downloadCompleted ? (
      <Animated.View
        key="completed"
        pointerEvents="none"
        entering={FadeIn.delay(FADE)}
        exiting={FadeOut}
        style={styles.face}
      >
        <IonIconButton
          iconName="checkmark-circle-outline"
          size={BIGGEST_ICON_SIZE}
          color={colors.WHITE90}
          accessibilityLabel={t('rewind_save_to_gallery')}
        />
      </Animated.View>
    ) : (
      <Animated.View key="download" entering={FadeIn.duration(FADE)} exiting={FadeOut} style={styles.face}>
        <IconButton accessibilityLabel={t('download')} hitSlop={20} onPress={onPress}>
          <BrivetVectorDrawable resourceName="ic_save" style={styles.glyph} />
        </IconButton>
      </Animated.View>
    )}
  </View>
);

/**
 * The faces are laid over one another, so the leaving one and the coming one can overlap without
 * moving what is around the box.
 */
const styles = StyleSheet.create({
  box: { width: BIGGEST_ICON_SIZE, height: BIGGEST_ICON_SIZE },
  face: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  glyph: { width: 26, height: 26, tintColor: colors.WHITE90 },
});

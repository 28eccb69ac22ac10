/*
 * Draws the button that floats over the photo grid. The count alone decides its look: below the
 * minimum it is dark, with a progress ring and a hint, and from there on white with the word to
 * continue.
 */
import { StyleSheet } from 'react-native';
import { LinearTransition } from 'react-native-reanimated';
import { t } from '../../i18n/t';
import { AnimatedCircularProgress } from '../../ui/AnimatedCircularProgress';
import { colors } from '../../ui/colors';
import { BrivetText } from '../../ui/text/BrivetText';
import { useDimensions } from '../../ui/useDimensions';
import { BaseUploadButton } from './BaseUploadButton';
import { FEWEST_PHOTOS } from './pickingLimits';

/**
 * `PhotoPicker` sizes its scrim and list footer by this as well, so they move along with the
 * button.
 */
export const BUTTON_CLEARANCE = 16;

interface Props {
  selectedPhotoCount: number;
  onContinue: () => void;
}

/** Tells how many photos are still missing, and then leads on. */
export function PhotoPickerButton({ selectedPhotoCount, onContinue }: Props) {
  const { insets } = useDimensions();
  // Changes only the look. `onContinue` is called either way, and the caller handles a count that
  // is too low.
  const isEnough = selectedPhotoCount >= FEWEST_PHOTOS;
  // The ring's 50 stands for one photo out of two. It is a fixed number and doesn't follow
  // `FEWEST_PHOTOS`.
  return (
    <BaseUploadButton
      layout={LinearTransition.duration(200)}
      onPress={onContinue}
      style={[
        styles.button,
        { bottom: insets.bottom + BUTTON_CLEARANCE, backgroundColor: isEnough ? colors.WHITE : '#1F1E1E' },
      ]}
    >
      {!isEnough && (
        <AnimatedCircularProgress
          radius={12}
          borderWidth={4}
          color={colors.WHITE}
          percentage={selectedPhotoCount === 0 ? 1 : 50}
        />
      )}
      <BrivetText variant="title3" weight={700} color={isEnough ? 'BLACK' : 'WHITE30'}>
        {t(isEnough ? 'continue' : 'pick_at_least_two')}
      </BrivetText>
    </BaseUploadButton>
  );
}

const styles = StyleSheet.create({ button: { position: 'absolute', alignSelf: 'center' } });

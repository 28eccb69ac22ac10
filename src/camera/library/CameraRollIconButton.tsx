/*
 * Draws the library button as two cards, an outlined one at the back and the icon in front. A mask
 * cuts the back card away where the front one lies, so its outline doesn't show through.
 */
import { StyleSheet, View } from 'react-native';
import Svg, { G, Mask, Rect } from 'react-native-svg';
import { t } from '../../i18n/t';
import { IconButton } from '../../ui/buttons/IconButton';
import { BrivetVectorDrawable } from '../../ui/icons/VectorDrawable';
import { BACK_OFFSET_X, BACK_OFFSET_Y, BACK_ROTATION_DEG } from './cameraRollStack';

/**
 * Applied from right to left: the card turns first and is then shifted. The point 29 is its own
 * centre, 11.5 plus half of 35.
 */
const BACK = `translate(${BACK_OFFSET_X + 4} ${BACK_OFFSET_Y + 2}) rotate(${BACK_ROTATION_DEG} 29 29)`;

/** Opens the photo library, while there is nothing of it to show. */
export const CameraRollIconButton = ({ onCameraRollPress }: { onCameraRollPress(): void }) => (
  <IconButton accessibilityLabel={t('pick_your_photos')} onPress={onCameraRollPress} style={styles.button}>
    <View pointerEvents="none" style={styles.drawing}>
      <Svg width={64} height={64}>
        <Mask id="behind-camera-roll">
          <Rect width={64} height={64} fill="white" />
          <Rect x={9} y={9} width={46} height={46} rx={16} fill="black" />
        </Mask>
        <G mask="url(#behind-camera-roll)">
          <Rect
            x={11.5}
            y={11.5}
            width={35}
            height={35}
            rx={8.5}
            fill="none"
            stroke="white"
            strokeWidth={3}
            transform={BACK}
          />
        </G>
      </Svg>
      <BrivetVectorDrawable resourceName="ic_camera_roll" style={styles.glyph} />
    </View>
  </IconButton>
);

/**
 * The drawing reaches 10 points past the button on each side, and the glyph's own 10 brings it
 * back over the button. The mask's black square runs from 9 to 55 and the glyph from 10 to 54,
 * which leaves a gap of 1 point.
 */
const styles = StyleSheet.create({
  button: { width: 44, height: 44 },
  drawing: { position: 'absolute', top: -10, left: -10, width: 64, height: 64 },
  glyph: { position: 'absolute', top: 10, left: 10, width: 44, height: 44 },
});

/*
 * Draws the small tilted picture of a moment above the text that answers it, and reports a press
 * together with the picture's measured place and its tilt. The negative bottom margin pulls the
 * text up over the picture, by half the sum of 32 and a line's height.
 */
import { useRef } from 'react';
import { Pressable, StyleSheet, type View } from 'react-native';
import { t } from '../../i18n/t';
import type { GroupMessage } from '../../messaging/groups/group';
import type { GroupMessageMoment } from '../../messaging/groups/messageBody';
import { getSafeLineHeight } from '../../ui/text/textMetrics';
import { MomentThumbnail } from './MomentThumbnail';
import type { PressedMoment } from './pressedMoment';
import { withLayout } from './withLayout';

const SIZE = 60;
const TILT = 8;

interface Props {
  message: GroupMessage;
  moment: GroupMessageMoment;
  /** Of who sent the moment. */
  name: string;
  isSelf: boolean;
  hidden: boolean;
  onPress: (moment: PressedMoment) => void;
}

/** The moment that a text answers: small, askew, and half behind the text. */
export function AnsweredMomentThumbnail({ message, moment, name, isSelf, hidden, onPress }: Props) {
  const place = useRef<View>(null);
  // Leans 8 degrees clockwise for one's own texts and as far the other way for those of others.
  const degrees = isSelf ? TILT : -TILT;
  // Goes along with a press because the rotation is inside the measured `Pressable`, whose own
  // layout is that of the upright square.
  const tilt = { degrees, size: SIZE };
  return (
    <Pressable
      ref={place}
      accessibilityRole="button"
      accessibilityLabel={t('group_sent_a_brivet', { name })}
      onPress={() => withLayout(place, (layout) => onPress({ message, moment, layout, place, tilt }))}
      style={[styles.place, { marginBottom: -(32 + getSafeLineHeight(18)) / 2 }, !isSelf && styles.received]}
    >
      <MomentThumbnail
        moment={moment}
        size={SIZE}
        hidden={hidden}
        style={{ transform: [{ rotate: `${degrees}deg` }] }}
      />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  place: { width: SIZE, height: SIZE },
  received: { marginLeft: -6 },
});

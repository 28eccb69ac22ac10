import { StyleSheet, View } from 'react-native';
import Svg, { Circle } from 'react-native-svg';
import { t } from '../../i18n/t';
import { colors } from '../../ui/colors';
import { BrivetText } from '../../ui/text/BrivetText';

const RADIUS = 6.75;
const CIRCUMFERENCE = 2 * Math.PI * RADIUS;
/** So much of the ring is left at least while there is a place. */
const SMALLEST_SHARE = 0.02;

interface Props {
  /** Places that are taken. */
  currentSpots: number;
  totalSpots: number;
}

/** How many places a celebrity has left, with a ring that empties. */
export function SpotsCounter({ currentSpots, totalSpots }: Props) {
  if (totalSpots === 0 || currentSpots > totalSpots) return null;
  const left = totalSpots - currentSpots;
  const share = left === 0 ? 0 : Math.max(left / totalSpots, SMALLEST_SHARE);
  const ring = { cx: 8, cy: 8, r: RADIUS, fill: 'none', stroke: colors.YELLOW, strokeWidth: 2.5 };
  return (
    <View style={styles.row}>
      <Svg width={16} height={16} viewBox="0 0 16 16">
        <Circle {...ring} strokeOpacity={0.2} />
        {share > 0 && (
          <Circle
            {...ring}
            strokeLinecap="round"
            strokeDasharray={CIRCUMFERENCE}
            strokeDashoffset={-(1 - share) * CIRCUMFERENCE}
            transform="rotate(-90 8 8)"
          />
        )}
      </Svg>
      <BrivetText fontSize={16} weight={600} color="YELLOW">
        {left === 0 ? t('no_spots_left') : t('x_spots_left', { count: left })}
      </BrivetText>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 8, marginTop: 16 },
});

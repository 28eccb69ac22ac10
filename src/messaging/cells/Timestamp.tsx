import { DateTime } from 'luxon';
import { StyleSheet } from 'react-native';
import { dayAndTimeString } from '../../i18n/dateLabels';
import { BrivetText } from '../../ui/text/BrivetText';
import { useNow } from '../../ui/useNow';

/** Parts the messages of a chat after a silence. */
export function Timestamp({ timestamp }: { timestamp: number }) {
  const now = useNow();
  const then = DateTime.fromMillis(timestamp);
  return (
    <BrivetText
      variant="caption2"
      weight={700}
      color="WHITE40"
      lineHeight={13}
      textAlign="center"
      style={styles.label}
    >
      {dayAndTimeString({ now, then })}
    </BrivetText>
  );
}

const styles = StyleSheet.create({ label: { marginTop: 4, marginBottom: 12 } });

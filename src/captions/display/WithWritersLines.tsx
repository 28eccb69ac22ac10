import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';

interface Props {
  /** How wide the caption can be for its writer, in the reader's letters. */
  writersWidth: number;
  children: ReactNode;
}

/**
 * Breaks a caption where its writer saw it break. A photo with less room would need more lines than there may be, so
 * there it is laid out as wide as for the writer, and then scaled down.
 */
export function WithWritersLines({ writersWidth, children }: Props) {
  const [room, setRoom] = useState(Number.POSITIVE_INFINITY);
  const [width, setWidth] = useState(0);
  const isNarrow = room < writersWidth;
  return (
    <View style={styles.room} onLayout={({ nativeEvent }) => setRoom(nativeEvent.layout.width)}>
      <View style={[styles.lines, isNarrow ? { width: writersWidth } : styles.fitting]}>
        <View
          style={[styles.caption, isNarrow && width > room && { transform: [{ scale: room / width }] }]}
          onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
        >
          {children}
        </View>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  room: { alignSelf: 'stretch', alignItems: 'center', pointerEvents: 'box-none' },
  fitting: { maxWidth: '100%' },
  lines: { alignItems: 'center', pointerEvents: 'box-none' },
  caption: { maxWidth: '100%', transformOrigin: 'bottom' },
});

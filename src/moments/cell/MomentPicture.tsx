import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { pauseAfter } from '../../core/keepTrying';
import { FadeInFastImage } from '../../ui/FadeInFastImage';
import { BrivetVectorDrawable } from '../../ui/icons/VectorDrawable';

interface Props {
  uri: string;
  /** What the cell of a recycled list shows now. */
  recyclingKey?: string;
  /** The picture shows, or won't for now. */
  onSettled?: () => void;
}

/** A moment's picture, filling its frame. One that doesn't load leaves a sign there, and is tried again. */
export function MomentPicture({ uri, recyclingKey, onSettled }: Props) {
  const [attempt, setAttempt] = useState(0);
  const [failed, setFailed] = useState({ uri, times: 0 });
  const failures = failed.uri === uri ? failed.times : 0;

  useEffect(() => {
    if (failures === 0) return;
    const timer = setTimeout(() => setAttempt((last) => last + 1), pauseAfter(failures));
    return () => clearTimeout(timer);
  }, [failures]);

  return (
    <>
      {failures > 0 && (
        <View style={styles.missing}>
          <BrivetVectorDrawable resourceName="ic_camera_roll" style={styles.sign} />
        </View>
      )}
      <FadeInFastImage
        key={attempt}
        source={{ uri }}
        recyclingKey={recyclingKey}
        style={StyleSheet.absoluteFill}
        onLoad={() => {
          if (failures > 0) setFailed({ uri, times: 0 });
          onSettled?.();
        }}
        onError={() => {
          setFailed({ uri, times: failures + 1 });
          onSettled?.();
        }}
      />
    </>
  );
}

const styles = StyleSheet.create({
  missing: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  sign: { width: '20%', aspectRatio: 1, opacity: 0.15 },
});

import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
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
  const [missingUri, setMissingUri] = useState<string>();
  return (
    <>
      {missingUri === uri && (
        <View style={styles.missing}>
          <BrivetVectorDrawable resourceName="ic_camera_roll" style={styles.sign} />
        </View>
      )}
      <FadeInFastImage
        source={{ uri }}
        recyclingKey={recyclingKey}
        style={StyleSheet.absoluteFill}
        onLoad={() => {
          setMissingUri(undefined);
          onSettled?.();
        }}
        onError={() => {
          setMissingUri(uri);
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

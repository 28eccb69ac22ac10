import { useStore } from 'jotai';
import { type RefObject, useState } from 'react';
import { StyleSheet } from 'react-native';
import Animated, { useAnimatedStyle } from 'react-native-reanimated';
import { logger } from '../core/logger';
import { t } from '../i18n/t';
import { showToast } from '../native/toast';
import { HomeCaptureStage } from '../navigation/captureStage';
import { BrivetText } from '../ui/text/BrivetText';
import { CaptureGate } from './CaptureGate';
import { areControlsOpen } from './capture/capture';
import { captureAtom, useCaptureSelector } from './capture/captureAtom';
import type { ImageCropHandle } from './HomeImageCrop';
import { cropWhenPicked } from './library/cropWhenPicked';
import { DownloadButton } from './library/DownloadButton';
import { saveCapture } from './library/saveCapture';
import type { PageMotion } from './usePageMotion';

interface Props {
  motion: PageMotion;
  cropRef: RefObject<ImageCropHandle | null>;
}

const CHECK_MARK_DURATION = 3000;

/** Above a photo that is about to be sent: what happens next, and a way to keep it on the phone. */
export function HomeHeader({ motion, cropRef }: Props) {
  const store = useStore();
  const isShown = useCaptureSelector(({ stage }) => stage === HomeCaptureStage.POSTCAPTURE);
  const [downloadCompleted, setDownloadCompleted] = useState(false);

  async function download() {
    const { mediaToUpload } = store.get(captureAtom);
    if (!mediaToUpload) return;
    setDownloadCompleted(true);
    try {
      const saved = saveCapture(cropWhenPicked(mediaToUpload, cropRef.current));
      setTimeout(() => setDownloadCompleted(false), CHECK_MARK_DURATION);
      await saved;
    } catch (cause) {
      setDownloadCompleted(false);
      showToast(t('something_went_wrong'));
      logger.error(new Error('Failed to download captured image to DCIM folder', { cause }));
    }
  }

  const fade = useAnimatedStyle(() => ({ opacity: motion.headerOpacity.value * motion.uiOpacity.value }));
  return (
    <Animated.View pointerEvents="box-none" aria-hidden={!isShown} style={[styles.header, fade]}>
      <BrivetText variant="title2" weight={700} color="WHITE90" style={styles.title}>
        {t('send_to')}
      </BrivetText>
      <CaptureGate isOpen={areControlsOpen} style={styles.button}>
        <DownloadButton downloadCompleted={downloadCompleted} disabled={!isShown} onPress={download} />
      </CaptureGate>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  header: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  title: { letterSpacing: -0.03 },
  button: { position: 'absolute', right: 25 },
});

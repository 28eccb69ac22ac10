import { useStore } from 'jotai';
import { type ReactNode, type RefObject, useRef, useState } from 'react';
import { StyleSheet, type Text } from 'react-native';
import Animated, { useAnimatedStyle } from 'react-native-reanimated';
import { logger } from '../core/logger';
import { t } from '../i18n/t';
import type { MediaToUpload } from '../media/mediaToUpload';
import { showToast } from '../native/toast';
import { HomeCaptureStage } from '../navigation/captureStage';
import { ScreenReaderLead } from '../ui/ScreenReaderLead';
import { BrivetText } from '../ui/text/BrivetText';
import { CaptureGate } from './CaptureGate';
import { areControlsOpen, type Capture } from './capture/capture';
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
const isShown = ({ stage }: Capture) => stage === HomeCaptureStage.POSTCAPTURE;
const canDownload = (capture: Capture) => isShown(capture) && areControlsOpen(capture);

/** Above a photo that is about to be sent: what happens next, and a way to keep it on the phone. */
export function HomeHeader({ motion, cropRef }: Props) {
  const store = useStore();
  const [saved, setSaved] = useState<{ media: MediaToUpload }>();
  const isSaved = useCaptureSelector(({ mediaToUpload }) => mediaToUpload === saved?.media);

  async function download() {
    const { mediaToUpload } = store.get(captureAtom);
    if (!mediaToUpload) return;
    const mark = { media: mediaToUpload };
    setSaved(mark);
    const clear = () => setSaved((present) => (present === mark ? undefined : present));
    try {
      const save = saveCapture(cropWhenPicked(mediaToUpload, cropRef.current));
      setTimeout(clear, CHECK_MARK_DURATION);
      await save;
    } catch (cause) {
      clear();
      showToast(t('something_went_wrong'));
      logger.error(new Error('Failed to download captured image to DCIM folder', { cause }));
    }
  }

  return (
    <Fade motion={motion}>
      <Title />
      <CaptureGate isOpen={canDownload} style={styles.button}>
        <DownloadButton downloadCompleted={isSaved} onPress={download} />
      </CaptureGate>
    </Fade>
  );
}

/** Readers and keys go on from here: on the shutter they would stand on the button that sends. */
function Title() {
  const title = useRef<Text>(null);
  const isLeading = useCaptureSelector(isShown);
  return (
    <BrivetText
      // Another one once the photo has gone: only so does the focus leave it, and find back to the shutter.
      key={String(isLeading)}
      ref={title}
      variant="title2"
      weight={700}
      color="WHITE90"
      style={styles.title}
    >
      {t('send_to')}
      {isLeading && <ScreenReaderLead to={title} />}
    </BrivetText>
  );
}

/** Nobody hears of it before its time. */
function Fade({ motion, children }: { motion: PageMotion; children: ReactNode }) {
  const isHidden = !useCaptureSelector(isShown);
  const fade = useAnimatedStyle(() => ({ opacity: motion.headerOpacity.value * motion.uiOpacity.value }));
  return (
    <Animated.View pointerEvents="box-none" aria-hidden={isHidden} style={[styles.header, fade]}>
      {children}
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  header: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  title: { letterSpacing: -0.03 },
  button: { position: 'absolute', right: 25 },
});

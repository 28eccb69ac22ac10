/*
 * Draws a report on the camera over the viewfinder and copies it on request. A timer reads the
 * output sizes, the session and the exposure into state twice a second, and each render builds the
 * report anew from them, the props and the list of devices. The lines on the screen and the copied
 * JSON come from that same report.
 */
import { setStringAsync } from 'expo-clipboard';
import { useEffect, useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { useCameraDevices } from '../../native/camera';
import type {
  CameraDevice,
  CameraPosition,
  CameraSession,
  PhotoOutput,
  VideoOutput,
} from '../../native/cameraTypes';
import { showToast } from '../../native/toast';
import { BrivetText } from '../../ui/text/BrivetText';
import { getLineHeight } from '../../ui/text/textMetrics';
import type { HomeCameraType } from '../viewfinder/cameraType';
import { type CameraFacts, createCameraReport } from './cameraReport';
import { getCameraReportLines } from './cameraReportLines';
import { readAe } from './exposure';

interface Props {
  device: CameraDevice;
  photoOutput: PhotoOutput;
  videoOutput: VideoOutput;
  getSession(): CameraSession | undefined;
  cameraType: HomeCameraType;
  cameraPosition: CameraPosition;
}

const LOOK_AGAIN_AFTER = 500;

type Readings = Pick<CameraFacts, 'photoSize' | 'videoSize' | 'session'>;

/** Tells over the viewfinder what the phone's camera is and does. A tap shows more, a long press copies all of it. */
export function CameraDeviceDebugOverlay({ photoOutput, videoOutput, getSession, ...camera }: Props) {
  const devices = useCameraDevices();
  const [expanded, setExpanded] = useState(false);
  // Empty until the first tick, so for the first half second the sizes read 'unknown' and the
  // session 'not selected yet'.
  const [readings, setReadings] = useState<Readings>({});
  const [exposure, setExposure] = useState<CameraFacts['exposure']>(null);
  useEffect(() => {
    // Clearing the timer can't call back a reading already under way. This flag keeps its late
    // answer out of the state.
    let isShown = true;
    const timer = setInterval(() => {
      setReadings({
        photoSize: photoOutput.currentResolution,
        videoSize: videoOutput.currentResolution,
        session: getSession(),
      });
      // The exposure arrives later than the readings set above, in a render of its own.
      void readAe().then((reading) => isShown && setExposure(reading));
    }, LOOK_AGAIN_AFTER);
    return () => {
      isShown = false;
      clearInterval(timer);
    };
  }, [photoOutput, videoOutput, getSession]);

  // The rest object camera brings the device, cameraType and cameraPosition.
  const report = createCameraReport({ ...camera, ...readings, devices, exposure });
  async function copy() {
    // Copies the whole report as of the last render, even while the panel is collapsed.
    await setStringAsync(JSON.stringify(report, null, 2));
    showToast('camera debug JSON copied');
  }
  // With box-none the outer view takes no touches itself, so those beside the panel reach what
  // lies beneath.
  return (
    <View pointerEvents="box-none" style={styles.place}>
      <Pressable onPress={() => setExpanded(!expanded)} onLongPress={copy} style={styles.panel}>
        {getCameraReportLines(report, expanded).map((line, index) => (
          <BrivetText
            // biome-ignore lint/suspicious/noArrayIndexKey: a line is known by its place alone
            key={index}
            variant="caption2"
            weight={400}
            fontSize={10}
            lineHeight={getLineHeight(10)}
            style={styles.line}
          >
            {line}
          </BrivetText>
        ))}
      </Pressable>
    </View>
  );
}

const styles = StyleSheet.create({
  place: { ...StyleSheet.absoluteFill, padding: 8, alignItems: 'flex-start' },
  panel: { padding: 6, borderRadius: 6, backgroundColor: 'rgba(0, 0, 0, 0.65)' },
  line: { fontFamily: 'monospace' },
});

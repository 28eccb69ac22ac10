/*
 * Turns a camera report into short texts in a fixed order, from the build down to the devices. It
 * reads nothing but the report and the expanded flag. A device that failed, a session not yet
 * selected and a missing exposure each shrink to a single line, so the number of lines varies.
 */
import type { CameraReport } from './cameraReport';

/** The report as it stands over the viewfinder, one text for each line. */
export function getCameraReportLines(report: CameraReport, expanded: boolean): string[] {
  const { candidates, devices, position, outputs } = report;
  // The word 'none' after constraints is fixed text that goes with the report's empty list, and
  // would have to change along with it. When expanded, the video sizes are written out, while
  // photo and preview show just their totals.
  return [
    `${report.engine} ${report.build}`,
    `mode=${report.mode} position=${position} constraints=none`,
    ...getPickedLines(report.picked),
    `outputs photo=${outputs.photo} video=${outputs.video}`,
    ...getSessionLines(report.session),
    ...getExposureLines(report.ae),
    `candidates video=${candidates.video.total} photo=${candidates.photo.total} preview=${candidates.preview.total}`,
    `devices at ${position}: ${devices.length} (tap to ${expanded ? 'collapse' : 'expand'}, hold to copy)`,
    ...(expanded
      ? [
          `video sizes (${candidates.video.sizes.length} unique):`,
          ...candidates.video.sizes,
          ...devices.map(getDeviceLine),
        ]
      : []),
  ];
}

type Device = CameraReport['devices'][number];

function getPickedLines(device: Device) {
  // The test for the key also narrows the type: past this line TypeScript knows that the full set
  // of fields is there.
  if ('error' in device) return [`picked id=${device.id} error=${device.error}`];
  // An array inside a template is joined by bare commas, so two lenses read like
  // '2:wide-angle,3:telephoto' and an empty list leaves nothing after the equals sign. The frame
  // rate ranges are joined by spaces instead.
  return [
    `picked id=${device.id} type=${device.type} virtual=${device.isVirtual}`,
    `name=${device.name} model=${device.modelID}`,
    `lenses=${device.physicalDevices}`,
    `zoom min/max=${device.zoom} lensSwitch=${device.lensSwitch}`,
    `focal=${device.focalLength} f/${device.aperture} flash=${device.hasFlash} torch=${device.hasTorch} llb=${device.supportsLowLightBoost}`,
    `fpsRanges=${device.fpsRanges.join(' ')} biasRange=${device.exposureBiasRange}`,
    `photoHdr=${device.photoHdr} videoDR=${device.videoDynamicRanges}`,
  ];
}

function getDeviceLine(device: Device) {
  // A star and a space are equally wide in a monospaced font, so '* 0' and '  1' line up.
  const start = `${device.picked ? '*' : ' '} ${device.id}`;
  if ('error' in device) return `${start} error=${device.error}`;
  return `${start} ${device.type} virtual=${device.isVirtual} [${device.physicalDevices}] zoom=${device.zoom} focal=${device.focalLength} f/${device.aperture}`;
}

function getSessionLines(session: CameraReport['session']) {
  // A session is either the fixed text for none or an object, so the type of the value tells
  // which.
  if (typeof session === 'string') return [`session: ${session}`];
  return [
    `session fps=${session.fps} af=${session.autoFocus} binned=${session.isBinned}`,
    `stab video=${session.videoStabilization} preview=${session.previewStabilization}`,
    `videoDR=${session.videoDynamicRange} photoHdr=${session.photoHdr} pixel=${session.pixelFormat}`,
  ];
}

function getExposureLines(ae: CameraReport['ae']) {
  // Covers both a reading that hasn't come yet and a phone that gives none.
  if (!ae) return ['AE: no capture result yet'];
  const { request } = ae;
  // The scene is shown as a bare number, since describeExposure has no names for it.
  return [
    `AE exp=${ae.exposureMs}ms frame=${ae.frameMs}ms iso=${ae.iso} boost=${ae.postRawBoost}`,
    `AE state=${ae.state} lock=${ae.locked} mode=${ae.mode} fpsRange=${ae.fpsRange} comp=${ae.compensation}`,
    `AE crop=${ae.crop} frames=${ae.frames}`,
    `REQ intent=${request.intent} nr=${request.noiseReduction} edge=${request.edge} ab=${request.antibanding}`,
    `REQ ctrl=${request.control} scene=${request.scene} vstab=${request.videoStabilization} tonemap=${request.tonemap}`,
  ];
}

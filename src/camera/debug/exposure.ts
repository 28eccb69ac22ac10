/*
 * Asks the native side for the camera's exposure, checks the answer and puts it into units and
 * words. A reading is taken whole or not at all, so describeExposure can count on its numbers
 * being there. The platform's codes are places in the lists of names, which makes the order of
 * those lists part of the meaning.
 */
import { z } from 'zod';
import { getAeTelemetry } from '../../native/cameraConfig';

/** What the phone's camera measured for its last picture, in the platform's own numbers. */
const ExposureReading = z.object({
  exposureTimeNs: z.number(),
  frameDurationNs: z.number(),
  sensitivity: z.number(),
  postRawBoost: z.number(),
  aeState: z.number(),
  aeMode: z.number(),
  aeLock: z.boolean(),
  aeCompensation: z.number(),
  fpsMin: z.number(),
  fpsMax: z.number(),
  cropRegion: z.unknown(),
  /** How many pictures were measured. */
  frames: z.number().refine((count) => count !== 0),
  captureIntent: z.number(),
  noiseReduction: z.number(),
  edgeMode: z.number(),
  antibanding: z.number(),
  controlMode: z.number(),
  sceneMode: z.number(),
  videoStabilization: z.number(),
  tonemapMode: z.number(),
});
/**
 * Shares its name with the schema, which TypeScript allows because types and values are kept
 * apart. Only the type is exported.
 */
export type ExposureReading = z.infer<typeof ExposureReading>;

/** Null on phones that tell nothing. Never fails. */
export async function readAe(): Promise<ExposureReading | null> {
  // A failed call becomes null, null fails the schema, and the missing data becomes null again. A
  // reading with 0 frames takes the same way out.
  const reading = await getAeTelemetry().catch(() => null);
  return ExposureReading.safeParse(reading).data ?? null;
}

/** The names of the platform's codes, from 0 on. */
const NAMES = {
  aeState: ['inactive', 'searching', 'converged', 'locked', 'flash-required', 'precapture'],
  aeMode: ['off', 'on', 'on-auto-flash', 'on-always-flash', 'on-auto-flash-redeye', 'on-external-flash'],
  captureIntent: [
    'custom',
    'preview',
    'still-capture',
    'video-record',
    'video-snapshot',
    'zero-shutter-lag',
    'manual',
    'motion-tracking',
  ],
  noiseReduction: ['off', 'fast', 'hq', 'minimal', 'zsl'],
  edgeMode: ['off', 'fast', 'hq', 'zsl'],
  antibanding: ['off', '50hz', '60hz', 'auto'],
  controlMode: ['off', 'auto', 'scene', 'off-keep-state'],
  videoStabilization: ['off', 'on', 'preview'],
  tonemapMode: ['curve', 'fast', 'hq', 'gamma', 'preset'],
} as const;

/**
 * Dividing by 10,000 before rounding and by 100 after it keeps two decimals: 16,666,667 becomes
 * 1,667 and then 16.67.
 */
const toMilliseconds = (nanoseconds: number) => Math.round(nanoseconds / 10_000) / 100;

export function describeExposure(reading: ExposureReading) {
  // State 2 gives 'converged'. A code past the end of its list, such as 9, gives 'unknown(9)', and
  // a negative one gives 'n/a'.
  const name = (key: keyof typeof NAMES) => {
    const code = reading[key];
    return code < 0 ? 'n/a' : (NAMES[key][code] ?? `unknown(${code})`);
  };
  return {
    exposureMs: toMilliseconds(reading.exposureTimeNs),
    frameMs: toMilliseconds(reading.frameDurationNs),
    iso: reading.sensitivity,
    postRawBoost: reading.postRawBoost,
    state: name('aeState'),
    mode: name('aeMode'),
    locked: reading.aeLock,
    compensation: reading.aeCompensation,
    fpsRange: `${reading.fpsMin}-${reading.fpsMax}`,
    crop: reading.cropRegion,
    frames: reading.frames,
    request: {
      intent: name('captureIntent'),
      noiseReduction: name('noiseReduction'),
      edge: name('edgeMode'),
      antibanding: name('antibanding'),
      control: name('controlMode'),
      scene: reading.sceneMode,
      videoStabilization: name('videoStabilization'),
      tonemap: name('tonemapMode'),
    },
  };
}

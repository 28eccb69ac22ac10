/*
 * Turns picked moments into a video file in two steps: it downloads their thumbnails, then encodes
 * those that arrived, each with its date as text. Between the steps it drops moments without a
 * picture and gives up if too few remain. Each step runs inside a trace, and its failure names the
 * step.
 */
import { logger } from '../../core/logger';
import { endTrace, startTrace } from '../../core/traces';
import { getCdnDownloadUrl } from '../../media/cdn';
import { downloadFrames, encodeFrames } from '../../native/rewindModule';
import { formatRewindDate } from './formatRewindDate';
import { MIN_MOMENTS_COUNT, type RewindMoment } from './pickRewindMoments';

/** A film that lacks more of its pictures would be another one. */
const MIN_FRAME_SUCCESS_RATIO = 0.7;

export interface RewindVideo {
  /** Without a scheme. */
  videoPath: string;
  /** Those that made it into the film. */
  moments: RewindMoment[];
}

export async function makeRewindVideo(moments: readonly RewindMoment[]): Promise<RewindVideo> {
  // The download reports back by URL alone, so each moment stays paired with its own.
  const frames = moments.map((moment) => ({ moment, url: getCdnDownloadUrl(moment.thumbnailUrl) }));
  const { ready, failed } = await runStep('rewind_prefetch', 'prefetch', () =>
    downloadFrames(frames.map(({ url }) => url)),
  );
  if (failed.length > 0) {
    const describe = ({ url, reason }: { url: string; reason: string }) => {
      const moment = frames.find((frame) => frame.url === url)?.moment;
      return `${moment?.canonical_uid ?? 'unknown'} (sender ${moment?.senderUid ?? 'unknown'}): ${reason}`;
    };
    logger.warn(
      `Rewind dropped ${failed.length}/${frames.length} unfetchable thumbnails: ${failed.map(describe).join(', ')}`,
    );
  }
  // Filtering `frames` keeps the order of the moments, in whatever order the downloads finished.
  const isReady = new Set(ready);
  const kept = frames.filter(({ url }) => isReady.has(url));
  // Both limits count: 10 of 12 pass, but 13 of 20 are only 0.65 and fail. An empty list fails the
  // first test, before 0 / 0 matters.
  if (kept.length < MIN_MOMENTS_COUNT || kept.length / frames.length < MIN_FRAME_SUCCESS_RATIO) {
    throw new Error(`only ${kept.length}/${frames.length} thumbnails downloaded`);
  }
  // The two lists belong together by index, so both must come from `kept`.
  const videoPath = await runStep('rewind_export', 'export', () =>
    encodeFrames(
      kept.map(({ url }) => url),
      kept.map(({ moment }) => formatRewindDate(moment.date)),
    ),
  );
  return { videoPath, moments: kept.map(({ moment }) => moment) };
}

async function runStep<Result>(trace: string, name: string, step: () => Promise<Result>): Promise<Result> {
  startTrace(trace);
  try {
    // Without `await` a rejection would slip past the `catch`, and the trace would end before the
    // step does.
    return await step();
  } catch (cause) {
    throw new Error(`${name} failed: ${cause instanceof Error ? cause.message : cause}`, { cause });
  } finally {
    endTrace(trace);
  }
}

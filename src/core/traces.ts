/*
 * Measures how long named stretches of the app take and reports them to both the performance
 * service and analytics. startTrace puts an entry into a shared map, and endTrace looks it up,
 * marks it as measured and sends the duration. Failures of either service are logged and never
 * reach the caller. The flag variants do the same under a name built from a remote number.
 */
import { logEvent } from '../native/googleAnalytics';
import { newTrace, type PerformanceTrace } from '../native/performance';
import { logger } from './logger';
import { getHelperPerfFlag } from './remoteConfig/service';

interface TraceRecord {
  trace: PerformanceTrace;
  startTime: number;
  hasBeenMeasured: boolean;
}

// Entries stay, so that each name is measured once per process, whichever place ends it first.
const traces = new Map<string, TraceRecord>();

const reportFailure = (name: string, error: unknown) => logger.warn(`Trace "${name}" failed: ${error}`);

export async function startTrace(name: string): Promise<void> {
  if (traces.has(name)) return;
  try {
    const trace = newTrace(name);
    const startTime = performance.now();
    // Stored before the first await, so that an endTrace arriving while the start is pending finds
    // it and a second startTrace returns early.
    traces.set(name, { trace, startTime, hasBeenMeasured: false });
    await trace.start();
    await logEvent('trace_start', { name, start_time: startTime });
  } catch (error) {
    reportFailure(name, error);
  }
}

export async function endTrace(name: string): Promise<void> {
  const record = traces.get(name);
  if (!record || record.hasBeenMeasured) return;
  // Marked before anything is awaited, so that overlapping calls can't report twice. A failed stop
  // is not tried again.
  record.hasBeenMeasured = true;
  const { trace, startTime } = record;
  const endTime = performance.now();
  const duration = endTime - startTime;
  try {
    trace.putMetric('duration_ms', duration);
    trace.putMetric('start_time_ms', startTime);
    trace.putMetric('end_time_ms', endTime);
    await trace.stop();
    await logEvent('trace_end', { name, end_time: endTime, duration_ms: duration });
  } catch (error) {
    reportFailure(name, error);
  }
}

/** A remote number turns these on, and becomes part of the trace's name. */
const onFlag = (run: (name: string) => Promise<void>) => async (prefix: string, flag: number) => {
  // With the prefix "open_" and the value 3 the trace is "open_3"; with 0 nothing runs. Start and
  // end must get the same prefix and value to meet in the map.
  const value = getHelperPerfFlag(flag);
  if (value !== 0) await run(`${prefix}${value}`);
};
export const startTraceOnFlag = onFlag(startTrace);
export const endTraceOnFlag = onFlag(endTrace);

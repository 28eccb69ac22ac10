/*
 * Records the start and stop of performance traces instead of measuring anything.
 */
import { record } from './browser/sentRecord';

export interface PerformanceTrace {
  putMetric(name: string, value: number): void;
  start(): Promise<unknown>;
  stop(): Promise<unknown>;
}

export function newTrace(name: string): PerformanceTrace {
  const metrics: Record<string, number> = {};
  return {
    putMetric(metric, value) {
      // Metrics leave only with the stop record, so put them before `stop`; a repeated name keeps
      // its last value.
      metrics[metric] = value;
    },
    start: () => record('performance', 'start', [name]),
    stop: () => record('performance', 'stop', [name, metrics]),
  };
}

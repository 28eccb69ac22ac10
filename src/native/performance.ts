/*
 * Creates Firebase performance traces, which callers see only through the three operations
 * declared here.
 */
import { getPerformance, trace } from '@react-native-firebase/perf';

export interface PerformanceTrace {
  putMetric(name: string, value: number): void;
  start(): Promise<unknown>;
  stop(): Promise<unknown>;
}

export function newTrace(name: string): PerformanceTrace {
  return trace(getPerformance(), name);
}

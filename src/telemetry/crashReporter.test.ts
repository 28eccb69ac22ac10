/*
 * Checks where the crash reporter's options come from and which integrations it keeps. The first
 * test depends on its order: it begins with nothing stored, then saves a full configuration, then
 * one without an address.
 */
import { buildConfig } from '../core/buildConfig';
import { getSentryInitConfig, saveSentryDynamicConfig, sentryNavigationIntegration } from './crashReporter';

/**
 * Each setting differs from its built-in value, and the zeros and falses show that only missing
 * values fall back.
 */
const remote = {
  dsn: 'https://remote.example/1',
  sampleRate: 0.5,
  enableAutoPerformanceTracking: true,
  enableAutoSessionTracking: false,
  tracesSampleRate: 0,
  profilesSampleRate: 1,
  enableTombstone: false,
};

test('the crash reporter starts on what the last start stored, else on the built-in values', () => {
  const builtIn = {
    dsn: buildConfig.sentry.dsn,
    sampleRate: 0.05,
    enableAutoPerformanceTracing: false,
    enableAutoSessionTracking: true,
    tracesSampleRate: 0.001,
    profilesSampleRate: 0,
    enableNdk: true,
  };
  expect(getSentryInitConfig()).toMatchObject(builtIn);

  saveSentryDynamicConfig(remote);
  expect(getSentryInitConfig()).toMatchObject({
    dsn: remote.dsn,
    sampleRate: 0.5,
    enableAutoPerformanceTracing: true,
    enableAutoSessionTracking: false,
    tracesSampleRate: 0,
    profilesSampleRate: 1,
    enableNdk: false,
  });

  // Saving undefined has to erase the address stored just before.
  saveSentryDynamicConfig({ ...remote, dsn: undefined });
  expect(getSentryInitConfig().dsn).toBe(buildConfig.sentry.dsn);
});

test('follows the navigation and listens for no over-the-air updates', () => {
  // One default to drop and one to keep, so the test sees both the filter and the added
  // integration.
  const defaults = [{ name: 'ExpoUpdatesListener' }, { name: 'Breadcrumbs' }];
  expect(getSentryInitConfig().integrations(defaults)).toEqual([
    { name: 'Breadcrumbs' },
    sentryNavigationIntegration,
  ]);
});

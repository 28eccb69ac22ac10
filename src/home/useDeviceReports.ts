/*
 * Sends user properties in three effects, split by how often the values can change: once on mount,
 * with the navigation mode, and with the size of the app.
 */
import { useEffect } from 'react';
import { PixelRatio } from 'react-native';
import { buildConfig } from '../core/buildConfig';
import { getNavigationMode } from '../native/navigationMode';
import {
  setDeviceDimensions,
  setEnabledContacts,
  setFontScaleMetrics,
  setNavigationMode,
  setNavUserProperty,
  setOpenBeta,
  setPixelRatio,
} from '../telemetry/userProperties';
import { useDimensions } from '../ui/useDimensions';

/** Tells the analytics what kind of phone the app runs on. */
export function useDeviceReports() {
  const { appWidth, appHeight } = useDimensions();
  // Read on each render, so a changed mode is noticed with the next render and not before.
  const navigationMode = getNavigationMode();

  useEffect(() => {
    setEnabledContacts();
    setOpenBeta(buildConfig.appFlavor === 'openbeta');
    setNavUserProperty();
    setFontScaleMetrics(PixelRatio.getFontScale());
    setPixelRatio(PixelRatio.get());
  }, []);
  useEffect(() => setNavigationMode(navigationMode), [navigationMode]);
  useEffect(() => {
    // A width or height of 0 is not reported.
    if (appWidth && appHeight) setDeviceDimensions(appWidth, appHeight);
  }, [appWidth, appHeight]);
}

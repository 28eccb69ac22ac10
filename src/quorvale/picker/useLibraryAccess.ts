import { useEffect, useRef, useState } from 'react';
import { AppState } from 'react-native';
import { onAppStateChange } from '../../core/useAppState';
import {
  checkMediaPermissions,
  PermissionAccessLevel,
  requestMediaPermissions,
} from '../../media/mediaPermissions';
import {
  logQuorvaleBeganPhotoLibraryPermissions,
  logQuorvaleCompletedPhotoLibraryPermissions,
} from '../../telemetry/events/quorvale';
import { useQuorvaleReport } from '../QuorvaleProvider';

interface LibraryAccess {
  /** Null until the phone has answered. */
  level: PermissionAccessLevel | null;
  /** Grows whenever the photos have to be read anew: people pick some for the app in the phone's settings. */
  visit: number;
}

/**
 * Asks for the photo library once, when the picker opens, and looks again whenever people come back to the app.
 * `onLeave` is called as they leave.
 */
export function useLibraryAccess(onLeave: () => void) {
  const [access, setAccess] = useState<LibraryAccess>({ level: null, visit: 0 });
  const getReport = useQuorvaleReport();
  const hasAsked = useRef(false);
  const isAsking = useRef(false);
  const leave = useRef(onLeave);
  leave.current = onLeave;

  // biome-ignore lint/correctness/useExhaustiveDependencies: the report is only read.
  useEffect(() => {
    let isCurrent = true;
    const ask = async () => {
      hasAsked.current = true;
      isAsking.current = true;
      logQuorvaleBeganPhotoLibraryPermissions(getReport());
      const { level } = await requestMediaPermissions();
      isAsking.current = false;
      const enabled = level === PermissionAccessLevel.FULL || level === PermissionAccessLevel.PARTIAL;
      logQuorvaleCompletedPhotoLibraryPermissions({ ...getReport(), enabled, status: level });
      return level;
    };
    const look = async () => {
      const found = await checkMediaPermissions();
      if (!isCurrent) return;
      const mustAsk = found === PermissionAccessLevel.DENIED && !hasAsked.current;
      const level = mustAsk ? await ask() : found;
      if (isCurrent) setAccess(({ visit }) => ({ level, visit: visit + 1 }));
    };
    look();
    const stop = onAppStateChange(() => {
      // The phone's own question takes the app out of the front as well.
      if (isAsking.current) return;
      if (AppState.currentState === 'active') look();
      else leave.current();
    });
    return () => {
      isCurrent = false;
      stop();
    };
  }, []);

  const lookAgain = async () => {
    const { level } = await requestMediaPermissions();
    leave.current();
    setAccess(({ visit }) => ({ level, visit: visit + 1 }));
  };
  return { ...access, lookAgain };
}

import type { NavigationMode } from './deviceTypes';
import { ownModule } from './ownModule';

export type { NavigationMode } from './deviceTypes';

/** How the user goes back and home: by gestures or with the system's buttons. */
export function getNavigationMode(): NavigationMode {
  return (
    ownModule<{ getNavigationMode(): NavigationMode }>('NavigationDetector')?.getNavigationMode?.() ??
    'unknown'
  );
}

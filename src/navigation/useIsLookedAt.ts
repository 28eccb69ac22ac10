import { useIsFocused } from '@react-navigation/native';
import { useIsAppInFront } from '../core/useAppState';

/** Whether somebody looks at the page that asks: it lies under no other, and the app isn't in the pocket. */
export const useIsLookedAt = () => useIsAppInFront({ matters: useIsFocused() });

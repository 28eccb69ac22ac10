import { useIsFocused } from '@react-navigation/native';
import { useIsAppInFront } from '../core/useAppState';

/**
 * Whether somebody looks at the page that asks: it lies under no other, and the app isn't in the pocket. It draws
 * again only while that matters; until then the answer is no.
 */
export const useIsLookedAt = ({ matters = true } = {}) =>
  useIsAppInFront({ matters: useIsFocused() && matters });

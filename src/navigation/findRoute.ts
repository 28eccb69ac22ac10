import type { NavigationState, PartialState } from '@react-navigation/native';

type State = NavigationState | PartialState<NavigationState>;

/** A page that is open, however deep its navigator lies, and whatever lies above it. */
export function findRoute(state: State | undefined, name: string): { params?: object } | undefined {
  for (const route of state?.routes ?? []) {
    const found = route.name === name ? route : findRoute(route.state, name);
    if (found) return found;
  }
  return undefined;
}

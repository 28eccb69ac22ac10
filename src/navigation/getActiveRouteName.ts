import type { NavigationState, PartialState } from '@react-navigation/native';

type State = NavigationState | PartialState<NavigationState>;

/** The name of the screen that shows, however deep its navigator lies. */
export function getActiveRouteName(state: State | undefined): string | undefined {
  const route = state?.routes[state.index ?? 0];
  return route?.state ? getActiveRouteName(route.state) : route?.name;
}

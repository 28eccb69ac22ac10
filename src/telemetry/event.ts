import type { Route } from './delivery';

/**
 * Defines the function that reports one event: its name, the services that get it, and how its
 * parameters are made of the function's arguments. Absent ones are left out. `afterwards` runs
 * once the event is on its way.
 */
export function event<Args extends unknown[]>(
  name: string,
  route: Route,
  getParams: (...args: Args) => object = () => ({}),
  afterwards?: (...args: Args) => void,
) {
  return (...args: Args): void => {
    const params = withoutAbsent(getParams(...args));
    for (const send of route) send(name, params);
    afterwards?.(...args);
  };
}

const withoutAbsent = (params: object) =>
  Object.fromEntries(Object.entries(params).filter(([, value]) => value !== undefined && value !== null));

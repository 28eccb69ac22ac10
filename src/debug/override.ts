/*
 * Turns JSON or a link into remote config values to apply, and words the message shown afterwards.
 * The link reader checks that the link is meant for it, then hands its 'config' text to the JSON
 * reader and adds the two flags. Bad input comes back as an error object instead of a throw.
 */
import { buildConfig } from '../core/buildConfig';
import type { getRemoteConfigPinMode, override } from '../core/remoteConfig/service';

export type RemoteValues = Parameters<typeof override>[0];
export type OverrideOptions = NonNullable<Parameters<typeof override>[1]>;
export type PinMode = ReturnType<typeof getRemoteConfigPinMode>;

type Parsed<Value> = Value | { error: string };

/** Reads remote values that a tester typed or sent. */
export function parseOverride(json: string): Parsed<{ values: RemoteValues }> {
  try {
    const values = JSON.parse(json);
    // JSON.parse also accepts null, numbers and lists, and typeof gives 'object' for null and
    // lists, so both are ruled out by name.
    const isRecord = typeof values === 'object' && values !== null && !Array.isArray(values);
    return isRecord ? { values } : { error: 'JSON must be an object' };
  } catch (error) {
    return { error: `invalid JSON: ${(error as SyntaxError).message}` };
  }
}

/** Reads a link that overrides remote values; null for every other link. */
export function parseOverrideFromUrl(
  link: string,
): Parsed<{ values: RemoteValues; options: OverrideOptions }> | null {
  if (!URL.canParse(link)) return null;
  const { host, pathname, searchParams } = new URL(link);
  // '/Debug/RC-Override//' becomes '/debug/rc-override', so case and trailing slashes don't
  // matter.
  const path = pathname.toLowerCase().replace(/\/+$/, '');
  const isDebugPage = buildConfig.betaDomains.includes(host) && path === '/debug/rc-override';
  if (host !== 'rc-override' && !isDebugPage) return null;

  const config = searchParams.get('config');
  if (!config) return { error: "rc-override: missing 'config' param" };
  const parsed = parseOverride(config);
  if ('error' in parsed) return { error: `rc-override: ${parsed.error}` };
  // Only the exact text 'true' counts; '1', 'TRUE' or a missing option gives false.
  const isAsked = (option: string) => searchParams.get(option) === 'true';
  return { values: parsed.values, options: { reset: isAsked('reset'), persist: isAsked('persist') } };
}

export function describeAppliedOverride({ reset }: OverrideOptions, pinMode: PinMode) {
  // A reset that leaves a pin behind falls through to the pin's own message.
  if (reset && !pinMode) return 'Remote config reset via deep link';
  if (pinMode === 'defaults_only') {
    return 'Remote config overridden via deep link and pinned (defaults only)';
  }
  if (pinMode === 'defaults') return 'Remote config overridden via deep link and persisted';
  return 'Remote config overridden via deep link';
}

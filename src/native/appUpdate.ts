import { ownModule } from './ownModule';

export const canStartUpdate = ownModule('AppUpdateModule') !== null;

/** Has the store update the app: "immediate" blocks the app until it is done, "flexible" does not. */
export async function startUpdate(kind: 'immediate' | 'flexible'): Promise<void> {
  const module = ownModule<{ startUpdate(type: number): Promise<void> }>('AppUpdateModule');
  await module?.startUpdate?.(kind === 'immediate' ? 1 : 0);
}

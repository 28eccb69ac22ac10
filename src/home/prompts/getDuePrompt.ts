export interface PromptState {
  /** The account lacks what the prompt asks for, and nothing asks for it already. */
  isMissing: boolean;
  /** Seconds between two prompts. Without any it never shows. */
  interval: number | null | undefined;
  /** In milliseconds. */
  lastShown: number | null | undefined;
}

const order = ['email', 'username', 'birthday'] as const;
type PromptKind = (typeof order)[number];

/** What to ask somebody for who comes back to the app: at most one thing, and not too often. */
export const getDuePrompt = (prompts: Record<PromptKind, PromptState>, now: number): PromptKind | undefined =>
  order.find((kind) => {
    const { isMissing, interval, lastShown } = prompts[kind];
    return isMissing && interval && (!lastShown || now - lastShown >= interval * 1000);
  });

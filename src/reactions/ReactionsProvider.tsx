import { type ReactNode, type RefObject, useCallback, useMemo, useState } from 'react';
import { createContextWithSelector } from '../core/createContextWithSelector';

export interface PlayReactionsParams {
  /** Emoji, in order. */
  reactions: string[];
  from: 'top' | 'bottom';
  /** How long the reaction was held, 0 to 1. */
  intensity?: number;
  perEmojiCount?: number;
  spawnDurationMs?: number;
}

/** What a layer of flying emoji can be told. */
export interface ReactionEmitterHandle {
  /** False when the emitter is busy or not ready. */
  playReactions: (params: PlayReactionsParams) => boolean;
}

interface ReactionsContextValue {
  didOpenReactionFromNotification: boolean | undefined;
  setDidOpenReactionFromNotification: (did: boolean) => void;
  /** Somebody charges up a reaction: the whole screen shakes. */
  rumbleIsActive: boolean;
  setRumbleIsActive: (active: boolean) => void;
  /** Also after a burst was refused, until the emitter can be asked again. */
  animationPlaying: boolean;
  setAnimationPlaying: (playing: boolean) => void;
  playReactions: (play: {
    emitterRef: RefObject<ReactionEmitterHandle | null>;
    params: PlayReactionsParams;
  }) => boolean;
}

const { Provider, useContextSelector } = createContextWithSelector<ReactionsContextValue>({
  didOpenReactionFromNotification: undefined,
  setDidOpenReactionFromNotification: () => {},
  rumbleIsActive: false,
  setRumbleIsActive: () => {},
  animationPlaying: false,
  setAnimationPlaying: () => {},
  playReactions: () => false,
});

export function ReactionsProvider({ children }: { children: ReactNode }) {
  const [didOpenReactionFromNotification, setDidOpenReactionFromNotification] = useState<boolean>();
  const [rumbleIsActive, setRumbleIsActive] = useState(false);
  const [animationPlaying, setAnimationPlaying] = useState(false);

  const playReactions = useCallback<ReactionsContextValue['playReactions']>(({ emitterRef, params }) => {
    if (!emitterRef.current) return false;
    setAnimationPlaying(true);
    return emitterRef.current.playReactions(params);
  }, []);

  const value = useMemo(
    () => ({
      didOpenReactionFromNotification,
      setDidOpenReactionFromNotification,
      rumbleIsActive,
      setRumbleIsActive,
      animationPlaying,
      setAnimationPlaying,
      playReactions,
    }),
    [didOpenReactionFromNotification, rumbleIsActive, animationPlaying, playReactions],
  );
  return <Provider value={value}>{children}</Provider>;
}

/** `useReactions((reactions) => reactions.rumbleIsActive)` draws again only when that changes. */
export const useReactions = useContextSelector;

/*
 * Mounts the feed, the reaction emitter and the controls side by side and joins them through one
 * emitter ref. A reaction started in the feed or in the controls takes the same callback, which
 * adds the ref to its parameters.
 */
import { memo, useCallback, useRef } from 'react';
import { ReactionEmitter } from '../../reactions/burst/ReactionEmitter';
import {
  type PlayReactionsParams,
  type ReactionEmitterHandle,
  useReactions,
} from '../../reactions/ReactionsProvider';
import { Feed } from './Feed';
import { MomentControls } from './MomentControls';

/** The received moments, one on each page, with what people can do about the one in view. */
export const History = memo(function History() {
  const emitter = useRef<ReactionEmitterHandle>(null);
  const playOnEmitter = useReactions((reactions) => reactions.playReactions);
  const setAnimationPlaying = useReactions((reactions) => reactions.setAnimationPlaying);
  const playReactions = useCallback(
    (params: PlayReactionsParams) => playOnEmitter({ emitterRef: emitter, params }),
    [playOnEmitter],
  );
  // Answers both emitter callbacks, so the playing flag is already false once the emitter reports
  // ready, not only after a burst.
  const endAnimation = useCallback(() => setAnimationPlaying(false), [setAnimationPlaying]);
  return (
    <>
      <Feed playReactions={playReactions} />
      <ReactionEmitter ref={emitter} onReady={endAnimation} onAnimationFinished={endAnimation} />
      <MomentControls emitter={emitter} playReactions={playReactions} />
    </>
  );
});

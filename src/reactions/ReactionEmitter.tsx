// Stand-in: no emoji fly yet, and so none count as seen.
import type { Ref } from 'react';
import type { ReactionEmitterHandle } from './ReactionsProvider';

interface Props {
  ref: Ref<ReactionEmitterHandle>;
  onAnimationFinished: () => void;
}

export const ReactionEmitter = (_: Props) => null;

import { memo, type Ref, useEffect, useImperativeHandle, useRef, useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { runAfterInteractions } from '../../native/afterInteractions';
import type { ReactionEmitterHandle } from '../ReactionsProvider';
import { EmojiParticle, type EmojiParticleHandle } from './EmojiParticle';
import { POOL_SIZE, planBurst } from './planBurst';

interface Props {
  ref: Ref<ReactionEmitterHandle>;
  /** The first burst can be played. */
  onReady?: () => void;
  /** A burst is over: the next one can be played. */
  onAnimationFinished?: () => void;
  style?: StyleProp<ViewStyle>;
}

/** A layer over its whole parent on which emoji fly. Its views are made once and serve every burst. */
export const ReactionEmitter = memo(function ReactionEmitter({
  ref,
  onReady,
  onAnimationFinished,
  style,
}: Props) {
  const [isFilled, setFilled] = useState(false);
  const pool = useRef(new Map<number, EmojiParticleHandle>());
  const flying = useRef(0);
  const reportFinished = useRef(onAnimationFinished);
  reportFinished.current = onAnimationFinished;

  useEffect(() => runAfterInteractions(() => setFilled(true)), []);
  useEffect(() => {
    // Who asked in the meantime has got their burst already.
    if (isFilled && flying.current === 0) onReady?.();
  }, [isFilled, onReady]);
  useEffect(
    () => () => {
      // Nobody is to wait for a burst that went with its layer.
      if (flying.current > 0) reportFinished.current?.();
      flying.current = 0;
    },
    [],
  );

  const land = () => {
    if (flying.current === 0) return;
    flying.current--;
    if (flying.current === 0) reportFinished.current?.();
  };

  useImperativeHandle(ref, () => ({
    playReactions(params) {
      if (params.reactions.length === 0 || flying.current > 0 || pool.current.size < POOL_SIZE) return false;
      const burst = planBurst(params);
      flying.current = burst.length;
      for (const [index, { emoji, delay }] of burst.entries()) {
        const { from, intensity } = params;
        pool.current.get(index)?.play({ emoji, from, delay, intensity, onFinished: land });
      }
      return true;
    },
  }));

  return (
    <View aria-hidden pointerEvents="none" style={[styles.layer, style]}>
      {isFilled &&
        Array.from({ length: POOL_SIZE }, (_, index) => (
          <EmojiParticle
            // biome-ignore lint/suspicious/noArrayIndexKey: the place in the pool is all that a particle is.
            key={index}
            ref={(particle) => {
              if (particle) pool.current.set(index, particle);
              else pool.current.delete(index);
            }}
          />
        ))}
    </View>
  );
});

const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, overflow: 'hidden' },
});

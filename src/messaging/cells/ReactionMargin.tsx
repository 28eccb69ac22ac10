import { useEffect, useRef, useState } from 'react';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';

/** Room for a reaction above a message. What changes while the message is shown opens and closes smoothly. */
export function ReactionMargin({ height }: { height: number }) {
  // Few messages ever need it: the others are spared the moving part.
  const [initialHeight] = useState(height);
  const [isUsed, setUsed] = useState(height > 0);
  if (height > 0 && !isUsed) setUsed(true);
  return isUsed ? <MovingMargin initialHeight={initialHeight} height={height} /> : null;
}

function MovingMargin({ initialHeight, height }: { initialHeight: number; height: number }) {
  const current = useSharedValue(initialHeight);
  // Not `current.value`, which stays the old height until a movement has begun.
  const target = useRef(initialHeight);
  useEffect(() => {
    if (target.current === height) return;
    target.current = height;
    current.value = withTiming(height, { duration: 200 });
  }, [current, height]);
  return <Animated.View style={useAnimatedStyle(() => ({ height: current.value }))} />;
}

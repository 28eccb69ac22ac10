/*
 * Lays the mask element and the children in two layers over the same frame. The mask's layer is
 * hidden and only serves as the source that `applyMask` gets along with the children's layer. This
 * runs on mount and again whenever the mask's size, content or fonts change.
 */
import { type ReactElement, useLayoutEffect, useRef } from 'react';
import { StyleSheet, View, type ViewProps } from 'react-native';
import { applyMask } from './browser/maskLayers';

/** Shows its children only where the mask element is opaque. */
export function MaskedView({
  maskElement,
  children,
  style,
  ...props
}: ViewProps & { maskElement: ReactElement }) {
  const mask = useRef<HTMLDivElement>(null);
  const masked = useRef<HTMLDivElement>(null);

  // A layout effect runs before the browser paints, so the first mask is applied ahead of the
  // first frame.
  useLayoutEffect(() => {
    const update = () => {
      if (mask.current && masked.current) applyMask(mask.current, masked.current);
    };
    update();
    const sizes = new ResizeObserver(update);
    const changes = new MutationObserver(update);
    if (mask.current) {
      sizes.observe(mask.current);
      changes.observe(mask.current, {
        subtree: true,
        childList: true,
        characterData: true,
        attributes: true,
      });
    }
    // A font that arrives late can redraw the mask's text without a change to its elements or
    // size.
    document.fonts?.addEventListener('loadingdone', update);
    return () => {
      sizes.disconnect();
      changes.disconnect();
      document.fonts?.removeEventListener('loadingdone', update);
    };
  }, []);

  return (
    <View {...props} style={style}>
      <div ref={mask} aria-hidden style={{ ...COVER, visibility: 'hidden' }}>
        <View style={StyleSheet.absoluteFill}>{maskElement}</View>
      </div>
      <div ref={masked} style={COVER}>
        <View style={StyleSheet.absoluteFill}>{children}</View>
      </div>
    </View>
  );
}

const COVER = { position: 'absolute', inset: 0 } as const;

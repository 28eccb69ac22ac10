/*
 * Shows an invite code on a card that tilts with the phone and whose art is drawn to the card's
 * measured size. The height is known only after the first layout, so the card starts on plain gold
 * and swaps in its layers once they are drawn. CardTilt writes one shared offset, from which the
 * card's rotation, the glow and the sheen each take their own share of movement.
 */
import { useEffect, useState } from 'react';
import { ActivityIndicator, PixelRatio, StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue } from 'react-native-reanimated';
import { logger } from '../../core/logger';
import { t } from '../../i18n/t';
import { CachedImage } from '../../native/CachedImage';
import { type QrCardLayers, renderCardLayers } from '../../native/qrCode';
import { CellBoundary } from '../../ui/CellBoundary';
import { colors } from '../../ui/colors';
import { BrivetVectorDrawable } from '../../ui/icons/VectorDrawable';
import { BrivetText } from '../../ui/text/BrivetText';
import { useDimensions } from '../../ui/useDimensions';
import { CARD_TILT_MAX_OFFSET, CardTilt } from './CardTilt';
import type { QrCodeRenderState } from './useInviteQrCode';

const CARD_TILT_MAX_ROTATION = 2;
const CARD_TILT_PERSPECTIVE = 0.35;
const CARD_DROP_GLOW_TILT_RATIO = 0.55;
const GLOW = 16;

/** A golden card that leans with the phone, as if it lay on it. */
export function QrCodeCard({ code }: { code: QrCodeRenderState }) {
  // With an appWidth of 400 the card is 304 points wide; from 436 on it stays at 340.
  const width = Math.min(340, useDimensions().appWidth - 96);
  const [height, setHeight] = useState<number>();
  const layers = useCardLayers(width, height);
  const tilt = useSharedValue({ x: 0, y: 0 });

  // Grows with the card's longer side, so that the depth looks alike at any size: 340 by 420
  // points give 420 / 0.35 = 1200. Until the height is measured, the width alone counts.
  const distance = Math.max(width, height ?? 0) / CARD_TILT_PERSPECTIVE;
  const leaning = useAnimatedStyle(() => {
    // Degrees for each point of offset: 2 / 16 = 0.125, so an offset at its limit of 16 points
    // leans the card by 2 degrees.
    const degrees = CARD_TILT_MAX_ROTATION / CARD_TILT_MAX_OFFSET;
    const { x, y } = tilt.value;
    return {
      transform: [
        { perspective: distance },
        { rotateX: `${-y * degrees}deg` },
        { rotateY: `${x * degrees}deg` },
      ],
    };
  }, [distance]);
  // The glow takes 0.55 of the offset, at most 8.8 points, and so trails the sheen, which takes
  // all of it.
  const glowMoves = useAnimatedStyle(() => ({
    transform: [
      { translateX: tilt.value.x * CARD_DROP_GLOW_TILT_RATIO },
      { translateY: tilt.value.y * CARD_DROP_GLOW_TILT_RATIO },
    ],
  }));
  // Up to 16 points each way. The face around the sheen clips it, so that it doesn't slide out
  // over the rounded corners.
  const sheenMoves = useAnimatedStyle(() => ({
    transform: [{ translateX: tilt.value.x }, { translateY: tilt.value.y }],
  }));

  return (
    <Animated.View
      onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}
      style={[styles.card, !layers && styles.plain, { width }, leaning]}
    >
      {layers && height && (
        <>
          <Animated.View style={[getGlowLayerStyle(layers, width, height), glowMoves]}>
            <CachedImage source={{ uri: layers.dropGlowUri }} style={StyleSheet.absoluteFill} />
          </Animated.View>
          <CachedImage source={{ uri: layers.baseUri }} style={getGlowLayerStyle(layers, width, height)} />
          <View style={[StyleSheet.absoluteFill, styles.face]}>
            <Animated.View style={[StyleSheet.absoluteFill, sheenMoves]}>
              <CachedImage source={{ uri: layers.sheenUri }} style={StyleSheet.absoluteFill} />
            </Animated.View>
          </View>
        </>
      )}
      {/* A phone may refuse its sensors. Then the card lies still. */}
      <CellBoundary name="CardTilt">
        <CardTilt offset={tilt} />
      </CellBoundary>
      <View style={[styles.code, { width, height: width }]}>
        <Code {...code} />
      </View>
      <Label />
    </Animated.View>
  );
}

/** The card's art, once it is drawn; its sizes are in points. */
function useCardLayers(width: number, height: number | undefined) {
  const [layers, setLayers] = useState<QrCardLayers>();
  // Draws anew whenever the size changes. The former layers stay in place until the new ones are
  // ready.
  useEffect(() => {
    if (!height) return;
    // Set by the clean-up when the size changes or the card goes, so that a slow drawing for an
    // old size can't replace a newer one.
    let isOutdated = false;
    const draw = async () => {
      const drawn = await renderCardLayers(width, height, GLOW);
      // The drawing is measured in pixels, the layout in points: 1116 pixels at a scale of 3
      // become 372 points.
      const scale = PixelRatio.get();
      if (drawn && !isOutdated)
        setLayers({ ...drawn, width: drawn.width / scale, height: drawn.height / scale });
    };
    // After a failure the layers stay as they were; if there were none, the card remains plain
    // gold and its code still shows.
    draw().catch((cause) => logger.error(new Error('Unable to render QR code card background', { cause })));
    return () => {
      isOutdated = true;
    };
  }, [width, height]);
  return layers;
}

/**
 * Centres art that is larger than the card, so that the surplus hangs over evenly: layers 372
 * points wide on a card of 340 start at -16.
 */
const getGlowLayerStyle = (layers: QrCardLayers, width: number, height: number) => ({
  position: 'absolute' as const,
  width: layers.width,
  height: layers.height,
  left: (width - layers.width) / 2,
  top: (height - layers.height) / 2,
});

function Code(code: QrCodeRenderState) {
  switch (code.status) {
    case 'loading':
      return <ActivityIndicator size="large" color={colors.BLACK} />;
    case 'failure':
      return <BrivetVectorDrawable resourceName="ic_error" style={styles.warning} />;
    case 'success':
      return (
        <CachedImage
          source={{ uri: code.displayUri }}
          accessibilityLabel={t('qr_code')}
          style={StyleSheet.absoluteFill}
        />
      );
  }
}

/**
 * Handed to the translation in place of the name, only to find where it lands. A translation
 * mustn't contain this text otherwise, or the split would cut in the wrong place.
 */
const WORDMARK = '%@';

/** "Add me on" and the wordmark, which stands wherever the language wants it. */
function Label() {
  // "Add me on %@" splits into "Add me on" and an empty string. An empty part renders nothing, so
  // it leaves no extra gap in the row.
  const [before, after] = t('qr_code_add_me_on', { wordmark: WORDMARK })
    .split(WORDMARK)
    .map((part) => part.trim());
  const text = { variant: 'body', weight: 700, color: 'BLACK' } as const;
  return (
    <View style={styles.label}>
      {before ? <BrivetText {...text}>{before}</BrivetText> : null}
      <View style={styles.wordmark}>
        <BrivetVectorDrawable resourceName="ic_brivet_logomark" style={styles.logomark} />
        <BrivetText weight={700} color="BLACK" fontSize={21} lineHeight={24}>
          Brivet
        </BrivetText>
      </View>
      {after ? <BrivetText {...text}>{after}</BrivetText> : null}
    </View>
  );
}

const styles = StyleSheet.create({
  card: { borderRadius: 32, alignItems: 'center' },
  plain: { backgroundColor: colors.GOLD_PRIMARY },
  face: { borderRadius: 32, overflow: 'hidden' },
  code: { alignItems: 'center', justifyContent: 'center' },
  warning: { width: 34, height: 34, tintColor: colors.BLACK, opacity: 0.5 },
  label: { flexDirection: 'row', alignItems: 'center', gap: 7, marginTop: -5, marginBottom: 25 },
  wordmark: { flexDirection: 'row', alignItems: 'center', gap: 3 },
  logomark: { width: 21, height: 21, tintColor: colors.BLACK },
});

/*
 * Draws the controls and dates around the open photo and fades them with the progress shared by
 * the day navigator. The layer covers the whole screen above the pager, so its containers let
 * touches through and only the buttons take them. Closing is left to the parent, while KeepButton
 * runs sharing and saving through its own hook and shows their status in its icon.
 */
import { memo, useRef } from 'react';
import { StyleSheet, type Text, View } from 'react-native';
import Animated, { FadeIn, FadeOut, type SharedValue, useAnimatedStyle } from 'react-native-reanimated';
import { t } from '../../i18n/t';
import type { HistoryEntry } from '../../moments/store/historyEntry';
import { BrivetSpinner } from '../../ui/BrivetSpinner';
import { HapticPressable } from '../../ui/buttons/HapticPressable';
import { BrivetVectorDrawable } from '../../ui/icons/VectorDrawable';
import { useActionSheet } from '../../ui/sheets/useActionSheet';
import { useActionSheetDefaults } from '../../ui/sheets/useActionSheetDefaults';
import { BrivetText } from '../../ui/text/BrivetText';
import { useDimensions } from '../../ui/useDimensions';
import { useLedScreenReader } from '../../ui/useLedScreenReader';
import { PAGE_SIDE, PAGE_TOP } from './dayMetrics';
import { formatMomentDate } from './formatMomentDate';
import { useKeepMoment } from './useKeepMoment';

interface Props {
  progress: SharedValue<number>;
  moment: HistoryEntry;
  onClose: () => void;
}

/** What stands around the open photo: when it was sent, and the ways to close, share and save it. */
export const MomentZoomOverlay = memo(function MomentZoomOverlay({ progress, moment, onClose }: Props) {
  const { insets } = useDimensions();
  // Nothing shows during the first half of the progress: 0.5 gives 0, 0.75 gives 0.5 and 1 gives
  // 1. On the way out the controls are therefore gone when progress is halfway down, before the
  // strip of thumbnails, which follows progress directly.
  const fade = useAnimatedStyle(() => ({ opacity: Math.max(0, 2 * progress.value - 1) }));
  const { year, day, time } = formatMomentDate(moment);
  const title = useRef<Text>(null);
  useLedScreenReader(title);
  // With box-none the layer and the header don't catch touches themselves. Without it they would
  // keep swipes from the pager beneath them.
  return (
    <Animated.View pointerEvents="box-none" style={[styles.layer, fade]}>
      <View pointerEvents="box-none" style={[styles.header, { top: insets.top + 16 }]}>
        <HapticPressable
          style={styles.button}
          hitSlop={10}
          accessibilityLabel={t('dismiss')}
          onPress={onClose}
        >
          <BrivetVectorDrawable resourceName="ic_close_v2" style={styles.close} />
        </HapticPressable>
        <View style={styles.date}>
          <BrivetText variant="body" weight={600} color="WHITE60" fontSize={14} lineHeight={18}>
            {year}
          </BrivetText>
          <BrivetText
            ref={title}
            aria-live="polite"
            variant="body"
            weight={700}
            color="WHITE80"
            fontSize={18}
            lineHeight={23}
          >
            {day}
          </BrivetText>
        </View>
        <KeepButton moment={moment} />
      </View>
      <View style={styles.time}>
        <BrivetText variant="body" weight={600} color="WHITE30" fontSize={18} lineHeight={23}>
          {time}
        </BrivetText>
      </View>
    </Animated.View>
  );
});

/**
 * Offers a choice between sharing and downloading the moment. The button works only while the
 * status is 'idle', so a second export can't be started during one that is busy or while the
 * checkmark is showing.
 */
function KeepButton({ moment }: { moment: HistoryEntry }) {
  const { status, share, download } = useKeepMoment();
  const { showActionSheetWithOptions } = useActionSheet();
  const actionSheetDefaults = useActionSheetDefaults();
  const ask = () =>
    showActionSheetWithOptions(
      {
        ...actionSheetDefaults,
        options: [t('share'), t('download'), t('cancel')],
        cancelButtonIndex: 2,
      },
      (index) => {
        // The numbers are places in the options above, so both have to change together. Cancel is
        // 2 and matches neither line, so nothing happens.
        if (index === 0) share(moment);
        if (index === 1) download(moment);
      },
    );
  // The status is the key of the icon, so a change from 'idle' to 'saved' mounts a new view, and
  // the old icon fades out as the new one fades in. While busy, the spinner replaces both.
  return (
    <HapticPressable
      style={styles.button}
      hitSlop={10}
      disabled={status !== 'idle'}
      aria-busy={status === 'busy'}
      accessibilityLabel={t('share')}
      onPress={ask}
    >
      {status === 'busy' ? (
        <BrivetSpinner size={18} />
      ) : (
        <Animated.View key={status} entering={FadeIn} exiting={FadeOut}>
          <BrivetVectorDrawable
            resourceName={status === 'saved' ? 'ic_checkmark_circle_outline' : 'ic_share_v2'}
            style={styles.share}
          />
        </Animated.View>
      )}
    </HapticPressable>
  );
}

/**
 * The time hangs 16 points below the photo's lower edge, worked out from the same metrics that
 * place the pager, so it follows when the photo's size changes.
 */
const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, zIndex: 20, elevation: 20 },
  header: {
    position: 'absolute',
    left: 28,
    right: 28,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingVertical: 13,
  },
  button: { width: 28, height: 28, alignItems: 'center', justifyContent: 'center' },
  close: { width: 20, height: 20 },
  share: { width: 24, height: 24, tintColor: 'rgba(255, 255, 255, 0.84)' },
  date: { alignItems: 'center', gap: 6, pointerEvents: 'none' },
  time: {
    position: 'absolute',
    left: 0,
    right: 0,
    top: PAGE_TOP + PAGE_SIDE + 16,
    alignItems: 'center',
    pointerEvents: 'none',
  },
});

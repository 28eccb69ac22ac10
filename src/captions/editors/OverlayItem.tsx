import { memo, useEffect, useReducer } from 'react';
import { SvgXml } from 'react-native-svg';
import { t } from '../../i18n/t';
import { colors } from '../../ui/colors';
import { filledStar } from '../../ui/icons/icons';
import { BrivetVectorDrawable, type VectorDrawableName } from '../../ui/icons/VectorDrawable';
import type { RemoteConfigOverlayItem } from '../catalogue/overlayCatalogue';
import { Caption } from '../display/Caption';
import { CaptionPill } from '../display/CaptionPill';
import { CAPTION_PADDING_VERTICAL } from '../display/captionStyles';
import { LocalCaptionType } from '../display/captionTypes';
import { formatOverlayForUpload } from './formatOverlayForUpload';
import { useStreakCaptionCount } from './useStreakCaptionCount';

interface Props {
  item: RemoteConfigOverlayItem;
  toBeShowedOnCaptionsSheet?: boolean;
}

const MINUTE = 60_000;

/** A caption to pick, drawn as friends will see it. */
export const OverlayItem = memo(function OverlayItem({ item, toBeShowedOnCaptionsSheet = false }: Props) {
  const { type } = item.caption;
  const [, redraw] = useReducer((draws: number) => draws + 1, 0);
  useEffect(() => {
    if (type !== LocalCaptionType.TIME) return;
    const timer = setInterval(redraw, MINUTE);
    return () => clearInterval(timer);
  }, [type]);

  const paddingVertical = toBeShowedOnCaptionsSheet ? CAPTION_PADDING_VERTICAL.CAPTIONS_SHEET : undefined;
  if (type === LocalCaptionType.STREAK) return <StreakItem item={item} paddingVertical={paddingVertical} />;
  const overlay = formatOverlayForUpload(item, { caption: '' });
  if (overlay) return <CaptionPill data={overlay.data} paddingVertical={paddingVertical} />;
  return (
    <Caption
      {...describe(type)}
      backgroundColors={[colors.CAPTION_REGULAR_BG]}
      paddingVertical={paddingVertical}
    />
  );
});

function StreakItem({ item, paddingVertical }: { item: RemoteConfigOverlayItem; paddingVertical?: number }) {
  const streakCaptionData = { count: useStreakCaptionCount() };
  const overlay = formatOverlayForUpload(item, { caption: '', streakCaptionData });
  return overlay && <CaptionPill data={overlay.data} paddingVertical={paddingVertical} />;
}

/** What a caption is for whose content is still to be made. */
function describe(type: string) {
  switch (type) {
    case LocalCaptionType.REVIEW:
      return { text: t('caption_review'), icon: <SvgXml xml={filledStar} width={25} height={15} /> };
    case LocalCaptionType.MUSIC:
      return { text: t('now_playing'), icon: drawIcon('ic_music_note', 12.04, 17.95, '#30D158') };
    case LocalCaptionType.LOCATION:
      return { text: 'Location', icon: drawIcon('ic_location_marker', 20, 20, colors.WHITE70) };
    case LocalCaptionType.WEATHER:
      return { text: 'Weather', icon: drawIcon('ic_cloud', 19.91, 19.91) };
    default:
      return { text: t('caption_text'), icon: drawIcon('ic_text', 25, 15) };
  }
}

const drawIcon = (resourceName: VectorDrawableName, width: number, height: number, tintColor = '#D9D9D9') => (
  <BrivetVectorDrawable resourceName={resourceName} style={{ width, height, tintColor }} />
);

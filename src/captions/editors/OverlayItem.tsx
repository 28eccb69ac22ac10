import { memo, useEffect, useReducer } from 'react';
import { t } from '../../i18n/t';
import { colors } from '../../ui/colors';
import { BrivetVectorDrawable } from '../../ui/icons/VectorDrawable';
import type { RemoteConfigOverlayItem } from '../catalogue/overlayCatalogue';
import { Caption } from '../display/Caption';
import { CaptionPill } from '../display/CaptionPill';
import { CAPTION_PADDING_VERTICAL } from '../display/captionStyles';
import { LocalCaptionType } from '../display/captionTypes';
import { formatOverlayForUpload } from './formatOverlayForUpload';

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
  const overlay = formatOverlayForUpload(item, { caption: '' });
  if (overlay) return <CaptionPill data={overlay.data} paddingVertical={paddingVertical} />;
  // Still to be written, so it shows what it is for.
  return (
    <Caption
      text={t('caption_text')}
      icon={
        <BrivetVectorDrawable
          resourceName="ic_text"
          style={{ width: 25, height: 15, tintColor: '#D9D9D9' }}
        />
      }
      backgroundColors={[colors.CAPTION_REGULAR_BG]}
      paddingVertical={paddingVertical}
    />
  );
});

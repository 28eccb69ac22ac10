/*
 * Gives the text and icon that stand for a caption type while there is no content to show. The
 * result is spread into `Caption`, so its keys have to be names of that component's props.
 */
import { SvgXml } from 'react-native-svg';
import { LocalCaptionType } from '../../core/captionTypes';
import { t } from '../../i18n/t';
import { colors } from '../../ui/colors';
import { filledStar } from '../../ui/icons/icons';
import { BrivetVectorDrawable, type VectorDrawableName } from '../../ui/icons/VectorDrawable';

/** What a caption is for whose content is still to be made. */
export function describeCaption(type: string) {
  // Takes any string: the standard type and those without a case of their own get the text
  // caption's looks instead of an error.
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

/**
 * Weather and text pass no colour and get the grey default.
 */
const drawIcon = (resourceName: VectorDrawableName, width: number, height: number, tintColor = '#D9D9D9') => (
  <BrivetVectorDrawable resourceName={resourceName} style={{ width, height, tintColor }} />
);

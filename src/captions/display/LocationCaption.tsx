import { colors } from '../../ui/colors';
import type { CaptionSize } from './captionStyles';
import { IconPill } from './IconPill';

interface Props {
  locationName: string;
  /** Whether a long name may move. */
  playing?: boolean;
  /** Shows a spinner in place of the name. */
  isLoading?: boolean;
  size?: CaptionSize;
}

/** The name of a place, with its marker. */
export function LocationCaption({ locationName, size = 'medium', ...pill }: Props) {
  const side = size === 'small' ? 14 : 20;
  return (
    <IconPill
      {...pill}
      size={size}
      name={locationName}
      icon="ic_location_marker"
      iconStyle={{ width: side, height: side, tintColor: colors.WHITE70 }}
    />
  );
}

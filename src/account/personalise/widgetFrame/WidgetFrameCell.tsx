/*
 * Draws one choice in the frame grid: an empty frame in its colours, with a text inside only for
 * 'none'. A press hands the frame's type back to the sheet.
 */
import { memo } from 'react';
import { t } from '../../../i18n/t';
import { BrivetText } from '../../../ui/text/BrivetText';
import { useDimensions } from '../../../ui/useDimensions';
import type { WidgetFrameType } from '../../../widget/frameColors';
import { PickCell } from '../PickCell';
import { FramedArea } from './FramedArea';
import { COLUMNS_GAP, HEIGHT_OFFSET, NUMBER_OF_COLUMNS } from './frameMeasures';

interface Props {
  type: WidgetFrameType;
  isSelected: boolean;
  /**
   * Should keep its identity between renders, or `memo` can't spare the cells whose selection did
   * not change.
   */
  onPress: (type: WidgetFrameType) => void;
}

export const WidgetFrameCell = memo(({ type, isSelected, onPress }: Props) => {
  const { appWidth } = useDimensions();
  // Takes off one gap more than there are columns: at an `appWidth` of 392, (392 - 4 * 23) / 3
  // gives 100, and a height of 98.5.
  const width = (appWidth - (NUMBER_OF_COLUMNS + 1) * COLUMNS_GAP) / NUMBER_OF_COLUMNS;
  return (
    <PickCell
      accessibilityLabel={type === 'none' ? t('none') : type}
      isSelected={isSelected}
      onPress={() => onPress(type)}
      markSize={26}
      gap={8}
    >
      <FramedArea type={type} width={width} height={width - HEIGHT_OFFSET}>
        {type === 'none' && (
          <BrivetText weight={700} fontSize={16} color="WHITE80">
            {t('none')}
          </BrivetText>
        )}
      </FramedArea>
    </PickCell>
  );
});

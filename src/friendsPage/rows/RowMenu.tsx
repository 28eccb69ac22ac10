/*
 * Shows a round button that opens a popover of options, placed by the button's measured position.
 */
import { View } from 'react-native';
import { t } from '../../i18n/t';
import { CloseButton } from '../../ui/buttons/CloseButton';
import { Popover, type PopoverMenuOption } from '../../ui/menu/Popover';
import { usePopover } from '../../ui/menu/usePopover';
import { useViewLayout } from '../../ui/useViewLayout';

interface Props {
  options: PopoverMenuOption[];
  loading: boolean;
}

/** The round button at the end of a person's row, and what can be done about them. */
export function RowMenu({ options, loading }: Props) {
  // The popover hook gets the measuring function of the wrapping view. `collapsable={false}` on
  // that view keeps Android from flattening it away, which would leave nothing to measure.
  const { viewRef, onLayout, measureLayout } = useViewLayout();
  const popover = usePopover(measureLayout);
  return (
    <View ref={viewRef} onLayout={onLayout} collapsable={false}>
      <CloseButton accessibilityLabel={t('more')} loading={loading} onPress={popover.handlePopoverOpen} />
      {popover.popoverVisible && (
        <Popover
          viewLayout={popover.popoverButtonLayout}
          menuOptions={options}
          onClose={popover.handlePopoverClose}
        />
      )}
    </View>
  );
}

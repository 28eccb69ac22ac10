/*
 * Draws a button that opens a popover with a single option beside it. The popover hook owns
 * whether the menu is open and where the button was measured; an effect passes the open state on
 * to the widget navigation. The popover is mounted only while open, and its own close callback
 * ends both.
 */
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { t } from '../../i18n/t';
import { useDisableOpenFromWidget } from '../../navigation/openedFromWidget';
import { HapticPressable } from '../../ui/buttons/HapticPressable';
import { colors } from '../../ui/colors';
import { BrivetVectorDrawable } from '../../ui/icons/VectorDrawable';
import { Popover, type PopoverMenuOption } from '../../ui/menu/Popover';
import { usePopover } from '../../ui/menu/usePopover';
import { useViewLayout } from '../../ui/useViewLayout';

/** Three dots with a menu. While it is open, no launch from the widget takes the page away from under it. */
export function PostMenu({ option }: { option: PopoverMenuOption }) {
  // The ref sits on a View inside the button. `collapsable={false}` there keeps Android from
  // flattening that View away, which would leave nothing to measure.
  const { viewRef, onLayout, measureLayout } = useViewLayout();
  const { popoverVisible, popoverButtonLayout, handlePopoverOpen, handlePopoverClose } =
    usePopover(measureLayout);
  const disableOpenFromWidget = useDisableOpenFromWidget();
  useEffect(() => {
    disableOpenFromWidget(popoverVisible);
    // Also runs on unmount, so a page that goes away with its menu open doesn't leave the block
    // behind.
    return () => disableOpenFromWidget(false);
  }, [popoverVisible, disableOpenFromWidget]);
  return (
    <>
      <HapticPressable hitSlop={8} accessibilityLabel={t('more')} onPress={handlePopoverOpen}>
        <View ref={viewRef} onLayout={onLayout} collapsable={false}>
          <BrivetVectorDrawable resourceName="ic_dots_horizontal" style={styles.dots} />
        </View>
      </HapticPressable>
      {popoverVisible && (
        <Popover viewLayout={popoverButtonLayout} menuOptions={[option]} onClose={handlePopoverClose} />
      )}
    </>
  );
}

const styles = StyleSheet.create({ dots: { width: 32, height: 32, tintColor: colors.WHITE50 } });

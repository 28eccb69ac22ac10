/*
 * Offers buttons that open bottom sheets, an action sheet, an alert, a toast and popover menus.
 * One piece of state names the open sheet, and each sheet compares its own name with it, so
 * opening one hides another. The sheets' contents come from a table built when the module loads,
 * and the lists of people in them carry the popover menus, which keep their state per person.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { showToast } from '../../native/toast';
import { AvatarV2 } from '../../ui/avatars/AvatarV2';
import { BottomInsetPlaceholder } from '../../ui/BottomInsetPlaceholder';
import { BrivetButtonV2 } from '../../ui/buttons/BrivetButtonV2';
import { IconButton } from '../../ui/buttons/IconButton';
import { alert } from '../../ui/dialog/alert';
import { BrivetVectorDrawable } from '../../ui/icons/VectorDrawable';
import { Popover, type PopoverMenuOption } from '../../ui/menu/Popover';
import { usePopover } from '../../ui/menu/usePopover';
import {
  BackdropOpacity,
  DynamicBottomSheetModal,
  type DynamicBottomSheetModalProps,
} from '../../ui/sheets/DynamicBottomSheetModal';
import { useActionSheet } from '../../ui/sheets/useActionSheet';
import { useActionSheetDefaults } from '../../ui/sheets/useActionSheetDefaults';
import { BrivetText } from '../../ui/text/BrivetText';
import { useViewLayout } from '../../ui/useViewLayout';
import { Section } from './Section';

/**
 * The key is the button's text, the React key and the value compared with openSheet, so it must be
 * unique and differ from 'locked', the name of the sheet outside this table. The elements are
 * created while the module loads, which works because People is a hoisted function declaration; as
 * a const further down it would not be initialised yet.
 */
const sheets: Record<string, Partial<DynamicBottomSheetModalProps>> = {
  'As high as its content': { title: 'Your friends', children: <People count={4} /> },
  'A long list': { title: 'Everyone', titleSize: 'large', children: <People count={30} /> },
  'Snap point': {
    snapPoints: ['70%'],
    backdropOpacity: BackdropOpacity.SEE_THROUGH,
    unmountOnClose: true,
    children: <People count={30} />,
  },
  'Full screen': { title: 'Settings', fullScreen: true, children: <People count={3} /> },
};

export function Sheets() {
  // Undefined means that no sheet is open. In the mapped sheets, onClose clears the name only if
  // it is still their own: if 'Full screen' has been opened by the time 'A long list' reports its
  // closing, 'Full screen' stays. The table's props are spread last there, so an entry that set
  // visible or onClose would override this wiring.
  const [openSheet, setOpenSheet] = useState<string>();
  const { showActionSheetWithOptions } = useActionSheet();
  const actionSheetDefaults = useActionSheetDefaults();
  // The two button indexes count from 0 into options: 2 is 'Remove' and 3 is 'Cancel'. They have
  // to move along when an option is added or taken out. The callback ignores the choice.
  const showActions = () =>
    showActionSheetWithOptions(
      {
        ...actionSheetDefaults,
        title: 'Profile picture',
        options: ['Take a photo', 'Choose from library', 'Remove', 'Cancel'],
        destructiveButtonIndex: 2,
        cancelButtonIndex: 3,
      },
      () => {},
    );
  const showAlert = () =>
    alert({ title: "Couldn't send code", message: 'Make sure your phone is connected.' });

  return (
    <>
      <Section title="Sheets">
        {Object.keys(sheets).map((name) => (
          <Opener key={name} name={name} onPress={() => setOpenSheet(name)} />
        ))}
        {Object.entries(sheets).map(([name, sheet]) => (
          <DynamicBottomSheetModal
            key={name}
            visible={openSheet === name}
            onOpen={() => setOpenSheet(name)}
            onClose={() => setOpenSheet((open) => (open === name ? undefined : open))}
            {...sheet}
          />
        ))}
        <Opener name="Not dismissable" onPress={() => setOpenSheet('locked')} />
        <DynamicBottomSheetModal
          visible={openSheet === 'locked'}
          onOpen={() => setOpenSheet('locked')}
          onClose={() => setOpenSheet(undefined)}
          dismissable={false}
          contentContainerStyle={styles.locked}
        >
          <Opener name="Close" onPress={() => setOpenSheet(undefined)} />
        </DynamicBottomSheetModal>
      </Section>
      <Section title="Above everything">
        <Opener name="Actions" onPress={showActions} />
        <Opener name="Alert" onPress={showAlert} />
        <Opener name="Toast" onPress={() => showToast('Saved to Photo Library')} />
      </Section>
      <Section title="Menus">
        <People count={5} />
      </Section>
    </>
  );
}

const Opener = ({ name, onPress }: { name: string; onPress: () => void }) => (
  <BrivetButtonV2 size="medium" backgroundColor="white10" textColor="white" onPress={onPress}>
    {name}
  </BrivetButtonV2>
);

/**
 * Names follow the character codes from 65: a count of 4 gives Ada A to Ada D. A count of 30 runs
 * past Z to code 94, so the last four end in punctuation but still differ. The index can serve as
 * key because the list is never reordered.
 */
function People({ count }: { count: number }) {
  return (
    <View style={styles.people}>
      {Array.from({ length: count }, (_, index) => (
        <Person key={String(index)} name={`Ada ${String.fromCharCode(65 + index)}`} />
      ))}
      <BottomInsetPlaceholder />
    </View>
  );
}

const nothing = () => {};
/**
 * One array shared by every Person; the handlers do nothing, so choosing an entry changes no data.
 */
const menuOptions: PopoverMenuOption[] = [
  { text: 'Hide friend', icon: 'ic_eye_slash', onPress: nothing },
  { text: 'Remove friend', icon: 'ic_person_remove', onPress: nothing },
  { text: 'Block friend', icon: 'ic_block', type: 'destructive', onPress: nothing },
];

function Person({ name }: { name: string }) {
  // The ref and onLayout belong to the view around the button, and usePopover gets measureLayout
  // to find where that button is. The resulting popoverButtonLayout tells the Popover which spot
  // to open at. The view has collapsable off because Android may otherwise flatten a view that
  // only does layout, leaving nothing to measure.
  const { viewRef, onLayout, measureLayout } = useViewLayout();
  const { popoverVisible, popoverButtonLayout, handlePopoverOpen, handlePopoverClose } =
    usePopover(measureLayout);
  return (
    <View style={styles.person}>
      <AvatarV2 contactOrUser={{ name }} withBorderInGold />
      <BrivetText variant="body" weight={600} style={styles.name}>
        {name}
      </BrivetText>
      <View ref={viewRef} onLayout={onLayout} collapsable={false}>
        <IconButton onPress={handlePopoverOpen} accessibilityLabel={`Options for ${name}`}>
          <BrivetVectorDrawable resourceName="ic_vertical_ellipsis" style={styles.dots} />
        </IconButton>
      </View>
      {popoverVisible && (
        <Popover viewLayout={popoverButtonLayout} menuOptions={menuOptions} onClose={handlePopoverClose} />
      )}
    </View>
  );
}

/**
 * The flex of 1 on name takes up the free width, which pushes the dots to the row's far end.
 */
const styles = StyleSheet.create({
  locked: { padding: 24 },
  people: { width: '100%' },
  person: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingVertical: 10, paddingHorizontal: 16 },
  name: { flex: 1 },
  dots: { width: 24, height: 24, tintColor: 'white' },
});

import {
  type BottomSheetBackdropProps,
  type BottomSheetBackgroundProps,
  BottomSheetFooter,
  type BottomSheetFooterProps,
  BottomSheetModal,
  type BottomSheetModalProps,
  BottomSheetScrollView,
  BottomSheetView,
} from '@gorhom/bottom-sheet';
import {
  type ComponentProps,
  type ReactNode,
  type Ref,
  useCallback,
  useEffect,
  useRef,
  useState,
} from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Easing, ReduceMotion, useReducedMotion } from 'react-native-reanimated';
import { addBackKeyListener } from '../../native/backKey';
import { onOpenedFromWidget } from '../../native/widgetEvents';
import { colors } from '../colors';
import { holdPresses } from '../presses/presses';
import { ScreenReaderLead } from '../ScreenReaderLead';
import { StaticNavBarScrim } from '../StaticNavBarScrim';
import { useDimensions } from '../useDimensions';
import { BackdropOpacity } from './backdropOpacity';
import { SheetBackdrop } from './SheetBackdrop';
import { SheetHandle } from './SheetHandle';
import { SheetLayer } from './SheetLayer';
import { useSheetHostMeasured } from './useSheetHostMeasured';

export { BackdropOpacity };

export const BOTTOM_SHEET_BORDER_RADIUS = 42;

// What the library does on a phone; in a browser it would take three times as long.
const MOVEMENT = { duration: 250, easing: Easing.out(Easing.exp) };
// For people who have switched animations off. Without any, the library never notices that the sheet has moved.
const JUMP = { duration: 1 };

// Lists and pagers in a sheet start to scroll after 8 points. Android gives the touch to whoever is first, for good,
// so the sheet waits longer; and sideways it never takes it.
const PULL: [number, number] = [-12, 12];

export interface DynamicBottomSheetModalProps
  extends Omit<BottomSheetModalProps, 'children' | 'onChange' | 'snapPoints'> {
  /** Whether the caller wants the sheet open. Set it in `onOpen` and clear it in `onClose`. */
  visible: boolean;
  /** The sheet came back by itself, when another one that had taken its place was closed. */
  onOpen: () => void;
  /** The sheet is closed, whoever closed it. */
  onClose: () => void;
  children?: ReactNode;
  title?: string;
  /** What screen readers call a sheet without a title. */
  accessibilityLabel?: string;
  titleSize?: 'large';
  fullScreen?: boolean;
  /** Heights such as "70%" or 300. Without any, the sheet is as high as its content. */
  snapPoints?: (string | number)[];
  /** Whether the user may close the sheet. */
  dismissable?: boolean;
  withBackdrop?: boolean;
  backdropOpacity?: BackdropOpacity;
  unmountOnClose?: boolean;
  enableCloseOnOpenFromWidget?: boolean;
  /** For content that scrolls by itself or not at all. */
  disableContainerScroll?: boolean;
  scrollViewProps?: Partial<ComponentProps<typeof BottomSheetScrollView>>;
  contentContainerStyle?: StyleProp<ViewStyle>;
  disableNavBarScrim?: boolean;
  /** What the back key does in place of closing the sheet. */
  onBackPress?: () => void;
}

/** The app's sheet. It shows only below the sheet host, so only to somebody who is signed in. */
export function DynamicBottomSheetModal({ unmountOnClose, ...sheet }: DynamicBottomSheetModalProps) {
  const { visible, onClose } = sheet;
  const [closed, setClosed] = useState(!visible);
  if (visible && closed) setClosed(false);
  // While it slides away it shows what it last showed, since its content may need what the caller has let
  // go of. Removed before that, it would close the next one, or never leave the screen at all.
  const shown = useRef(sheet);
  if (visible || !unmountOnClose) shown.current = sheet;

  if (unmountOnClose && closed) return null;
  return (
    <Sheet
      {...shown.current}
      visible={visible}
      onClose={() => {
        setClosed(true);
        onClose();
      }}
    />
  );
}

function Sheet({
  visible,
  onOpen,
  onClose,
  children,
  title,
  accessibilityLabel = title,
  titleSize,
  fullScreen = false,
  snapPoints = fullScreen ? ['100%'] : undefined,
  dismissable = true,
  withBackdrop = true,
  backdropOpacity = BackdropOpacity.OPAQUE,
  enableCloseOnOpenFromWidget = false,
  disableContainerScroll = false,
  scrollViewProps,
  contentContainerStyle,
  backgroundStyle,
  disableNavBarScrim = false,
  onBackPress,
  onAnimate,
  onDismiss,
  ...sheetProps
}: Omit<DynamicBottomSheetModalProps, 'unmountOnClose'>) {
  const sheet = useRef<BottomSheetModal>(null);
  const content = useRef<View>(null);
  const hostMeasured = useSheetHostMeasured();
  const { insets } = useDimensions();
  const isStill = useReducedMotion();

  // The library goes on calling the functions of an earlier drawing; they read here what holds now.
  const caller = useRef({ visible, dismissable, onOpen, onClose, onBackPress });
  caller.current = { visible, dismissable, onOpen, onClose, onBackPress };

  const presented = useRef(false);
  const isLeaving = useRef(false);
  const leave = () => {
    // Until it has begun to move, the library has nothing to close: then `reportOpen` does it.
    isLeaving.current = true;
    if (presented.current) sheet.current?.close();
    else reportClosed();
  };

  const pressBackKey = () => {
    const { dismissable, onBackPress } = caller.current;
    // Once the sheet is on its way out, the next press is for what lies beneath, as the next touch is.
    if (!dismissable || isLeaving.current) return false;
    if (onBackPress) onBackPress();
    else leave();
    return true;
  };
  // Held from the moment the sheet is asked for until it is closed.
  const releaseBackKey = useRef<() => void>(undefined);
  const holdBackKey = () => {
    releaseBackKey.current ??= addBackKeyListener(pressBackKey);
  };

  // biome-ignore lint/correctness/useExhaustiveDependencies: the functions only read what holds now.
  useEffect(() => {
    if (!visible) return leave();
    isLeaving.current = false;
    holdBackKey();
    if (!hostMeasured) return;
    presented.current = true;
    sheet.current?.present();
  }, [visible, hostMeasured]);
  useEffect(
    () => () => {
      releaseBackKey.current?.();
      // The library still lets the sheet slide away, but nobody waits for that any more.
      releaseBackKey.current = undefined;
    },
    [],
  );

  // biome-ignore lint/correctness/useExhaustiveDependencies: the function only reads what holds now.
  useEffect(() => {
    if (!enableCloseOnOpenFromWidget || !visible) return;
    return onOpenedFromWidget(leave);
  }, [enableCloseOnOpenFromWidget, visible]);

  const reportClosed = () => {
    if (!releaseBackKey.current) return;
    releaseBackKey.current();
    releaseBackKey.current = undefined;
    presented.current = false;
    caller.current.onClose();
  };
  const reportOpen = () => {
    if (caller.current.visible && !isLeaving.current) return;
    // The caller changed its mind before there was a sheet to close.
    if (presented.current) sheet.current?.close();
    else caller.current.onOpen();
  };

  // The sheet takes these for component types: a new function would mount them anew.
  const renderHandle = useCallback(
    () => <SheetHandle dismissable={dismissable} title={title} titleSize={titleSize} />,
    [dismissable, title, titleSize],
  );
  const renderBackdrop = useCallback(
    (props: BottomSheetBackdropProps) => (
      <SheetBackdrop {...props} opacity={backdropOpacity} dismissable={dismissable} />
    ),
    [backdropOpacity, dismissable],
  );

  const dialog = { ref: content as Ref<never>, role: 'dialog', 'aria-label': accessibilityLabel } as const;
  // Stands in the dialog, so that it begins and ends with that.
  const lead = <ScreenReaderLead to={content} />;
  return (
    <BottomSheetModal
      ref={sheet}
      containerComponent={SheetLayer}
      // By default the whole sheet is one slider to screen readers, and so is its background.
      accessible={null}
      accessibilityRole={null}
      accessibilityLabel={null}
      index={snapPoints ? snapPoints.length - 1 : 0}
      snapPoints={snapPoints}
      enableDynamicSizing={!snapPoints}
      topInset={insets.top}
      enableContentPanningGesture={dismissable}
      enableHandlePanningGesture={dismissable}
      enablePanDownToClose={dismissable}
      activeOffsetY={PULL}
      backgroundComponent={SheetBackground}
      backgroundStyle={[styles.background, backgroundStyle]}
      handleComponent={renderHandle}
      backdropComponent={withBackdrop ? renderBackdrop : undefined}
      footerComponent={disableNavBarScrim ? undefined : SheetFooter}
      animationConfigs={isStill ? JUMP : MOVEMENT}
      overrideReduceMotion={ReduceMotion.Never}
      {...sheetProps}
      enableDismissOnClose
      onAnimate={(from, to, ...positions) => {
        if (to >= 0) holdBackKey();
        // Not while it makes room for the keyboard.
        if (from < 0) holdPresses(MOVEMENT.duration);
        else if (to < 0) holdPresses();
        onAnimate?.(from, to, ...positions);
      }}
      onChange={(index) => (index < 0 ? reportClosed() : reportOpen())}
      onDismiss={() => {
        // A sheet closed while it was still opening reports no change of position, only that it is gone.
        reportClosed();
        onDismiss?.();
      }}
    >
      {disableContainerScroll && snapPoints ? (
        // The sheet's own view is as high as its content: a list in it would never scroll.
        <View {...dialog} style={[styles.content, styles.filling, contentContainerStyle]}>
          {lead}
          {children}
        </View>
      ) : disableContainerScroll ? (
        <BottomSheetView {...dialog} style={[styles.content, contentContainerStyle]}>
          {lead}
          {children}
        </BottomSheetView>
      ) : (
        <BottomSheetScrollView
          {...dialog}
          contentContainerStyle={[styles.content, contentContainerStyle]}
          keyboardShouldPersistTaps="handled"
          {...scrollViewProps}
        >
          {lead}
          {children}
        </BottomSheetScrollView>
      )}
    </BottomSheetModal>
  );
}

const SheetBackground = ({ style, pointerEvents }: BottomSheetBackgroundProps) => (
  <View style={style} pointerEvents={pointerEvents} />
);

const SheetFooter = (props: BottomSheetFooterProps) => (
  <BottomSheetFooter {...props}>
    <StaticNavBarScrim />
  </BottomSheetFooter>
);

const styles = StyleSheet.create({
  background: {
    backgroundColor: colors.BOTTOM_SHEET_BACKGROUND,
    borderRadius: BOTTOM_SHEET_BORDER_RADIUS,
  },
  content: {
    flexGrow: 0,
    backgroundColor: colors.BOTTOM_SHEET_BACKGROUND,
    borderTopLeftRadius: BOTTOM_SHEET_BORDER_RADIUS,
    borderTopRightRadius: BOTTOM_SHEET_BORDER_RADIUS,
  },
  filling: { flexGrow: 1, flexShrink: 1, flexBasis: 0 },
});

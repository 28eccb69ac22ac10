import {
  BottomSheetBackdrop,
  type BottomSheetBackdropProps,
  type BottomSheetBackgroundProps,
  BottomSheetFooter,
  type BottomSheetFooterProps,
  BottomSheetModal,
  type BottomSheetModalProps,
  BottomSheetScrollView,
  BottomSheetView,
} from '@gorhom/bottom-sheet';
import { type ComponentProps, type ReactNode, useCallback, useEffect, useRef } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { t } from '../i18n/t';
import { addBackKeyListener } from '../native/backKey';
import { onOpenedFromWidget } from '../native/widgetEvents';
import { colors } from './colors';
import { SheetHandle } from './SheetHandle';
import { StaticNavBarScrim } from './StaticNavBarScrim';
import { useDimensions } from './useDimensions';
import { useSheetHostMeasured } from './useSheetHostMeasured';

export const BOTTOM_SHEET_BORDER_RADIUS = 42;

export enum BackdropOpacity {
  OPAQUE = 1,
  SEE_THROUGH = 0.5,
}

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
export function DynamicBottomSheetModal({
  visible,
  onOpen,
  onClose,
  children,
  title,
  titleSize,
  fullScreen = false,
  snapPoints = fullScreen ? ['100%'] : undefined,
  dismissable = true,
  withBackdrop = true,
  backdropOpacity = BackdropOpacity.OPAQUE,
  unmountOnClose = false,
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
}: DynamicBottomSheetModalProps) {
  const sheet = useRef<BottomSheetModal>(null);
  const hostMeasured = useSheetHostMeasured();
  const { insets } = useDimensions();

  const presented = useRef(false);

  useEffect(() => {
    if (!visible) {
      sheet.current?.close();
    } else if (hostMeasured) {
      presented.current = true;
      sheet.current?.present();
    }
  }, [visible, hostMeasured]);

  const pressBackKey = useRef((): boolean => false);
  pressBackKey.current = () => {
    if (!dismissable) return false;
    if (onBackPress) onBackPress();
    else sheet.current?.close();
    return true;
  };
  // Held from the moment the sheet starts to open until it is closed.
  const releaseBackKey = useRef<() => void>(undefined);
  useEffect(() => () => releaseBackKey.current?.(), []);

  useEffect(() => {
    if (!enableCloseOnOpenFromWidget || !visible) return;
    return onOpenedFromWidget(() => sheet.current?.close());
  }, [enableCloseOnOpenFromWidget, visible]);

  const reportClosed = () => {
    if (!releaseBackKey.current) return;
    releaseBackKey.current();
    releaseBackKey.current = undefined;
    presented.current = false;
    onClose();
  };

  // The sheet takes these for component types: a new function would mount them anew.
  const renderHandle = useCallback(
    () => <SheetHandle dismissable={dismissable} title={title} titleSize={titleSize} />,
    [dismissable, title, titleSize],
  );
  const renderBackdrop = useCallback(
    (props: BottomSheetBackdropProps) => (
      <BottomSheetBackdrop
        {...props}
        opacity={backdropOpacity}
        appearsOnIndex={0}
        disappearsOnIndex={-1}
        pressBehavior={dismissable ? 'close' : 'none'}
        accessibilityLabel={t('dismiss')}
      />
    ),
    [backdropOpacity, dismissable],
  );

  if (unmountOnClose && !visible) return null;
  return (
    <BottomSheetModal
      ref={sheet}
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
      backgroundComponent={SheetBackground}
      backgroundStyle={[styles.background, backgroundStyle]}
      handleComponent={renderHandle}
      backdropComponent={withBackdrop ? renderBackdrop : undefined}
      footerComponent={disableNavBarScrim ? undefined : SheetFooter}
      {...sheetProps}
      enableDismissOnClose
      onAnimate={(from, to, ...positions) => {
        if (to >= 0) releaseBackKey.current ??= addBackKeyListener(() => pressBackKey.current());
        // The caller changed its mind before there was a sheet to close.
        if (to >= 0 && presented.current && !visible) sheet.current?.close();
        onAnimate?.(from, to, ...positions);
      }}
      onChange={(index) => {
        if (index < 0) reportClosed();
        else if (!visible && !presented.current) onOpen();
      }}
      onDismiss={() => {
        // A sheet closed while it was still opening reports no change of position, only that it is gone.
        reportClosed();
        onDismiss?.();
      }}
    >
      {disableContainerScroll ? (
        <BottomSheetView role="dialog" aria-label={title} style={[styles.content, contentContainerStyle]}>
          {children}
        </BottomSheetView>
      ) : (
        <BottomSheetScrollView
          role="dialog"
          aria-label={title}
          contentContainerStyle={[styles.content, contentContainerStyle]}
          keyboardShouldPersistTaps="handled"
          {...scrollViewProps}
        >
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
});

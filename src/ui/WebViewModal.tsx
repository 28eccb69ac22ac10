import { useCallback } from 'react';
import { Modal, StyleSheet, View } from 'react-native';
import { t } from '../i18n/t';
import { getApiLevel } from '../native/device';
import { WebPage } from '../native/WebPage';
import { IonIconButton } from './buttons/IonIconButton';
import { useClosableOverlay } from './closeOverlays';
import { colors } from './colors';
import { PressGuard } from './presses/PressGuard';
import { holdPresses } from './presses/presses';
import { useBackButtonListener } from './useBackButtonListener';
import { useDimensions } from './useDimensions';

/** From here on the system leaves room for its navigation bar by itself. */
const FIRST_API_WITH_INSETS = 30;

interface Props {
  visible: boolean;
  setVisible: (visible: boolean) => void;
  uri: string;
  hideCloseButton?: boolean;
}

/** Shows a page of the web over whatever opened it. */
export function WebViewModal({ visible, setVisible, uri, hideCloseButton = false }: Props) {
  const { insets } = useDimensions();
  const close = useCallback(() => {
    setVisible(false);
    // It slides away for a while before it is gone, and lets presses through.
    holdPresses();
    return true;
  }, [setVisible]);
  // A browser tells the modal of the Escape key only, not of its own way back.
  useBackButtonListener(close, !visible);
  useClosableOverlay(close, !visible);

  return (
    <Modal
      visible={visible}
      animationType="slide"
      backdropColor={colors.BACKGROUND}
      statusBarTranslucent
      navigationBarTranslucent={(getApiLevel() ?? FIRST_API_WITH_INSETS) < FIRST_API_WITH_INSETS}
      onRequestClose={close}
    >
      <PressGuard>
        {/* A browser focuses this first; the page would keep the Escape key to itself. */}
        <View tabIndex={-1} style={[styles.screen, { paddingTop: insets.top, paddingBottom: insets.bottom }]}>
          {isWebAddress(uri) && <WebPage uri={uri} />}
          {!hideCloseButton && (
            <View style={[styles.close, { top: insets.top + 12 }]}>
              <IonIconButton iconName="close" accessibilityLabel={t('dismiss')} size={24} onPress={close} />
            </View>
          )}
        </View>
      </PressGuard>
    </Modal>
  );
}

/** Addresses come from remote values; any other kind could run as a part of the app. */
const isWebAddress = (uri: string) => /^https?:\/\//i.test(uri);

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.BACKGROUND },
  close: {
    position: 'absolute',
    right: 12,
    padding: 8,
    borderRadius: 20,
    backgroundColor: colors.BLACK60,
  },
});

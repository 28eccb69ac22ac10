/*
 * Starts the app and draws its root. Loading this module already holds the splash and begins to
 * prepare remote values, language and fonts, before App is first rendered. The outer providers
 * mount at once, so sign-in and the opening notification can be worked out during the preparation,
 * while the navigator and the providers close around it wait for isPrepared. Sign-in, notification
 * and navigator each report to reportReadiness when they are known, without relying on an order
 * among them.
 */
import { NavigationBar } from 'expo-navigation-bar';
import { StatusBar } from 'expo-status-bar';
import { useEffect, useState } from 'react';
import { AppState, LogBox, StyleSheet } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { KeyboardProvider } from 'react-native-keyboard-controller';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { MusicCaptionProvider } from '../captions/editors/music/MusicCaptionProvider';
import { endFirstScreen } from '../core/AfterFirstScreen';
import { FeatureGatesProvider } from '../core/featureGates';
import { logger } from '../core/logger';
import { QueryProvider } from '../core/queryCache';
import { fetchRemoteConfigPromise, initRemoteConfigDefaultsPromise } from '../core/remoteConfig/service';
import { endTrace, startTrace, startTraceOnFlag } from '../core/traces';
import { RemoteConfigRefreshProvider } from '../debug/RemoteConfigRefreshProvider';
import { MainNavigator } from '../home/MainNavigator';
import { NotificationProvider, type NotificationReadiness } from '../home/notifications/NotificationProvider';
import { loadLanguage } from '../i18n/t';
import { runAfterInteractions } from '../native/afterInteractions';
import { loadFonts } from '../native/fonts';
import { holdSplash } from '../native/splash';
import { initialMetrics } from '../native/windowMetrics';
import { EmojiFrequencyProvider } from '../reactions/EmojiFrequencyProvider';
import { AuthProvider } from '../session/AuthProvider';
import { CurrentUserProvider } from '../session/CurrentUserProvider';
import { DailyReminderWatcher } from '../session/DailyReminderWatcher';
import { NotificationTokenWatcher } from '../session/NotificationTokenWatcher';
import { InviteLinkProvider } from '../sharing/InviteLinkProvider';
import { colors } from '../ui/colors';
import { Dialog } from '../ui/dialog/Dialog';
import { loadDrawables } from '../ui/icons/VectorDrawable';
import { PressGuard } from '../ui/presses/PressGuard';
import { ActionSheetHost } from '../ui/sheets/ActionSheetHost';
import { StreakProvider } from '../widget/StreakProvider';
import { brivetWidgetRefresh } from '../widget/widgetBridge';
import { accountData } from './accountData';
import { initialURLPromise } from './initialURL';
import { reportReadiness } from './splash';
import { VersionWatcher } from './VersionWatcher';

// Affects only the notices on the screen in development; the console still gets its messages.
LogBox.ignoreAllLogs();
// Has to happen while the module loads: after the first render the splash might already have given
// way to an empty screen.
holdSplash();
startTrace('app_startup');

/** What has to be there before the first text is drawn. All of it lies on the phone. */
async function prepare() {
  startTrace('prepare_remote_config');
  // Whoever changes a value wants to see it at the next start, not at the one after.
  const isDeveloping = process.env.NODE_ENV === 'development';
  // Both promises come ready-made from the service, and this only chooses which one the start
  // waits for. Outside development that isn't the fetch, so a slow network doesn't hold up the
  // first screen.
  const values = isDeveloping ? fetchRemoteConfigPromise : initRemoteConfigDefaultsPromise;
  // Hangs on the values alone, so the time that language and fonts take isn't counted in this
  // trace.
  const remoteValues = values.then(() => {
    endTrace('prepare_remote_config');
    startTraceOnFlag('app_startup_', 1);
  });
  // The three run side by side, and the slowest decides. A failure of the fonts is logged and
  // swallowed, so the app starts without them.
  await Promise.all([remoteValues, loadLanguage(), loadFonts().catch(logger.error)]);
}

/**
 * Runs once for each load of the module. App only waits for it, so mounting App again finds the
 * same promise and prepares nothing twice.
 */
const preparation = prepare();

/**
 * This and the two handlers below stand outside App, so the components get the same function at
 * every render. Each one reports only the part it knows.
 */
const handleSignInKnown = (loggedIn: boolean) => reportReadiness({ loggedIn });
const handleNotificationKnown = (notification: NotificationReadiness) => reportReadiness({ notification });
/**
 * An animation frame callback runs just before its frame is drawn. The timeout inside it puts
 * endFirstScreen after that, so its work doesn't delay the frame.
 */
function handleNavigatorReady() {
  reportReadiness({ isNavigatorReady: true });
  // Icons of menus and sheets: there when the first of these opens, without holding up the first screen.
  runAfterInteractions(loadDrawables);
  // Right behind the frame that shows that screen.
  requestAnimationFrame(() => setTimeout(endFirstScreen));
}

export default function App() {
  // Goes from false to true once and never back, so the navigator isn't unmounted again by it.
  const [isPrepared, setPrepared] = useState(false);

  useEffect(() => {
    // Calls back only after this effect, even if the promise has long settled, so the first render
    // is without the navigator.
    preparation.then(() => setPrepared(true));
    // Of all changes only a return to the foreground refreshes the widget; going to the background
    // passes unnoticed.
    const subscription = AppState.addEventListener('change', (state) => {
      if (state === 'active') brivetWidgetRefresh();
    });
    return () => subscription.remove();
  }, []);

  // The nesting is an order of dependence: a component can use the providers around it, but none
  // further in. Dialog and VersionWatcher are siblings of ActionSheetHost and so can't read the
  // user or the feature gates from these providers. VersionWatcher also needs its own check of
  // isPrepared, as it stands outside the block that waits.
  return (
    <SafeAreaProvider initialMetrics={initialMetrics} style={styles.app}>
      <StatusBar style="light" />
      <NavigationBar style="light" />
      <GestureHandlerRootView style={styles.fill}>
        <PressGuard>
          <KeyboardProvider statusBarTranslucent navigationBarTranslucent>
            <ActionSheetHost>
              <RemoteConfigRefreshProvider initialURLPromise={initialURLPromise}>
                <QueryProvider>
                  <NotificationProvider
                    initialURLPromise={initialURLPromise}
                    onReady={handleNotificationKnown}
                  >
                    <AuthProvider accountData={accountData} onReady={handleSignInKnown}>
                      <CurrentUserProvider>
                        <InviteLinkProvider initialURLPromise={initialURLPromise}>
                          {/* Phones know no remote value earlier: every gate would be shut, and no reminder wanted. */}
                          {isPrepared && (
                            <EmojiFrequencyProvider>
                              <MusicCaptionProvider>
                                <StreakProvider>
                                  <FeatureGatesProvider>
                                    <NotificationTokenWatcher />
                                    <DailyReminderWatcher />
                                    <MainNavigator onReady={handleNavigatorReady} />
                                  </FeatureGatesProvider>
                                </StreakProvider>
                              </MusicCaptionProvider>
                            </EmojiFrequencyProvider>
                          )}
                        </InviteLinkProvider>
                      </CurrentUserProvider>
                    </AuthProvider>
                  </NotificationProvider>
                </QueryProvider>
              </RemoteConfigRefreshProvider>
            </ActionSheetHost>
            <Dialog />
            {isPrepared && <VersionWatcher />}
          </KeyboardProvider>
        </PressGuard>
      </GestureHandlerRootView>
    </SafeAreaProvider>
  );
}

/**
 * The background belongs to the outermost view, so it is there before the navigator is. The
 * gesture root fills the whole height because gestures are recognised only inside it.
 */
const styles = StyleSheet.create({
  app: { backgroundColor: colors.BACKGROUND },
  fill: { flex: 1 },
});

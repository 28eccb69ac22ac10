/*
 * Holds the navigation container and chooses what goes into it: the app if loggedIn is true, the
 * login if it is exactly false, and neither for any other value. In both branches AfterDrawing
 * follows the pages and calls onReady, so nothing is reported while the session is undecided. The
 * signed-in pages lie behind a gate that shuts off their touches while a layer is open.
 */
import { PortalHost } from '@gorhom/portal';
import { DarkTheme, NavigationContainer, useNavigationContainerRef } from '@react-navigation/native';
import { Suspense, useEffect, useLayoutEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { endTrace, startTrace } from '../core/traces';
import { addBackKeyListener } from '../native/backKey';
import { TouchGate } from '../native/TouchGate';
import { ABOVE_SCREENS } from '../navigation/aboveScreens';
import { useMiddleTabVisibility } from '../navigation/HomeTabsChrome';
import { useAuthState } from '../session/AuthProvider';
import { SignedIn } from '../session/SignedIn';
import { sentryNavigationIntegration } from '../telemetry/crashReporter';
import { CellBoundary } from '../ui/CellBoundary';
import { CameraTheme, useCameraTheme } from '../ui/cameraThemes';
import { colors } from '../ui/colors';
import { useIsAnyLayerOpen } from '../ui/layers';
import { HomeGradient } from './chrome/HomeGradient';
import { HomeStack } from './HomeStack';
import { LoginStack, SheetHost } from './later/lazyParts';
import { SignedInProviders } from './SignedInProviders';
import { useDeviceReports } from './useDeviceReports';
import { useSessionCount } from './useSessionCount';

/**
 * These colors replace those of DarkTheme as a whole and aren't merged with them, so a key left
 * out here would be undefined.
 */
const theme = {
  ...DarkTheme,
  colors: {
    // What lies beneath a navigator shows through screens that draw no background.
    background: 'transparent',
    card: 'transparent',
    primary: colors.WHITE,
    text: colors.WHITE,
    border: colors.DARK_GRAY,
    notification: colors.BACKGROUND,
  },
};

/** The login for those who aren't signed in, and the app for those who are. */
export function MainNavigator({ onReady }: { onReady: () => void }) {
  // The initializer runs during the first draw, before the children are drawn. An effect would
  // start the trace only after them, and their drawing would be missing from it.
  useState(() => startTrace('main_navigation'));
  const { loggedIn } = useAuthState();
  const navigation = useNavigationContainerRef();
  useSessionCount();
  useDeviceReports();

  // In browsers the container listens to no back key.
  useEffect(
    () =>
      addBackKeyListener(() => {
        // isReady is asked first, since the ref can't tell anything about pages before a navigator
        // is mounted. With no page to go back to, the key isn't claimed.
        if (!navigation.isReady() || !navigation.canGoBack()) return false;
        navigation.goBack();
        return true;
      }),
    [navigation],
  );

  // Ends the trace but doesn't call the onReady prop, which is left to AfterDrawing.
  const handleReady = () => {
    sentryNavigationIntegration.registerNavigationContainer(navigation);
    endTrace('main_navigation');
  };
  return (
    <NavigationContainer
      ref={navigation}
      theme={theme}
      documentTitle={{ enabled: false }}
      onReady={handleReady}
    >
      {loggedIn && (
        <SignedIn>
          <SignedInProviders>
            <ThemeGradient />
            <Pages />
            <PortalHost name={ABOVE_SCREENS} />
            <AfterDrawing run={onReady} />
            <CellBoundary name="SheetHost">
              <Suspense>
                <SheetHost />
              </Suspense>
            </CellBoundary>
          </SignedInProviders>
        </SignedIn>
      )}
      <Suspense>
        {loggedIn === false && (
          <>
            <LoginStack />
            <AfterDrawing run={onReady} />
          </>
        )}
      </Suspense>
    </NavigationContainer>
  );
}

/** Out of reach while anything lies over them. They aren't drawn again for that. */
function Pages() {
  const isCovered = useIsAnyLayerOpen();
  return (
    <TouchGate open={!isCovered} style={styles.pages}>
      {homeStack}
    </TouchGate>
  );
}

/**
 * One element for as long as the module lives. When Pages is drawn again because a layer opens,
 * React sees the same element and skips the whole stack.
 */
const homeStack = <HomeStack />;

/** Runs as soon as what stands before it is drawn, ahead of all effects. */
function AfterDrawing({ run }: { run: () => void }) {
  // biome-ignore lint/correctness/useExhaustiveDependencies: once for each drawing
  useLayoutEffect(run, []);
  // In the login branch this shares a Suspense with LoginStack. While that is still loading,
  // nothing inside is committed, so run waits for it.
  return null;
}

function ThemeGradient() {
  const [cameraTheme] = useCameraTheme();
  const middleTabVisibility = useMiddleTabVisibility();
  // The default theme gets no gradient. For the others, middleTabVisibility comes from the same
  // hook as the value that HomeTabs sets to 1 when a swipe starts or the home tab gets the focus.
  return cameraTheme === CameraTheme.DefaultTheme ? null : (
    <HomeGradient middleTabVisibility={middleTabVisibility} />
  );
}

const styles = StyleSheet.create({ pages: { flex: 1 } });

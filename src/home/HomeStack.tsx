/*
 * Puts the tabs at the bottom of a stack navigator and opens full-screen pages over them as
 * modals. screenLayout wraps each page in a boundary named after its route and in a Suspense
 * without a fallback, so a page that is still loading draws nothing.
 */
import { createStackNavigator, type StackNavigationOptions } from '@react-navigation/stack';
import { Suspense } from 'react';
import { Platform } from 'react-native';
import { buildConfig } from '../core/buildConfig';
import type { HomeStackParamList } from '../navigation/routes';
import { pageListeners, transparentPages } from '../navigation/stackOptions';
import { colors } from '../ui/colors';
import { PageBoundary } from '../ui/PageBoundary';
import { HomeTabs } from './HomeTabs';
import {
  AccountPage,
  MonthlyRewindScreen,
  QuorvaleStack,
  WeatherCaptionDebugScreen,
} from './later/lazyParts';
import { forBottomSheetWithoutCardFade } from './modalCardTransition';

const Stack = createStackNavigator<HomeStackParamList>();

/**
 * These options go on top of transparentPages and win where both set a key. The solid background
 * is needed because the tabs would otherwise show through the page. detachPreviousScreen comes out
 * as true on phones and false in a browser.
 */
const modalOptions: StackNavigationOptions = {
  presentation: 'modal',
  // In a browser pages come without any by themselves, and what is hidden beneath them doesn't scroll.
  animation: 'default',
  detachPreviousScreen: Platform.OS !== 'web',
  cardOverlayEnabled: true,
  cardStyle: { flex: 1, backgroundColor: colors.BACKGROUND },
  cardStyleInterpolator: forBottomSheetWithoutCardFade,
};

/** The tabs, and the full-screen pages that open above them. */
export function HomeStack() {
  // HomeTabs has to stay the first route: it looks at routes[0] of this stack to find out whether
  // a chat is open. The debug page is a known route only in builds with the debug menu.
  return (
    <Stack.Navigator
      initialRouteName="HomeTabs"
      screenListeners={pageListeners}
      screenOptions={transparentPages}
      screenLayout={({ route, children }) => (
        <PageBoundary name={route.name}>
          <Suspense>{children}</Suspense>
        </PageBoundary>
      )}
    >
      <Stack.Screen name="HomeTabs" component={HomeTabs} />
      <Stack.Screen name="QuorvaleStack" component={QuorvaleStack} options={modalOptions} />
      <Stack.Screen name="AccountManagement" component={AccountPage} options={modalOptions} />
      <Stack.Screen name="MonthlyRewind" component={MonthlyRewindScreen} options={modalOptions} />
      {buildConfig.debugMenuEnabled && (
        <Stack.Screen name="WeatherCaptionDebug" component={WeatherCaptionDebugScreen} />
      )}
    </Stack.Navigator>
  );
}

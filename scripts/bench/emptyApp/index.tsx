/*
 * Registers one of two things, chosen once at load by the start of the address's query: a plain
 * list or pager, or else a small app that puts the shared packages to work. That app nests its
 * providers around a stack, which holds two tabs, and the page in them reads an atom, runs a
 * query, writes to the store and draws a few elements.
 */
import { BottomSheetModalProvider } from '@gorhom/bottom-sheet';
import { createMaterialTopTabNavigator } from '@react-navigation/material-top-tabs';
import { NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { FlashList } from '@shopify/flash-list';
import { QueryClient, QueryClientProvider, useQuery } from '@tanstack/react-query';
import { registerRootComponent } from 'expo';
import { Image } from 'expo-image';
import { produce } from 'immer';
import { atom, useAtomValue } from 'jotai';
import { DateTime } from 'luxon';
import { type ComponentType, lazy, Suspense } from 'react';
import { Text, View } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { createMMKV } from 'react-native-mmkv';
import Animated, { FadeIn } from 'react-native-reanimated';
import { SvgXml } from 'react-native-svg';
import { z } from 'zod';

// The least that uses what Brivet stands on: navigation, animation, gestures, lists, stores, schemas.
const Stack = createStackNavigator();
const Tabs = createMaterialTopTabNavigator();
const queryClient = new QueryClient();
const store = createMMKV();
const titleAtom = atom('Empty');

function Page() {
  const title = useAtomValue(titleAtom);
  const { data = '' } = useQuery({
    queryKey: ['time'],
    queryFn: () => z.string().parse(DateTime.now().toISO()),
  });
  // Runs at each drawing of the page. Before the query has answered, data is '' and "!" is stored;
  // afterwards it is the time with "!" behind it. The draft keeps the query's own data unchanged.
  store.set(
    'last',
    produce({ data }, (draft) => {
      draft.data = `${draft.data}!`;
    }).data,
  );
  return (
    <Animated.View entering={FadeIn} style={{ flex: 1 }}>
      <Text>{title}</Text>
      <SvgXml xml="<svg viewBox='0 0 1 1'><path d='M0 0h1v1H0z'/></svg>" width={24} height={24} />
      <Image style={{ width: 24, height: 24 }} />
      <FlashList data={[1, 2, 3]} renderItem={({ item }) => <Text>{item}</Text>} />
    </Animated.View>
  );
}

const Home = () => (
  <Tabs.Navigator tabBar={() => <View />}>
    <Tabs.Screen name="first" component={Page} />
    <Tabs.Screen name="second" component={Page} options={{ lazy: true }} />
  </Tabs.Navigator>
);

/**
 * Loaded only when drawn, which is why the registered view wraps them in Suspense.
 */
const PlainList = lazy(() => import('./PlainList'));
const PlainPager = lazy(() => import('./PlainPager'));

const App = () => (
  <GestureHandlerRootView style={{ flex: 1 }}>
    <QueryClientProvider client={queryClient}>
      <BottomSheetModalProvider>
        <NavigationContainer>
          <Stack.Navigator screenOptions={{ headerShown: false }}>
            <Stack.Screen name="home" component={Home} />
          </Stack.Navigator>
        </NavigationContainer>
      </BottomSheetModalProvider>
    </QueryClientProvider>
  </GestureHandlerRootView>
);

/** What the browser shows instead at these addresses: plain views, against which lists and pagers are measured. */
const plainViews: Record<string, ComponentType> = { '?list': PlainList, '?picture': PlainPager };
/**
 * "?picture=a&picture=b" is cut at the first "=" to "?picture", and "?list" stays whole. With no
 * query, or on a platform without a location, the key is '' and App is registered.
 */
const PlainView = plainViews[globalThis.location?.search.split('=')[0] ?? ''];
registerRootComponent(
  PlainView
    ? () => (
        <Suspense>
          <PlainView />
        </Suspense>
      )
    : App,
);

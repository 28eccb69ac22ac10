import { BottomSheetModalProvider } from '@gorhom/bottom-sheet';
import { createMaterialTopTabNavigator } from '@react-navigation/material-top-tabs';
import { NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { atom, useAtom } from 'jotai';
import { Text, View } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { createMMKV } from 'react-native-mmkv';
import Animated, { FadeIn } from 'react-native-reanimated';
import { z } from 'zod';

const Stack = createStackNavigator();
const Tabs = createMaterialTopTabNavigator();
const store = createMMKV();
const a = atom(0);
const client = new QueryClient();
function Page() {
  const [v] = useAtom(a);
  store.set('x', z.string().parse('y'));
  return (
    <Animated.View entering={FadeIn}>
      <Text>
        Brivet {v} {store.getString('x')}
      </Text>
    </Animated.View>
  );
}
function Home() {
  return (
    <Tabs.Navigator>
      <Tabs.Screen name="a" component={Page} />
      <Tabs.Screen name="b" component={Page} />
    </Tabs.Navigator>
  );
}
export function Root() {
  return (
    <GestureHandlerRootView style={{ flex: 1 }}>
      <QueryClientProvider client={client}>
        <BottomSheetModalProvider>
          <NavigationContainer>
            <Stack.Navigator>
              <Stack.Screen name="home" component={Home} />
            </Stack.Navigator>
          </NavigationContainer>
        </BottomSheetModalProvider>
      </QueryClientProvider>
      <View />
    </GestureHandlerRootView>
  );
}

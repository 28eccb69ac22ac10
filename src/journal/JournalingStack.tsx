/*
 * Shows the memories tab as a stack with one screen and hooks two effects to its focus. Each time
 * the tab gains focus, one effect logs an event and the other lets the widget hook send people on
 * to the camera.
 */
import { useFocusEffect, useNavigation } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { useCallback } from 'react';
import { useOpenedFromWidgetFocusEffect } from '../navigation/openedFromWidget';
import type { JournalingStackParamList } from '../navigation/routes';
import { transparentPages } from '../navigation/stackOptions';
import { logOpenedProfileMenu } from '../telemetry/events/app';
import { JournalingContent } from './JournalingContent';

const Stack = createStackNavigator<JournalingStackParamList>();

/** The memories tab. */
export function JournalingStack() {
  const navigation = useNavigation();
  // `useCallback` keeps the effect the same between renders; a new function would run it again,
  // and log again, while the tab stays in focus. `void` drops the result, so nothing is taken for
  // a cleanup.
  useFocusEffect(useCallback(() => void logOpenedProfileMenu(), []));
  // Who taps a photo on the widget wants to see the newest ones, not old memories.
  useOpenedFromWidgetFocusEffect(
    useCallback(
      () => navigation.navigate('HomeTabs', { screen: 'Home', params: { screen: 'camera' } }),
      [navigation],
    ),
  );
  return (
    <Stack.Navigator screenOptions={transparentPages}>
      <Stack.Screen name="JournalingHome" component={JournalingContent} />
    </Stack.Navigator>
  );
}

import { useNavigation } from '@react-navigation/native';
import { useCallback } from 'react';
import { useOpenedFromWidgetFocusEffect } from '../../navigation/openedFromWidget';

/** Whoever taps the widget wants to see new photos, not the page that was left open. */
export function useReturnToCamera() {
  const navigation = useNavigation();
  useOpenedFromWidgetFocusEffect(
    useCallback(() => {
      const camera = { screen: 'Home', params: { screen: 'camera' } } as const;
      navigation.navigate('HomeTabs', camera, { pop: true });
    }, [navigation]),
  );
}

import { Linking } from 'react-native';
import { opensScreen } from './ownScreens';

/** The link that started the app, or null. */
export const getInitialURL = () => Linking.getInitialURL();

export function onLink(listener: (url: string) => void): () => void {
  const subscription = Linking.addEventListener('url', ({ url }) => listener(url));
  return () => subscription.remove();
}

/** Rejects when no app opens the address. */
export const openURL = opensScreen(async (url: string): Promise<void> => {
  await Linking.openURL(url);
});

export const canOpenURL = (url: string) => Linking.canOpenURL(url);

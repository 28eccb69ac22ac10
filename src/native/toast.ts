/*
 * Hands a text to Android's own toast, short unless told otherwise.
 */
import { ToastAndroid } from 'react-native';

export function showToast(text: string, duration: 'short' | 'long' = 'short') {
  ToastAndroid.show(text, duration === 'short' ? ToastAndroid.SHORT : ToastAndroid.LONG);
}

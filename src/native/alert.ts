/*
 * Opens the system's alert, with its buttons wrapped so that `cancelAlerts` can redirect their
 * answers.
 */
import { Alert } from 'react-native';
import { untilCancelled } from './alertAnswers';

export type { AlertButton, AlertOptions } from 'react-native';

export const alert: typeof Alert.alert = (title, message, buttons, options) =>
  Alert.alert(title, message, buttons && untilCancelled(buttons), options);

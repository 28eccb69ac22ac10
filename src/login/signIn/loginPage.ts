import type { Ref } from 'react';
import type { TextInput } from 'react-native';

/** What every page with a text field takes from the login. */
export interface LoginPageProps {
  /** The page shows now: only then it answers the back key. */
  isCurrentLoginScreen: boolean;
  keyboardBeingShown: boolean;
  onBack: () => void;
  /** The login focuses the field once the page has slid in. */
  textInputRef: Ref<TextInput>;
}

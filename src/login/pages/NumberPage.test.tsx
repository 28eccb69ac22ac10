import { fireEvent, render, screen } from '@testing-library/react';
import { type ComponentProps, createRef } from 'react';
import type { TextInput } from 'react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { safeAreaMetrics } from '../../../scripts/test/layout';
import { NumberPage } from './NumberPage';

const page = (props: Partial<ComponentProps<typeof NumberPage>>) => (
  <SafeAreaProvider initialMetrics={safeAreaMetrics}>
    <NumberPage
      operation="sign_in"
      authTypeConfig="email_primary_phone_secondary"
      usePasswordForPhoneAuth
      isCurrentLoginScreen
      keyboardBeingShown={false}
      phoneInputRef={createRef<TextInput>()}
      emailInputRef={createRef<TextInput>()}
      onBack={() => {}}
      onContinueWithPhone={() => {}}
      onContinueWithPhoneAndPassword={() => {}}
      onContinueWithEmail={() => {}}
      {...props}
    />
  </SafeAreaProvider>
);
const getEmail = () => screen.queryByPlaceholderText<HTMLInputElement>('Email address')?.value;

test('remote values that come late change the page only where nobody is typing, or for what is no longer offered', () => {
  const { rerender } = render(page({ isCurrentLoginScreen: false }));
  rerender(page({ isCurrentLoginScreen: false, authTypeConfig: 'phone_primary_email_secondary' }));
  expect(getEmail()).toBeUndefined();

  rerender(page({}));
  fireEvent.click(screen.getByText('Use email instead'));
  fireEvent.change(screen.getByPlaceholderText('Email address'), { target: { value: 'ada@' } });
  rerender(page({ authTypeConfig: 'email' }));
  expect(getEmail()).toBe('ada@');
  rerender(page({ authTypeConfig: 'phone' }));
  expect(getEmail()).toBeUndefined();
  rerender(page({ authTypeConfig: 'email_primary_phone_secondary', operation: 'create_account' }));
  expect(getEmail()).toBe('ada@');
});

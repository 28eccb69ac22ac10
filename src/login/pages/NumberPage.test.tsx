/*
 * Renders NumberPage against the test backend and checks two things that depend on timing: which
 * field stays when the props change under it, and what happens to an answer that comes after the
 * text has changed. The helper page() fills in all props, so that each test names just those it is
 * about.
 */
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react';
import { type ComponentProps, createRef } from 'react';
import type { TextInput } from 'react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { startTestBackend } from '../../../scripts/test/backend';
import { safeAreaMetrics } from '../../../scripts/test/layout';
import { delay } from '../../core/async';
import { NumberPage } from './NumberPage';

const backend = startTestBackend();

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
/**
 * Gives undefined where the address field isn't on the page, but '' where it is there and empty.
 */
const getEmail = () => screen.queryByPlaceholderText<HTMLInputElement>('Email address')?.value;

test('remote values that come late change the page only where nobody is typing, or for what is no longer offered', () => {
  const { rerender } = render(page({ isCurrentLoginScreen: false }));
  rerender(page({ isCurrentLoginScreen: false, authTypeConfig: 'phone_primary_email_secondary' }));
  expect(getEmail()).toBeUndefined();

  // The page shows now and its operation is the same, so it stays with the phone although the
  // config puts the address first; hence the click that follows.
  rerender(page({}));
  fireEvent.click(screen.getByText('Use email instead'));
  fireEvent.change(screen.getByPlaceholderText('Email address'), { target: { value: 'ada@' } });
  rerender(page({ authTypeConfig: 'email' }));
  expect(getEmail()).toBe('ada@');
  rerender(page({ authTypeConfig: 'phone' }));
  expect(getEmail()).toBeUndefined();
  // A new operation resets the mode even on the current page. The address is back because
  // NumberPage holds it, not the field that was unmounted.
  rerender(page({ authTypeConfig: 'email_primary_phone_secondary', operation: 'create_account' }));
  expect(getEmail()).toBe('ada@');
});

test('an address that is corrected while the server is asked about it leads on only once it is submitted again', async () => {
  const onContinueWithEmail = jest.fn();
  const mend = backend().outages.start('validateEmailAddress', { delayMs: 300 });
  render(page({ operation: 'create_account', onContinueWithEmail }));
  const type = (value: string) =>
    fireEvent.change(screen.getByPlaceholderText('Email address'), { target: { value } });
  type('zoe@exmaple.com');
  fireEvent.click(screen.getByText('Continue'));
  type('zoe@example.com');
  // Waits well past the delay of 300 ms, so the answer about the first address has come and been
  // dropped.
  await act(() => delay(600));
  expect(onContinueWithEmail).not.toHaveBeenCalled();
  mend();
  fireEvent.click(screen.getByText('Continue'));
  await waitFor(() => expect(onContinueWithEmail).toHaveBeenCalledWith('zoe@example.com'));
});

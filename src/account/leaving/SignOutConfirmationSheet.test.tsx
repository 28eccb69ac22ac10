/*
 * Checks that a sign-out under way keeps the back key from reaching the page beneath the sheet,
 * and that the key gets through again otherwise. The sheet's content is rendered directly with
 * isLeaving set, so no real sign-out runs.
 */
import { act, fireEvent, render, screen } from '@testing-library/react';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { QueryProvider } from '../../core/queryCache';
import { addBackKeyListener } from '../../native/backKey';
import { AuthProvider } from '../../session/AuthProvider';
import { signOutSheet } from './SignOutConfirmationSheet';

/**
 * AuthProvider asks for these; they do nothing here.
 */
const accountData = {
  startWidget: async () => {},
  clearWidget: async () => {},
  clearGroupsDatabase: async () => {},
};
const metrics = {
  frame: { x: 0, y: 0, width: 412, height: 915 },
  insets: { top: 0, bottom: 0, left: 0, right: 0 },
};

test('the back key closes nothing while a sign-out runs', async () => {
  // Plays the page beneath: it listens before the sheet is rendered, and true says that it handled
  // the press.
  const closePage = jest.fn(() => true);
  addBackKeyListener(closePage);
  const sheet = (isLeaving: boolean) => (
    <SafeAreaProvider initialMetrics={metrics}>
      <QueryProvider>
        <AuthProvider accountData={accountData} onReady={() => {}}>
          <signOutSheet.Content isLeaving={isLeaving} />
        </AuthProvider>
      </QueryProvider>
    </SafeAreaProvider>
  );
  const { rerender } = await act(async () => render(sheet(true)));
  expect(screen.queryByText('Cancel')).toBeNull();
  fireEvent.keyDown(window, { key: 'Escape' });
  expect(closePage).not.toHaveBeenCalled();

  rerender(sheet(false));
  fireEvent.keyDown(window, { key: 'Escape' });
  // The count covers both presses, so exactly one means that the first was held back.
  expect(closePage).toHaveBeenCalledTimes(1);
});

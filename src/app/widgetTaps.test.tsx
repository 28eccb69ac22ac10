/*
 * Taps the widget while the whole App is drawn and follows the catch-up from its status to its
 * cards. A small component takes the place of the home screen, uses the history and groups of the
 * app's providers and draws CatchUp. Each test starts on a reset backend with ben signed in, the
 * feature switched on and the widget refreshed.
 */
import '../../scripts/test/layout';
import { act, render, screen, waitFor } from '@testing-library/react';
import { Text } from 'react-native';
import { groupsIn } from '../../backend/groups';
import { READY_PASSWORD } from '../../backend/readyPeople';
import { startTestBackend } from '../../scripts/test/backend';
import { override } from '../core/remoteConfig/service';
import { friendsSheet } from '../friendsPage/friendsSheet';
import { groupDetailsSheet } from '../groups/details/groupDetailsSheet';
import { conversationPickerSheet } from '../groups/picker/conversationPickerSheet';
import { CatchUp } from '../home/CatchUp';
import { useGroups } from '../messaging/groups/GroupsProvider';
import { useHistory } from '../moments/store/HistoryProvider';
import { useHistoryFeed } from '../moments/store/useHistoryFeed';
import { signInWithEmailAndPassword, signOut } from '../native/auth';
import { phone } from '../native/browser/phone';
import { openFromWidget } from '../native/widgetEvents.web';
import { editNameSheet } from '../profile/EditNameSheet';
import { closeAllSheets, openSheet } from '../ui/sheets/openSheets';
import { brivetWidgetClear, brivetWidgetRefresh } from '../widget/widgetBridge';
import App from './App';

/**
 * Set anew whenever MockHome draws, which lets getStatus read the latest status from outside
 * React.
 */
let mockHistory: ReturnType<typeof useHistory>;
const doNothing = () => {};
function MockHome() {
  mockHistory = useHistory();
  useHistoryFeed(doNothing);
  return (
    <>
      <Text>Home</Text>
      <Text>{useGroups().length > 0 && 'Groups are here'}</Text>
      <CatchUp />
    </>
  );
}
// Jest lifts this call above the imports. MockHome is named only inside the inner arrow function,
// so it is looked up when the screen draws and not when the mock is made.
jest.mock('../home/HomeStack', () => ({ HomeStack: () => <MockHome /> }));

const backend = startTestBackend();
const findCards = () => screen.findByRole('dialog', { name: "You've got new Brivets!" });
const getStatus = () => mockHistory.catchUp.phase.status;

beforeEach(async () => {
  for (const channel of ['log', 'warn', 'error'] as const) jest.spyOn(console, channel).mockReturnValue();
  await backend().reset();
  await override({ android_catch_up_enabled: true });
  await act(() => signInWithEmailAndPassword('ben@example.com', READY_PASSWORD));
  await brivetWidgetRefresh();
});
afterEach(async () => {
  await act(() => signOut());
  await brivetWidgetClear();
});

test('the widget brings its cards at once, unless a sheet stays open or people are being chosen in it', async () => {
  await act(async () => render(<App />));
  await screen.findByText('Groups are here');
  for (const sheet of [friendsSheet, conversationPickerSheet, editNameSheet]) {
    act(() => openSheet(sheet));
    await screen.findByRole('dialog');
    await act(openFromWidget);
    expect(getStatus()).toBe('idle');
    act(closeAllSheets);
    // Without this wait the next findByRole could find the sheet that is still closing.
    await waitFor(() => expect(screen.queryByRole('dialog')).toBeNull());
  }
  // Unlike the three sheets above, an open groupDetailsSheet doesn't keep the cards from coming.
  const groupId = groupsIn(backend()).listOf('ben')[0]?.id ?? '';
  act(() => openSheet(groupDetailsSheet, { groupId }));
  await screen.findByRole('dialog');
  await act(openFromWidget);
  await findCards();
});

test('cards that have no network come at the next tap, not minutes after the first', async () => {
  phone.online = false;
  await act(async () => render(<App />));
  await screen.findByText('Home');
  // Installed before the tap, so the timers it sets are fake. With advanceTimers they also move
  // along with real time, and work that waits on a short timer doesn't hang.
  jest.useFakeTimers({ advanceTimers: true });
  await act(openFromWidget);
  expect(getStatus()).toBe('preparing');
  act(() => jest.advanceTimersByTime(8000));
  expect(getStatus()).toBe('idle');
  jest.useRealTimers();
  phone.online = true;
  await act(openFromWidget);
  await findCards();
});

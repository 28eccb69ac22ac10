import { act, renderHook, waitFor } from '@testing-library/react';
import { phone } from '../../../native/browser/phone';
import { sent } from '../../../native/browser/sentRecord';
import { changeIcon, getIcon } from '../../../native/changeIcon';
import { sharedStorage } from '../../../native/sharedStorage';
import { useAppIcon } from './useAppIcon';

// The phone object is shared, and the first test leaves it refusing changes, so it is set back
// before each test.
beforeEach(() => {
  phone.changesIcon = true;
  jest.spyOn(console, 'error').mockImplementation(() => {});
});

const open = () => renderHook(useAppIcon).result;
const selected = (picker: ReturnType<typeof open>) => picker.current.selected;

test('a pick shows at once, holds against a late answer, and goes back when the phone refuses it', async () => {
  await changeIcon('FlatBlue');
  let answer: (icon: string) => void = () => {};
  // Must come before `open()`, since the hook reads the icon when it mounts. The held answer then
  // arrives after the pick.
  jest.spyOn(sharedStorage, 'get').mockReturnValueOnce(new Promise((resolve) => (answer = resolve)));
  const picker = open();
  await act(() => picker.current.pick('NeonPink'));
  await act(async () => answer('FlatBlue'));
  expect([selected(picker), await getIcon()]).toEqual(['NeonPink', 'NeonPink']);

  phone.changesIcon = false;
  // NeonPink is in use by now, so that is where the mark must return, not to FlatBlue.
  await act(() => picker.current.pick('Tunnel'));
  expect(picker.current).toMatchObject({ selected: 'Tunnel', isChanging: true });
  await waitFor(() => expect(picker.current).toMatchObject({ selected: 'NeonPink', isChanging: false }));
});

test('an icon that is no longer on offer gives way to the standard one', async () => {
  await changeIcon('YearOfTheHorse');
  const picker = open();
  expect(picker.current.icons).not.toContain('YearOfTheHorse');
  await waitFor(async () => expect(await getIcon()).toBe('Default'));
  await waitFor(() => expect(selected(picker)).toBe('Default'));
  expect(JSON.stringify(sent)).toContain('"previous_icon":"year_of_the_horse"');
});

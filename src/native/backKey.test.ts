/*
 * Checks in which order back handlers are asked, once through the Escape key and once through the
 * browser's history. Both tests share the `pressed` list and the page's one history, so an entry
 * pushed in the first is still there in the second.
 */
import { waitFor } from '@testing-library/react';
import { BackHandler } from 'react-native';
import { addBackKeyListener } from './backKey';

const pressed: string[] = [];
const listen = (name: string, consumes: boolean) =>
  addBackKeyListener(() => {
    pressed.push(name);
    return consumes;
  });
const press = () => {
  pressed.length = 0;
  const event = new KeyboardEvent('keydown', { key: 'Escape', cancelable: true });
  window.dispatchEvent(event);
  return event.defaultPrevented;
};

test('asks the newest handler first and stops at the one that takes the press', async () => {
  const stop = [listen('page', true), listen('sheet', true), listen('watcher', false)];
  // `void` makes the answer undefined, which isn't true, so the press goes on to the watcher.
  const library = BackHandler.addEventListener('hardwareBackPress', () => void pressed.push('library'));

  expect(press()).toBe(true);
  expect(pressed).toEqual(['library', 'watcher', 'sheet']);

  library.remove();
  stop[1]?.();
  press();
  expect(pressed).toEqual(['watcher', 'page']);

  for (const remove of stop) remove();
  expect(press()).toBe(false);
});

test("the browser's back button stays on the page while a handler takes it, and leaves when none does", async () => {
  const start = history.length;
  const stop = listen('page', true);
  for (let time = 1; time <= 2; time++) {
    pressed.length = 0;
    history.back();
    await waitFor(() => expect(pressed).toEqual(['page']));
    expect(history.state).toEqual({ brivet: 'back key' });
  }
  // Each round replaces the entry that was left, so the length stays 2, whether or not the first
  // test ran before.
  expect(history.length).toBe(Math.max(start, 2));

  stop();
  history.back();
  await waitFor(() => expect(history.state).toBeNull());
});

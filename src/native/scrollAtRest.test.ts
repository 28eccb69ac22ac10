/*
 * Plays scrolls, touches and a key press on a plain div under fake timers, and checks the order in
 * which `useScrollAtRest` reports drags and rests. The steps share one view and one hook, so each
 * starts from the state the last one left.
 */
import { fireEvent, renderHook } from '@testing-library/react';
import type { LayoutChangeEvent } from 'react-native';
import { useScrollAtRest } from './scrollAtRest';

test('tells a drag from a movement by code, and both when they have come to rest', () => {
  jest.useFakeTimers();
  const seen: string[] = [];
  const { result } = renderHook(() =>
    useScrollAtRest({
      onDragStart: () => seen.push('drag'),
      onRest: ({ y }) => seen.push(`rest at ${y}`),
    }),
  );
  const view = document.createElement('div');
  const child = view.appendChild(document.createElement('div'));
  result.current.onLayout?.({ nativeEvent: { target: view } } as unknown as LayoutChangeEvent);

  const scrollTo = (y: number) => {
    view.scrollTop = y;
    fireEvent.scroll(view);
  };
  scrollTo(100);
  scrollTo(200);
  // A child's scroll bubbles up to the view but must not count as its own.
  fireEvent.scroll(child, { bubbles: true });
  jest.runAllTimers();
  expect(seen).toEqual(['rest at 200']);

  fireEvent.touchStart(view);
  scrollTo(250);
  scrollTo(300);
  jest.runAllTimers();
  expect(seen).toEqual(['rest at 200', 'drag', 'rest at 300']);

  seen.length = 0;
  fireEvent.touchStart(view);
  // Holding still for longer than the 300 ms allowed after letting go must still make the next
  // scroll a drag.
  jest.advanceTimersByTime(1000);
  scrollTo(320);
  fireEvent.touchStart(view, { touches: [{}] });
  scrollTo(350);
  fireEvent.touchEnd(view, { touches: [] });
  fireEvent.touchStart(view, { touches: [{}] });
  // Rest is reported with the finger still down, so the scroll to 400 begins a second drag.
  jest.runAllTimers();
  scrollTo(400);
  fireEvent.touchEnd(view, { touches: [] });
  jest.runAllTimers();
  expect(seen).toEqual(['drag', 'rest at 350', 'drag', 'rest at 400']);

  // A key scrolls what was pressed last, though the focus is nowhere.
  seen.length = 0;
  document.body.append(view);
  view.style.overflowY = 'auto';
  // jsdom lays nothing out, so the view needs a height to count as scrollable.
  Object.defineProperty(view, 'scrollHeight', { value: 999 });
  fireEvent.pointerDown(child);
  fireEvent.keyDown(document.body, { key: 'ArrowDown' });
  scrollTo(450);
  jest.runAllTimers();
  expect(seen).toEqual(['drag', 'rest at 450']);
  jest.useRealTimers();
});

/*
 * Checks which keys are held back when the focus lies in a view that can't scroll. Each row names
 * the focused element, the keys whose default is prevented and those that get through.
 */
import { fireEvent } from '@testing-library/react';
import { keepKeysFromLockedViews } from './keyScrolling';

test.each([
  ['a slider', [' ', 'ArrowDown', 'ArrowRight', 'PageDown'], []],
  ['a button', ['ArrowDown', 'ArrowRight', 'PageDown'], [' ']],
  ['a field', [], [' ', 'ArrowDown', 'ArrowRight', 'PageDown']],
  ['a list', ['ArrowRight'], [' ', 'ArrowDown', 'PageDown']],
])('%s in a locked page', (name, kept, passed) => {
  keepKeysFromLockedViews();
  document.body.innerHTML = `<div style="overflow: hidden">
    <div aria-label="a slider" role="slider"></div>
    <div aria-label="a button" role="button"></div>
    <textarea aria-label="a field"></textarea>
    <div aria-label="a list" style="overflow-y: auto"></div>
  </div>`;
  // The simulated page measures nothing.
  for (const view of document.querySelectorAll('div'))
    Object.defineProperty(view, 'scrollHeight', { value: 99 });
  const focused = document.querySelector(`[aria-label="${name}"]`) as Element;
  const isPassed = (key: string) => fireEvent.keyDown(focused, { key });
  // In the list, a height of 99 leaves room downwards but the width leaves none: ArrowDown passes,
  // ArrowRight is held back.
  expect([...kept, ...passed].filter(isPassed)).toEqual(passed);
});

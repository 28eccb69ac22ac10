/*
 * Runs one table of states against both button components, so the two must answer a click alike.
 * Each row gives the state's props and the exact list of calls expected from a single click.
 */
import { fireEvent, render, screen } from '@testing-library/react';
import { BrivetButton } from './BrivetButton';
import { BrivetButtonV2 } from './BrivetButtonV2';

const label = 'Save';

describe.each([
  ['first', BrivetButton],
  ['second', BrivetButtonV2],
])('the %s button', (_generation, Button) => {
  // In the `loading` row both handlers are given and the list is still empty: loading outranks the
  // explanation.
  test.each([
    ['enabled', {}, ['press']],
    ['disabled', { disabled: true }, []],
    ['disabled with an explanation', { disabled: true, onDisabledPress: true }, ['explain']],
    ['loading', { loading: true, disabled: true, onDisabledPress: true }, []],
  ])('%s', (_state, { onDisabledPress, ...state }: Record<string, boolean>, expected) => {
    const calls: string[] = [];
    render(
      <Button
        size="large"
        {...state}
        onPress={() => calls.push('press')}
        onDisabledPress={onDisabledPress ? () => calls.push('explain') : undefined}
      >
        {label}
      </Button>,
    );
    fireEvent.click(screen.getByRole('button', { name: label }));
    expect(calls).toEqual(expected);
  });
});

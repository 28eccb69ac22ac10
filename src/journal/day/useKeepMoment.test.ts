/*
 * Runs both ways of keeping a photo on a picture address of the test backend where the work is
 * expected to fail, and checks that the error toast appears and the status is back at idle, from
 * where another try can start.
 */
import { act, renderHook } from '@testing-library/react';
import { startTestBackend } from '../../../scripts/test/backend';
import type { HistoryEntry } from '../../moments/store/historyEntry';
import { useKeepMoment } from './useKeepMoment';

const backend = startTestBackend();

test.each(['share', 'download'] as const)(
  'a memory whose %s fails says so, and can be tried again',
  async (way) => {
    jest.spyOn(console, 'error').mockImplementation(() => {});
    const moment = { thumbnail_url: `${backend().url}/nowhere.jpg`, canonical_uid: 'm1' } as HistoryEntry;
    const { result } = renderHook(useKeepMoment);
    await act(() => result.current[way](moment));
    const toast = document.querySelector('[role=status]');
    expect(toast?.textContent).toBe('Something went wrong');
    toast?.remove();
    expect(result.current.status).toBe('idle');
  },
);

/*
 * Checks which moments reach the widget preview, and in what order the filters and the limit
 * apply.
 */
import type { HistoryEntry } from '../../../moments/store/historyEntry';
import { listWidgetMoments } from './listWidgetMoments';

test('shows the five newest photos from others, without those from people who are no friends', () => {
  const senders = ['ben', 'ada', 'stranger', 'ben', 'cleo', 'ben', 'cleo'];
  const moments = Object.fromEntries(
    senders.map((user, index) => [`${index}`, { canonical_uid: `${index}`, user } as HistoryEntry]),
  );
  const friendOf = (uid: string) => ({ uid, first_name: uid, last_name: '' });
  const friends = { ben: friendOf('ben'), cleo: friendOf('cleo') };
  const shown = listWidgetMoments({ sorted: ['lost', ...Object.keys(moments)], moments }, friends, 'ada');
  // 'lost' has no entry and '1' is the user's own. The limit then takes 0, 2, 3, 4 and 5; dropping
  // the stranger's '2' afterwards does not let '6' move up.
  expect(shown.map(({ moment }) => moment.canonical_uid)).toEqual(['0', '3', '4', '5']);
});

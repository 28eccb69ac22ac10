/*
 * Runs listReactors on four reactions, oldest first, in which one user sends the same emoji first
 * and last. The rotation of 3 proves that the later one was kept.
 */
import { listReactors } from './listReactors';

test('each person has one line, with each emoji once, the last one used first', () => {
  const reactions = ['ben 🔥', 'ada 👏', 'ben 😍', 'ben 🔥'].map((text, index) => {
    const [user = '', reaction = ''] = text.split(' ');
    return { uid: text, user, reaction, rotation: index, postItemUid: 'photo', createdAt: index };
  });
  expect(listReactors(reactions)).toMatchObject([
    { uid: 'ben', reactions: [{ reaction: '🔥', rotation: 3 }, { reaction: '😍' }] },
    { uid: 'ada', reactions: [{ reaction: '👏' }] },
  ]);
});

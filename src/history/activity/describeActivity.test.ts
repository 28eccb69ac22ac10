/*
 * Checks the sentence about sent emojis: repeats vanish within and across senders, a name of 22
 * characters is cut to 20 plus dots, and two senders become a count.
 */
import { describeReactions } from './describeActivity';

const from = (senderUid: string, ...emojis: string[]) => emojis.map((emoji) => ({ senderUid, emoji }));
const getName = (uid: string) => (uid === 'ben' ? 'Ben' : 'Bartholomew Maximilian');

test.each([
  [from('ben', '🔥', '💛', '🔥'), 'Ben sent 🔥 💛'],
  [from('max', '🔥'), 'Bartholomew Maximili... sent 🔥'],
  [[...from('ben', '🔥'), ...from('max', '💛', '🔥')], '2 friends sent 🔥 💛'],
])('says who sent which emojis', (reactions, text) => {
  expect(describeReactions(reactions, getName)).toBe(text);
});

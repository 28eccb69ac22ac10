/*
 * Creates a named group and lets its members write the fixed lines by turns, 17 minutes apart. The
 * variable time is the clock that groupsIn reads, so it must move on before each message is sent.
 * The id of the new group is returned.
 */
import type { Backend } from './backend';
import { groupsIn } from './groups';

const MINUTE = 60 * 1000;

const WORDS = [
  'Who is in for Saturday?',
  'Me! The lake again?',
  'I was thinking of the ridge, if it stays dry',
  'It will. I bring the flask',
  'Then I bring the cake 🍰',
  'Best group there is',
  'Train at 9:12, platform 4',
];

/** A group of people who have already written to each other, in turn. */
export function addSampleGroup(backend: Backend, { members, name }: { members: string[]; name: string }) {
  // With 7 lines the group starts 8 * 17 = 136 minutes ago, and the last line falls 34 minutes
  // ago.
  let time = Date.now() - (WORDS.length + 1) * 17 * MINUTE;
  const groups = groupsIn(backend, () => time);
  const [first = '', ...others] = members;
  const write = (content = '') => ({ type: 'text', content, intensity: null });
  const id = groups.create(
    first,
    others,
    { content: write(WORDS[0]), clientToken: `sample-${name}` },
    { name },
  );
  for (const [index, words] of WORDS.entries()) {
    // The first line was already sent as the opening message of create.
    if (index === 0) continue;
    time += 17 * MINUTE;
    const writer = members[index % members.length] as string;
    const message = groups.send(id, writer, write(words));
    if (message && index === 4) groups.addReaction(id, first, message.id, '😍');
  }
  for (const member of members) groups.markAsRead(id, member, time);
  return id;
}

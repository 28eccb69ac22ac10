/*
 * Runs the groups client against a test backend whose answers fail, come late or get lost, and
 * checks that a new group and its first text are neither doubled nor dropped. The draft's id
 * doubles as the client token, which links a group at the server to an earlier try. `unsentTexts`
 * outlives a single client, so closing one and opening the next plays the end and restart of the
 * app.
 */
import { waitFor } from '@testing-library/react';
import { friendshipsIn } from '../../../backend/friendships';
import { groupsIn } from '../../../backend/groups';
import { READY_PASSWORD } from '../../../backend/readyPeople';
import { startTestBackend } from '../../../scripts/test/backend';
import { createGroupsPhone } from '../../../scripts/test/groupsPhone';
import { SERVER_NEEDS } from '../../core/serverNeeds';
import { signInWithEmailAndPassword } from '../../native/auth';
import { unsentTexts } from '../unsentTexts';
import { groupsServer } from './groupsServer';

const backend = startTestBackend();

async function openApp() {
  // Aborting `life` is how a test ends the app, even with work still under way.
  const { client, life } = await createGroupsPhone(groupsServer);
  await client.start();
  return { ...client, close: () => life.abort() };
}

beforeEach(async () => {
  // The outages are deliberate, so what gets logged about them is kept out of the test's output.
  jest.spyOn(console, 'warn').mockImplementation();
  jest.spyOn(console, 'error').mockImplementation();
  await signInWithEmailAndPassword('ada@example.com', READY_PASSWORD);
});

test('a new group opens when the server makes it only after the connection broke', async () => {
  const app = await openApp();
  // Tied to `SERVER_NEEDS`, so the delay follows when that constant changes.
  const mend = backend().outages.start('createGroup', { finishesLateMs: SERVER_NEEDS / 2 });
  const draft = { draftGroupId: 'draft-late', users: ['ben'], name: null, text: 'Hello' };
  const id = await app.createGroupWithInitialMessage(draft);
  mend();
  const made = groupsIn(backend())
    .listOf('ben')
    .find((group) => group.id === id);
  expect(made?.latest_message?.client_token).toBe('draft-late');
  // Its chat may have been opened from the list meanwhile.
  expect(app.getMadeGroupId('draft-late')).toBe(id);
  await waitFor(() => expect(unsentTexts.list('ada')).toEqual([]));
  app.close();
});

test('a new group is made once, with the last text and name, through lost answers and the end of the app', async () => {
  // Counted first, so that `listGroups` can leave out the groups ada already has.
  const groupsBefore = groupsIn(backend()).listOf('ada').length;
  const draft = { draftGroupId: 'draft-1', users: ['ben'] };
  const app = await openApp();
  // Nor can her phone see that it was made.
  const letLook = backend().outages.start('getGroupsState', { fails: true });
  // The server does make the group here, which is why "Hello" shows up among the texts at the end.
  const loseNoMore = backend().outages.start('createGroup', { losesAnswer: true });
  const first = app.createGroupWithInitialMessage({ ...draft, name: null, text: 'Hello' });
  await expect(first).rejects.toThrow('got lost');
  expect(unsentTexts.takeRefused('ada', { kind: 'group', id: 'draft-1' })?.text).toBe('Hello');
  loseNoMore();

  const mend = backend().outages.start('createGroup', { fails: true });
  // Not awaited, since it can't succeed while `createGroup` fails. The pause below lets the try
  // begin before the app is closed.
  app.createGroupWithInitialMessage({ ...draft, name: 'Lake', text: 'Hello all' });
  await new Promise((resolve) => setTimeout(resolve, 100));
  app.close();

  const next = await openApp();
  // The server is still failing, so the group and its pending message can come from the phone
  // alone. Matching an array also checks its length: the two tries show as one group.
  expect(next.getState().groups).toMatchObject([{ name: 'Lake', latestMessage: { status: 'pending' } }]);
  mend();
  letLook();
  const listGroups = () => groupsIn(backend()).listOf('ada').slice(groupsBefore);
  await waitFor(() => expect(listGroups()).toMatchObject([{ name: 'Lake' }]));
  const id = listGroups()[0]?.id ?? '';
  const listTexts = () =>
    groupsIn(backend())
      .getPage(id, 'ada', { limit: 9, known: [] })
      .messages.map(({ content }) => (content as { content?: string }).content);
  // Newest first: the second text, an entry without `content`, as a notice of the new name would
  // be, and the "Hello" whose answer got lost.
  await waitFor(() => expect(listTexts()).toEqual(['Hello all', undefined, 'Hello']));
  await waitFor(() => expect(unsentTexts.list('ada')).toEqual([]));
  expect(next.getMadeGroupId('draft-1')).toBe(id);
  next.close();
});

/** What a former try has left at the server, whose answer got lost. */
const makeUnheard = (clientToken: string, users: string[]) =>
  groupsIn(backend()).create('ada', users, { content: { type: 'text', content: 'Hello' }, clientToken });

/**
 * Leaves what an app that was closed too early would have stored. Used with the same token as
 * `makeUnheard`, it belongs to that group.
 */
const leaveBehind = (clientToken: string, text: string, users: string[], isRefused = false) =>
  unsentTexts.add('ada', {
    clientToken,
    chat: { kind: 'group', id: clientToken },
    text,
    writtenAt: 0,
    newGroup: { name: 'Surprise', users },
    isRefused,
  });

test('a first text reaches nobody who was added to the group of a former try, however often it is sent', async () => {
  friendshipsIn(backend().documents).befriend('ada', 'dan');
  const users = ['ben', 'dan'];
  const groups = groupsIn(backend());
  const first = makeUnheard('draft-2', users);
  // More than the server gives at once.
  for (let i = 0; i < 101; i++) groups.send(first, 'ben', { type: 'text', content: 'Hi' });
  groups.addUser(first, 'ben', 'chloe');
  // A listed group carries its latest message, so comparing this list later would reveal a new
  // message to chloe as well as a new group.
  const seenByChloe = groups.listOf('chloe');

  const app = await openApp();
  const send = (text: string) =>
    app.createGroupWithInitialMessage({ draftGroupId: 'draft-2', users, name: 'Surprise', text });
  // The former try has already brought "Hello" to this group, so its id is the answer.
  expect(await send('Hello')).toBe(first);
  // This text is new and chloe is in the first group by now, so it needs a group without her.
  // Sending it again must find that same group.
  const second = await send('A cake for Chloé');
  expect(await send('A cake for Chloé')).toBe(second);
  await waitFor(() => expect(unsentTexts.list('ada')).toEqual([]));
  app.close();
  expect(groups.listOf('chloe')).toEqual(seenByChloe);

  // The same when the app was closed before it heard, and she is in the second group, too.
  groups.addUser(second, 'ben', 'chloe');
  // Taken anew, because being added to the second group has changed chloe's list.
  const seenByThen = groups.listOf('chloe');
  const sendAtStart = async (text: string) => {
    leaveBehind('draft-2', text, users);
    const next = await openApp();
    await waitFor(() => expect(unsentTexts.list('ada')).toEqual([]));
    next.close();
    return next.getMadeGroupId('draft-2');
  };
  expect(await sendAtStart('A cake for Chloé')).toBe(second);
  // With chloe in both earlier groups, another new text has to open a third one.
  const third = await sendAtStart('And a song');
  const ofDan = groups.listOf('dan').map(({ id }) => id);
  expect(ofDan.slice(-3)).toEqual([first, second, third]);
  expect(groups.listOf('chloe')).toEqual(seenByThen);
});

test('a refused first text is forgotten once its group shows up with it, and else waits in the input of that group', async () => {
  // `makeUnheard` sends "Hello" each time. So draft-3 finds its own text delivered, draft-4 finds
  // its group but with another text, and draft-5 has no group at all.
  leaveBehind('draft-3', 'Hello', ['ben'], true);
  makeUnheard('draft-3', ['ben']);
  leaveBehind('draft-4', 'Hello all', ['chloe', 'dan'], true);
  const ofThem = makeUnheard('draft-4', ['chloe', 'dan']);
  leaveBehind('draft-5', 'For others', ['ben', 'chloe'], true);
  const app = await openApp();
  app.setReachable(true);
  const left = [
    { text: 'For others', chat: { id: 'draft-5' } },
    { text: 'Hello all', chat: { id: ofThem } },
  ];
  // The length has to match too, so the text of draft-3 must be gone. That of draft-4 has moved
  // from the draft to the real group's id.
  await waitFor(() => expect(unsentTexts.list('ada')).toMatchObject(left));
  app.close();
});

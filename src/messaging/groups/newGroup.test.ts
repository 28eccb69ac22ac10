import { waitFor } from '@testing-library/react';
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
  const { client, life } = await createGroupsPhone(groupsServer);
  await client.start();
  return { ...client, close: () => life.abort() };
}

beforeEach(async () => {
  jest.spyOn(console, 'warn').mockImplementation();
  jest.spyOn(console, 'error').mockImplementation();
  await signInWithEmailAndPassword('ada@example.com', READY_PASSWORD);
});

test('a new group opens when the server makes it only after the connection broke', async () => {
  const app = await openApp();
  const mend = backend().outages.start('createGroup', { finishesLateMs: SERVER_NEEDS / 2 });
  const draft = { draftGroupId: 'draft-late', users: ['ben'], name: null, text: 'Hello' };
  const id = await app.createGroupWithInitialMessage(draft);
  mend();
  const made = groupsIn(backend())
    .listOf('ben')
    .find((group) => group.id === id);
  expect(made?.latest_message?.client_token).toBe('draft-late');
  await waitFor(() => expect(unsentTexts.list('ada')).toEqual([]));
  app.close();
});

test('a new group is made once, with the last text and name, through lost answers and the end of the app', async () => {
  const groupsBefore = groupsIn(backend()).listOf('ada').length;
  const draft = { draftGroupId: 'draft-1', users: ['ben'] };
  const app = await openApp();
  // Nor can her phone see that it was made.
  const letLook = backend().outages.start('getGroupsState', { fails: true });
  const loseNoMore = backend().outages.start('createGroup', { losesAnswer: true });
  const first = app.createGroupWithInitialMessage({ ...draft, name: null, text: 'Hello' });
  await expect(first).rejects.toThrow('got lost');
  expect(unsentTexts.takeRefused('ada', { kind: 'group', id: 'draft-1' })?.text).toBe('Hello');
  loseNoMore();

  const mend = backend().outages.start('createGroup', { fails: true });
  app.createGroupWithInitialMessage({ ...draft, name: 'Lake', text: 'Hello all' });
  await new Promise((resolve) => setTimeout(resolve, 100));
  app.close();

  const next = await openApp();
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
  await waitFor(() => expect(listTexts()).toEqual(['Hello all', undefined, 'Hello']));
  await waitFor(() => expect(unsentTexts.list('ada')).toEqual([]));
  expect(next.getMadeGroupId('draft-1')).toBe(id);
  next.close();
});

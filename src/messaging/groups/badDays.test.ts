import { randomUUID } from 'node:crypto';
import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import initSqlJs from 'sql.js';
import { openBackend } from '../../../backend/backend';
import { groupFunctions } from '../../../backend/functions/groups';
import { groupsIn } from '../../../backend/groups';
import { privateRecords } from '../../../backend/privateRecords';
import { addReadyPeople } from '../../../backend/readyPeople';
import { randomFrom } from '../../../scripts/test/randomFrom';
import { delay } from '../../core/async';
import type { Contract } from '../../core/contract';
import { clearMMKVUserData } from '../../core/MMKVStorage';
import { ServerRefusal } from '../../core/serverFunction';
import { queueStatements } from '../../native/database/queueStatements';
import { sqlJsConnection } from '../../native/database/sqlJsConnection';
import type { SqlDatabase } from '../../native/database/types';
import { unsentTexts } from '../unsentTexts';
import * as contract from './contract';
import type { GroupMessagesWindow } from './createChatWindows';
import { createGroupsClient, type GroupsClient } from './createGroupsClient';
import type { GroupMessage } from './group';
import type { GroupsServer } from './groupsServer';
import { prepareGroupsDatabase } from './storage/openGroupsDatabase';
import type { Connect } from './sync/followSocket';

// By hand: SCHEDULES=1000 npx jest badDays, and for a single one FIRST=1234 SCHEDULES=1.
const FIRST = Number(process.env.FIRST ?? 1);
const SCHEDULES = Number(process.env.SCHEDULES ?? 12);

const folder = mkdtempSync(join(tmpdir(), 'brivet-'));
const backend = openBackend({ folder, url: 'http://localhost' });

let createDatabase: () => SqlDatabase;

beforeAll(async () => {
  await addReadyPeople(backend);
  const { Database } = await initSqlJs({ locateFile: () => require('sql.js/dist/sql-wasm-browser.wasm') });
  createDatabase = () => queueStatements(sqlJsConnection(new Database()));
  jest.useFakeTimers({ doNotFake: ['nextTick', 'setImmediate', 'queueMicrotask', 'performance'] });
  jest.spyOn(console, 'error').mockImplementation();
});

afterAll(() => {
  jest.useRealTimers();
  rmSync(folder, { recursive: true });
});

const contracts: Record<keyof GroupsServer, Contract> = contract;

/** Lets at least so much time pass. Faster than Jest's own way, which takes a real millisecond for each timer. */
async function pass(ms: number) {
  const end = Date.now() + ms;
  while (Date.now() < end) {
    if (jest.getTimerCount() > 0) jest.advanceTimersToNextTimer();
    else jest.advanceTimersByTime(end - Date.now());
    await new Promise(setImmediate);
  }
}

type Random = ReturnType<typeof randomFrom>;

/** Between a phone and the server. Until `mend` hardly anything arrives as it was sent. */
function createNetwork(uid: string, random: Random) {
  let isBad = true;
  let isOnline = true;
  const happens = (inHowMany: number) => isBad && random.isOnce(inHowMany);
  const answersGetLost = random.pick([8, 8, 2]);
  const takeTime = () => delay(isBad ? random.upTo(random.pick([50, 50, 3000])) : 10);

  let runs = 0;

  async function call(name: keyof GroupsServer, payload: unknown) {
    const run = runs;
    await takeTime();
    // What a closed app had yet to send never leaves the phone.
    if (run !== runs) return new Promise(() => {});
    if (!isOnline || happens(8)) throw new Error('No network');
    const answer = await groupFunctions[name]?.run(payload, backend, { uid, signedInAt: 0 });
    const body = JSON.parse(JSON.stringify({ status: 200, ...(answer as object) }));
    await takeTime();
    if (!isOnline || happens(answersGetLost)) throw new Error('The answer got lost');
    if (body.status >= 400) throw new ServerRefusal(body.status, body.errors[0], body);
    return contracts[name].reply.parse(body);
  }

  const connect: Connect = ({ onOpen, onMessage, onClose }) => {
    let isOpen = true;
    const isDeaf = () => !isOpen || !isOnline;
    async function deliver(frame: string) {
      await takeTime();
      if (!isDeaf()) onMessage(frame);
    }
    const leave = backend.groupSockets.connect(uid, (frame) => {
      if (happens(12)) return close();
      // It dies without a word.
      if (happens(12)) return leave();
      deliver(happens(8) ? frame.slice(0, random.upTo(frame.length)) : frame);
      if (happens(5)) deliver(frame);
      if (happens(10)) deliver('{"type":"groupChatUpdate","group_id":"group","update":{"type":"newKind"}}');
      if (happens(10)) deliver('{"type":"newKind"}');
    });
    function close() {
      if (!isOpen) return;
      isOpen = false;
      leave();
      onClose();
    }
    takeTime().then(() => (isDeaf() ? close() : onOpen()));
    return close;
  };

  const server = Object.fromEntries(
    Object.keys(groupFunctions).map((name) => [
      name,
      (payload: unknown) => call(name as keyof GroupsServer, payload),
    ]),
  ) as unknown as GroupsServer;

  return {
    server,
    connect,
    endRun: () => void runs++,
    setOnline(online: boolean) {
      isOnline = online;
    },
    mend() {
      isBad = false;
      isOnline = true;
    },
  };
}

const textOf = ({ body }: GroupMessage) => (body.type === 'text' ? (body.content ?? '') : body.type);

/** Texts that somebody tried to delete. All others stay in sight once they were. */
const deleted = new Set<string>();

/** Cleo has no phone and stays in the group, so that somebody can always bring the others back. */
const CLEO = 'cleo';

async function createPhone(uid: string, friend: string, groupId: string, random: Random) {
  const network = createNetwork(uid, random);
  const clockError = random.pick([0, 0, 3_600_000, -3_600_000]);
  const clockRate = random.pick([0, 0, 0.5]);
  const startedAt = Date.now();
  const database = createDatabase();
  let run: AbortController;
  let client: GroupsClient;
  let chat: GroupMessagesWindow;
  const lost: GroupMessage[] = [];

  async function start() {
    await prepareGroupsDatabase(database, uid);
    run = new AbortController();
    client = createGroupsClient({
      uid,
      mode: 'enabled',
      database,
      ...network,
      now: () => Date.now() + clockError + clockRate * (Date.now() - startedAt),
      checkEveryMs: 30_000,
      signal: run.signal,
    });
    await client.start();
    client.setReachable(true);
    client.observeMessages(groupId, 1000, (window) => {
      const texts = new Set(window.messages.map(textOf));
      lost.push(...(chat?.messages ?? []).filter((message) => !texts.has(textOf(message))));
      chat = window;
    });
  }
  await start();

  const pickMessage = () => random.pick(chat?.messages.filter(({ status }) => status === 'sent') ?? []);
  const written: string[] = [];
  const write = () => {
    const text = `${uid} ${written.length}`;
    written.push(text);
    return text;
  };
  /** A new group that the person tries to make until it is there, with other words each time. */
  const startDraft = () => ({ draftGroupId: `draft-${randomUUID()}`, tries: 0, name: null as string | null });
  let draft = startDraft();
  let isMaking = false;
  const made: (typeof draft)[] = [];
  function countAsMade() {
    made.push(draft);
    draft = startDraft();
    isMaking = false;
  }
  /** Whoever wants nothing of a group any more doesn't see it even when they return. */
  let hasForgotten = false;
  const actions = {
    write: () => client.sendMessage({ groupId, text: write() }),
    leave() {
      const forgets = random.isOnce(3);
      hasForgotten ||= forgets;
      return client.removeUser(uid, groupId, forgets);
    },
    remove: () => client.removeUser(friend, groupId),
    add: () => client.addUser(friend, groupId),
    async comeBackToGroup() {
      groupsIn(backend).addUser(groupId, CLEO, uid);
    },
    async makeGroup() {
      if (isMaking) return;
      isMaking = true;
      draft.tries++;
      draft.name = random.pick(['Trip', 'Dinner', null]);
      try {
        await client.createGroupWithInitialMessage({ ...draft, users: [friend], text: `Try ${draft.tries}` });
        countAsMade();
      } catch {
        isMaking = false;
        unsentTexts.takeRefused(uid, { kind: 'group', id: draft.draftGroupId });
      }
    },
    react: () => client.addReaction(random.pick(['❤️', '😂', '🔥']), pickMessage().id, groupId),
    takeBack: () => client.removeReaction(pickMessage().id, groupId),
    delete() {
      const message = pickMessage();
      deleted.add(textOf(message));
      return client.deleteMessage(message.id, groupId);
    },
    rename: () => client.updateGroupName(random.pick(['Walks', 'Lake', null]), groupId),
    mute: () => client.toggleMute(random.isOnce(2), groupId),
    read: () => client.markAsRead(groupId),
    async goOffline() {
      network.setOnline(false);
      client.setReachable(false);
    },
    async comeBack() {
      network.setOnline(true);
      client.setReachable(true);
    },
    async restart() {
      run.abort();
      network.endRun();
      // The next start goes on with it.
      if (isMaking) countAsMade();
      else draft = startDraft();
      await start();
    },
  };
  const habits = [
    'write',
    'write',
    'write',
    'react',
    'react',
    'takeBack',
    'delete',
    'rename',
    'mute',
    'read',
    'leave',
    'remove',
    'add',
    'comeBackToGroup',
    'comeBackToGroup',
    'makeGroup',
  ];
  const mishaps = ['goOffline', 'comeBack', 'restart'];

  return {
    act() {
      const name = random.pick([...habits, ...mishaps]) as keyof typeof actions;
      const needsMessage = ['react', 'takeBack', 'delete'].includes(name);
      // What fails on such a day the person hears from the app.
      if (!needsMessage || pickMessage()) actions[name]().catch(() => {});
    },
    calmDown() {
      network.mend();
      client.setReachable(true);
    },
    stop: () => run.abort(),
    see() {
      const group = client.getState().groups.find(({ id }) => id === groupId);
      const members = group?.users.map(({ userId }) => userId).sort();
      const unsent = unsentTexts.list(uid);
      const refused = unsent.flatMap(({ isRefused, text }) => (isRefused ? text : []));
      return {
        name: group?.name,
        muted: group?.muted,
        members,
        latest: group?.latestMessage?.id,
        messages: chat.messages.map((message) => ({
          id: message.id,
          senderId: message.senderId,
          text: textOf(message),
          reactions: message.reactions
            .filter(() => members?.includes(uid))
            .map(({ userId, emoji }) => `${userId} ${emoji}`)
            .sort(),
          status: message.status,
        })),
        unsent: unsent.filter(({ isRefused }) => !isRefused),
        lost: hasForgotten
          ? []
          : lost.map(textOf).filter((text) => !deleted.has(text) && !refused.includes(text)),
        misshapen: made.filter((one) => !isOnServer(uid, one)),
        // Each is with the server or back in its writer's hands.
        astray: written.filter(
          (text) =>
            !deleted.has(text) && countOnServer(CLEO, groupId, text) !== (refused.includes(text) ? 0 : 1),
        ),
      };
    },
  };
}

const listOnServer = (uid: string, groupId: string) =>
  groupsIn(backend).getPage(groupId, uid, { limit: 1000, known: [] }).messages;

const countOnServer = (uid: string, groupId: string, text: string) =>
  listOnServer(uid, groupId).filter(({ content }) => (content as { content?: string }).content === text)
    .length;

/** Whether a group was made once and has the last words that its maker tried. */
function isOnServer(
  uid: string,
  { draftGroupId, tries, name }: { draftGroupId: string; tries: number; name: string | null },
) {
  const id = groupsIn(backend).findCreated(uid, draftGroupId) ?? '';
  const group = groupsIn(backend)
    .listOf(uid)
    .find((one) => one.id === id);
  return group?.name === name && countOnServer(uid, id, `Try ${tries}`) === 1;
}

const nothing = { misshapen: [], messages: [], unsent: [], lost: [], astray: [] };

/** The same from the server's own records. */
function seeOnServer(uid: string, groupId: string) {
  const group = groupsIn(backend)
    .listOf(uid)
    .find(({ id }) => id === groupId);
  if (!group) return nothing;
  const { name, muted, users } = group;
  const members = users.map(({ user_id }) => user_id).sort();
  const messages = listOnServer(uid, groupId);
  return {
    ...nothing,
    name,
    muted,
    members,
    latest: messages.length > 0 ? expect.any(String) : undefined,
    messages: messages.map(({ id, user_id, content, reactions }) => {
      const { type, content: text } = content as { type: string; content?: string };
      return {
        id,
        senderId: user_id,
        text: type === 'text' ? text : type,
        // Whoever has left sees them as they were, which the server doesn't know any more.
        reactions: (reactions ?? [])
          .filter(() => members.includes(uid))
          .map((reaction) => `${reaction.user_id} ${reaction.emoji}`)
          .sort(),
        status: 'sent',
      };
    }),
  };
}

const seeds = Array.from({ length: SCHEDULES }, (_, index) => FIRST + index);

test.each(seeds)('After bad days both phones show what the server holds (%i)', async (seed) => {
  deleted.clear();
  const random = randomFrom(seed);
  const first = { content: { type: 'text', content: 'Hello' }, clientToken: `first-${seed}` };
  const groupId = groupsIn(backend).create('ada', ['ben', CLEO], first);
  const phones = [
    await createPhone('ada', 'ben', groupId, random),
    await createPhone('ben', 'ada', groupId, random),
  ];
  for (let step = 0; step < 60; step++) {
    random.pick(phones).act();
    await pass(random.upTo(random.pick([20, 500, 20_000])));
  }
  for (const phone of phones) phone.calmDown();
  await pass(120_000);

  const seen = phones.map((phone) => phone.see());
  const held = ['ada', 'ben'].map((uid) => seeOnServer(uid, groupId));
  for (const phone of phones) phone.stop();
  const groups = privateRecords(backend.documents, 'groups');
  for (const { id } of groups.list()) groups.delete(id);
  clearMMKVUserData();
  expect(seen).toEqual(held);
});

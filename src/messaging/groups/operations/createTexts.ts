import { randomUUID } from 'expo-crypto';
import { timeout } from '../../../core/async';
import { ensureDone } from '../../../core/ensureDone';
import { keepTrying } from '../../../core/keepTrying';
import { logger } from '../../../core/logger';
import { withConservativeRetry } from '../../../core/retry';
import { ServerRefusal } from '../../../core/serverFunction';
import { SERVER_NEEDS } from '../../../core/serverNeeds';
import { logGroupCreated } from '../../../telemetry/events/conversations';
import { createTextSender } from '../../createTextSender';
import { type UnsentText, unsentTexts } from '../../unsentTexts';
import type { WireGroup, WireMessage } from '../contract';
import { findExistingGroupMatch } from '../findExistingGroupMatch';
import { readGroup } from '../group';
import { byActivity } from '../groupReadState';
import { hasGroupNameChanged } from '../members/groupTitle';
import { getBodyText, readMessageBody } from '../messageBody';
import type { ClientCore } from './core';

type NewGroup = NonNullable<UnsentText['newGroup']>;

/** Somebody waits for it and can do nothing else meanwhile. */
const CREATE_PATIENCE_MS = 15_000;

interface NewText {
  text: string;
  groupId: string;
  /** The moment that it answers. */
  momentId?: string;
}

interface DraftGroup {
  /** Under which its chat already shows. */
  draftGroupId: string;
  name: string | null;
  /** All members but the user. */
  users: readonly string[];
  text: string;
}

/** Whether a first text is among these messages, in whichever of its groups. */
const holds = (messages: readonly WireMessage[], { clientToken, text }: UnsentText) =>
  messages.some(
    ({ client_token, content }) =>
      client_token?.startsWith(clientToken) && getBodyText(readMessageBody(content)) === text,
  );

/** What the user writes to groups. It shows at once and waits for the network. */
export function createTexts(core: ClientCore) {
  const { uid, server, storage, sync, show, inBackground, now, signal } = core;
  /** Of the groups that were made in this run. */
  let firstTexts: readonly UnsentText[] = [];
  const isFirst = (token: string) => firstTexts.some(({ clientToken }) => clientToken === token);

  /** Which groups the drafts have become, of this run and of the last. */
  const madeGroups = new Map<string, string>();

  const sender = createTextSender({
    uid,
    kind: 'group',
    signal,
    async deliver(unsent) {
      const { chat, clientToken, text, momentUid, newGroup } = unsent;
      // Left behind by the last run.
      if (newGroup) {
        const group = await makeGroup(unsent, newGroup);
        return settle(group, unsent, newGroup);
      }
      await server.groupChatOp({
        type: 'sendMessage',
        group_id: chat.id,
        client_token: clientToken,
        intensity: null,
        message: text,
        moment_id: momentUid,
      });
      const hasArrived = await storage.hasMessageOf(chat.id, clientToken);
      if (!hasArrived) await keepTrying(sync.fetchAll, signal);
    },
  });

  const write = (groupId: string, text: string, momentUid?: string): UnsentText => ({
    clientToken: randomUUID(),
    chat: { kind: 'group', id: groupId },
    text,
    momentUid,
    writtenAt: now(),
  });

  function setFirstTexts(texts: readonly UnsentText[], groupId: string) {
    firstTexts = texts;
    inBackground(show([groupId]));
  }

  /**
   * The server answers a token that it knows with the group that a former try has made. Somebody may be in it by now
   * whom this text isn't for: then the text makes a group of its own, under a token that the next try derives again.
   */
  async function makeGroup(
    first: UnsentText,
    newGroup: NewGroup,
    token = first.clientToken,
  ): Promise<WireGroup> {
    const { name, users } = newGroup;
    const { group } = await server.createGroup({
      name,
      image_url: null,
      users,
      initial_message: { content: first.text, client_token: token, intensity: null },
    });
    await storage.saveGroups([group]);
    if (group.latest_message) {
      const messages = [group.latest_message];
      await storage.applyPage(group.id, { messages, removedIds: [], olderBefore: null });
    }
    await show([group.id]);
    inBackground(sync.fetchAll());
    const isRight = isOnlyFor(users, group) || holds(await readChat(group.id), first);
    return isRight ? group : makeGroup(first, newGroup, `${token}+`);
  }

  const isOnlyFor = (users: readonly string[], group: WireGroup) =>
    group.users.every(({ user_id }) => user_id === uid || users.includes(user_id));

  /** The group that people get who choose these friends. */
  async function findGroupOf(users: readonly string[]) {
    const groups = (await storage.listGroups()).map(readGroup).sort(byActivity);
    return findExistingGroupMatch(users, groups, uid);
  }

  /** Newest first, back to the text that made the group. */
  async function readChat(group_id: string, before_timestamp?: number): Promise<WireMessage[]> {
    const page = await server.getGroupMessages({ group_id, before_timestamp, limit: 100 });
    const older = page.before_timestamp ? await readChat(group_id, page.before_timestamp) : [];
    return [...(page.messages ?? []), ...older];
  }

  /** The group of a try whose answer got lost. */
  async function findMadeGroup(first: UnsentText) {
    await sync.fetchAll();
    return storage.findGroupOfText(first);
  }

  /** A former try, whose answer got lost, may have made the group with another text and name. */
  async function bringUpToDate(group: WireGroup, first: UnsentText, { name, users }: NewGroup) {
    // It holds the text, and what it is called is no longer up to its maker alone.
    if (!isOnlyFor(users, group)) return;
    const isMisnamed = hasGroupNameChanged(group.name, name);
    if (!isMisnamed && group.latest_message && holds([group.latest_message], first)) return;
    const messages = await readChat(group.id);
    // What somebody has called it since then stays.
    const isRenamed = messages.some(({ content }) => readMessageBody(content).type === 'groupNameChanged');
    if (isMisnamed && !isRenamed) {
      const renamed = await server.updateGroup({ group_id: group.id, name });
      await storage.saveGroups([renamed.group]);
    }
    if (holds(messages, first)) return;
    // First, so that an end of the app never leaves both behind.
    unsentTexts.remove(uid, first.clientToken);
    sender.send(write(group.id, first.text)).catch(logger.error);
  }

  /** Makes what the user wanted of a group that the server has. */
  function settle(group: WireGroup, first: UnsentText, newGroup: NewGroup) {
    madeGroups.set(first.chat.id, group.id);
    return bringUpToDate(group, first, newGroup).catch((error) => {
      // Whoever is no longer in it changes nothing there.
      if (!(error instanceof ServerRefusal)) throw error;
    });
  }

  return {
    /** Sends what the last run left behind. */
    resume: sender.resume,

    listUnsent: (groupId: string) =>
      [...firstTexts, ...unsentTexts.list(uid).filter(({ clientToken }) => !isFirst(clientToken))].filter(
        ({ chat, isRefused }) => chat.kind === 'group' && chat.id === groupId && !isRefused,
      ),

    /**
     * A refused first text may have made its group after all: then it belongs in no input any more. If its people have
     * another group by now, nobody can begin a new one with them, and it belongs in the input of that.
     */
    async forgetMade() {
      for (const text of unsentTexts.list(uid)) {
        if (!text.newGroup || !text.isRefused) continue;
        const isMade = await storage.findGroupOfText(text);
        const theirs = isMade ? undefined : await findGroupOf(text.newGroup.users);
        // By now it may be in an input again.
        const isTaken = (isMade || theirs) && unsentTexts.takeRefused(uid, text.chat);
        if (!isTaken || !theirs) continue;
        unsentTexts.add(uid, { ...text, chat: { kind: 'group', id: theirs.id }, newGroup: undefined });
      }
    },

    /** What has become of a new group that waited for the network. */
    getMadeGroupId: (draftGroupId: string) => madeGroups.get(draftGroupId),

    /** Rejects when the server refuses the text; `unsentTexts.takeRefused` gives it back to the input. */
    sendMessage: ({ text, groupId, momentId }: NewText) => sender.send(write(groupId, text, momentId)),

    /**
     * Gives the id of the new group, whose chat then holds the text. When the app ends before, the next start makes
     * the group.
     */
    async createGroupWithInitialMessage({ draftGroupId, name, users, text }: DraftGroup): Promise<string> {
      const newGroup = { name, users: [...users] };
      // One token for all tries: the server answers a second one with the group that the first has made.
      const first = { ...write(draftGroupId, text), clientToken: draftGroupId, newGroup };
      unsentTexts.add(uid, first);
      setFirstTexts([...firstTexts, first], draftGroupId);
      // The rest of it goes by while the server is asked what became of the call.
      const patience = timeout(CREATE_PATIENCE_MS - SERVER_NEEDS);
      try {
        const group = await withConservativeRetry(
          () =>
            ensureDone(
              () => Promise.race([makeGroup(first, newGroup), patience]),
              () => findMadeGroup(first),
            ),
          { shouldRetry: (error) => !(error instanceof ServerRefusal), patienceMs: CREATE_PATIENCE_MS },
        );
        const finish = async () => {
          await settle(group, first, newGroup);
          unsentTexts.remove(uid, draftGroupId);
        };
        inBackground(keepTrying(finish, signal));
        logGroupCreated({
          group: group.id,
          custom_name: name !== null,
          group_membership_count: users.length + 1,
        });
        return group.id;
      } catch (error) {
        // Nobody is left to hear of it.
        if (signal.aborted) return new Promise(() => {});
        // Back into the input, or that of the next draft for the same people: a notification may have led away from it.
        unsentTexts.markRefused(uid, draftGroupId);
        // After a success it stays in sight until the screen has moved on to the new group.
        setFirstTexts(
          firstTexts.filter((other) => other !== first),
          draftGroupId,
        );
        throw error;
      }
    },
  };
}

import { randomUUID } from 'expo-crypto';
import { timeout } from '../../../core/async';
import { keepTrying } from '../../../core/keepTrying';
import { withConservativeRetry } from '../../../core/retry';
import { ServerRefusal } from '../../../core/serverFunction';
import { logGroupCreated } from '../../../telemetry/events/conversations';
import { createTextSender } from '../../createTextSender';
import { type UnsentText, unsentTexts } from '../../unsentTexts';
import type { ClientCore } from './core';

/** Somebody waits for it and can do nothing else meanwhile. */
const CREATE_PATIENCE_MS = 15_000;

interface NewText {
  text: string;
  groupId: string;
  /** The moment that it answers. */
  momentId?: string;
}

interface NewGroup {
  /** Under which its chat already shows. */
  draftGroupId: string;
  name: string | null;
  /** All members but the user. */
  users: readonly string[];
  text: string;
}

/** What the user writes to groups. It shows at once and waits for the network. */
export function createTexts(core: ClientCore) {
  const { uid, server, storage, sync, show, inBackground, now, signal } = core;
  let firstTexts: readonly UnsentText[] = [];

  const sender = createTextSender({
    uid,
    kind: 'group',
    signal,
    async deliver({ chat, clientToken, text, momentUid }) {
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

  return {
    /** Sends what the last run left behind. */
    resume: sender.resume,

    listUnsent: (groupId: string) =>
      [...firstTexts, ...unsentTexts.list(uid)].filter(
        ({ chat, isRefused }) => chat.kind === 'group' && chat.id === groupId && !isRefused,
      ),

    /** Rejects when the server refuses the text; `unsentTexts.takeRefused` gives it back to the input. */
    sendMessage: ({ text, groupId, momentId }: NewText) => sender.send(write(groupId, text, momentId)),

    /** Gives the id of the new group, whose chat then holds the text. */
    async createGroupWithInitialMessage({ draftGroupId, name, users, text }: NewGroup): Promise<string> {
      const first = write(draftGroupId, text);
      setFirstTexts([...firstTexts, first], draftGroupId);
      const create = () =>
        server.createGroup({
          name,
          image_url: null,
          users: [...users],
          initial_message: { content: text, client_token: first.clientToken, intensity: null },
        });
      try {
        const { group } = await Promise.race([
          withConservativeRetry(create, { shouldRetry: (error) => !(error instanceof ServerRefusal) }),
          timeout(CREATE_PATIENCE_MS),
        ]);
        await storage.saveGroups([group]);
        if (group.latest_message) {
          await storage.applyPage(group.id, {
            messages: [group.latest_message],
            removedIds: [],
            olderBefore: null,
          });
        }
        await show([group.id]);
        inBackground(sync.fetchAll());
        logGroupCreated({
          group: group.id,
          custom_name: name !== null,
          group_membership_count: users.length + 1,
        });
        return group.id;
      } catch (error) {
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

import { z } from 'zod';
import { createUnsentList } from '../core/stores/unsentList';

const ChatSchema = z.object({
  /** A friend's chat is named by the friend's uid: it may not exist before the first text. */
  kind: z.enum(['friend', 'group']),
  id: z.string(),
});
export type Chat = z.output<typeof ChatSchema>;

const UnsentTextSchema = z.object({
  /** By this the server knows a text that it already has, however often it is sent. */
  clientToken: z.string(),
  chat: ChatSchema,
  text: z.string(),
  /** The moment that it answers. */
  momentUid: z.string().optional(),
  /** In milliseconds, by this phone's clock. */
  writtenAt: z.number(),
  /** The group that this first text makes: its name and all members but the user. Its chat is a draft until then. */
  newGroup: z.object({ name: z.string().nullable(), users: z.array(z.string()) }).optional(),
  /** The server said no: the text belongs back in its input. */
  isRefused: z.boolean().optional(),
});
export type UnsentText = z.output<typeof UnsentTextSchema>;

const isSameChat = (a: Chat, b: Chat) => a.kind === b.kind && a.id === b.id;

const { read, change, subscribe } = createUnsentList('texts', UnsentTextSchema);

/** The oldest one, of those about a moment if that is given. */
const findRefused = (uid: string, chat: Chat, momentUid?: string) =>
  read(uid).find(
    (text) => text.isRefused && isSameChat(text.chat, chat) && (!momentUid || text.momentUid === momentUid),
  );

/**
 * The texts that somebody wrote and the server doesn't have yet, in the order of writing. `createTextSender`
 * fills and empties this list.
 */
export const unsentTexts = {
  list: read,

  has: (uid: string, clientToken: string) => read(uid).some((text) => text.clientToken === clientToken),

  add: (uid: string, text: UnsentText) => change(uid, (texts) => [...texts, text]),

  remove: (uid: string, clientToken: string) =>
    change(uid, (texts) => texts.filter((text) => text.clientToken !== clientToken)),

  markRefused: (uid: string, clientToken: string) =>
    change(uid, (texts) =>
      texts.map((text) => (text.clientToken === clientToken ? { ...text, isRefused: true } : text)),
    ),

  findRefused,

  /**
   * Gives the oldest refused text of a chat back to its writer, once. Call it only when the input is empty:
   * when it opens, when it is emptied, and when `subscribe` tells of a change.
   */
  takeRefused(uid: string, chat: Chat): UnsentText | undefined {
    const refused = findRefused(uid, chat);
    if (refused) unsentTexts.remove(uid, refused.clientToken);
    return refused;
  },

  subscribe,
};

/*
 * Writes a conversation of several days between two people, with reactions and answers to moments.
 * The clock given to conversationsIn returns the variable time, which the loop sets before each
 * send. People are addressed by their place in the pair, so swapping the pair swaps all the roles.
 * The moments must be in the backend first, or the answers go out as ordinary messages.
 */
import type { Backend } from '../backend';
import { conversationsIn } from '../conversations';
import { momentsIn } from '../moments';

const MINUTE = 60 * 1000;

interface Line {
  /** Which of the two wrote it. */
  by: 0 | 1;
  /**
   * Minutes before the one start taken at the beginning: 3170 is a little under 53 hours ago. Keep
   * the lines in falling order, because they are sent as listed.
   */
  minutesAgo: number;
  text: string;
  /** From the other one. */
  reaction?: string;
  /** Which of the other's moments it answers: 0 for the latest. */
  answers?: number;
}

const LINES: Line[] = [
  { by: 1, minutesAgo: 3170, text: 'Made it up the ridge before breakfast' },
  { by: 0, minutesAgo: 3151, text: 'Before BREAKFAST?' },
  { by: 0, minutesAgo: 3150, text: '😳' },
  {
    by: 1,
    minutesAgo: 3148,
    text: 'You would have loved it. Fog below, sun above, and nobody there but two very confused goats',
    reaction: '😂',
  },
  { by: 0, minutesAgo: 3147, text: 'Take me next time' },
  { by: 1, minutesAgo: 3146, text: 'Deal' },
  { by: 1, minutesAgo: 1530, text: 'Did you get home alright?' },
  { by: 0, minutesAgo: 1527, text: 'Yes! Soaked, but it was worth it' },
  { by: 0, minutesAgo: 1526, text: 'Next time I check the forecast 😅', reaction: '😂' },
  { by: 1, minutesAgo: 1524, text: 'You say that every time' },
  { by: 0, minutesAgo: 112, text: 'That colour!! Did you touch it up?', answers: 0 },
  { by: 1, minutesAgo: 111, text: 'Not a bit' },
  { by: 1, minutesAgo: 110, text: 'It lasted two minutes and I nearly dropped the phone', reaction: '🔥' },
  { by: 1, minutesAgo: 55, text: 'Where is this?? I want to go', answers: 0 },
  { by: 0, minutesAgo: 53, text: 'Up behind the old mill, twenty minutes from the station' },
  { by: 0, minutesAgo: 52, text: 'Saturday?', reaction: '💛' },
  { by: 1, minutesAgo: 50, text: '🙌' },
  { by: 1, minutesAgo: 49, text: 'I bring the flask' },
];

/**
 * Counts messages only; a reaction belongs to its line and adds nothing. It follows LINES by
 * itself when a line is added.
 */
export const SAMPLE_MESSAGE_COUNT = LINES.length;

/** Lets two friends have written to each other for some days; both have read it all. */
export function addSampleConversation(backend: Backend, people: readonly [string, string]) {
  const start = Date.now();
  let time = start;
  const conversations = conversationsIn(backend.documents, () => time);
  // Keeps the order of listNews, from which the answers index is counted.
  const listMomentsOf = (sender: string, viewer: string) =>
    momentsIn(backend)
      .listNews(viewer, {})
      .filter(({ user }) => user === sender);
  for (const [index, { by, minutesAgo, text, reaction, answers }] of LINES.entries()) {
    time = start - minutesAgo * MINUTE;
    const sender = people[by];
    // The other one of the pair: for by 1 this is people[0]. The cast is needed because the
    // compiler sees only a computed index.
    const receiver = people[1 - by] as string;
    // Compared with undefined because 0 is a valid place and would fail a truth test. A place
    // beyond the end of the list also gives undefined.
    const moment = answers === undefined ? undefined : listMomentsOf(receiver, sender)[answers];
    // The token takes the line's index, from sample-0 on, so it differs for every line of the
    // conversation.
    const { uid, messageUid } = conversations.send(sender, receiver, {
      body: text,
      client_token: `sample-${index}`,
      reply_moment: moment?.canonical_uid,
      thumbnail_url: moment?.thumbnail_url,
    });
    // The receiver reacts, never the writer, and needs the ids that send has just returned.
    if (reaction) conversations.addReaction(uid, messageUid, receiver, reaction);
    for (const person of people) conversations.markAsRead(uid, person);
  }
}

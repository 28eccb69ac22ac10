/*
 * Writes a fixed conversation between two people into the backend, dated back from now. The
 * functions from conversationsIn read the clock through a closure over time, so the loop moves
 * time before it sends each line. Each line is sent, given its reaction if it has one, and marked
 * as read by both. The line that answers a moment finds one only if the receiver's moments were
 * added beforehand.
 */
import type { Backend } from './backend';
import { conversationsIn } from './conversations';
import { momentsIn } from './moments';

const MINUTE = 60 * 1000;

interface Line {
  /** Which of the two wrote it. */
  by: 0 | 1;
  /**
   * Counted back from one fixed start, so 1530 is 25 and a half hours ago. The lines must run from
   * large to small to keep time moving forward.
   */
  minutesAgo: number;
  text: string;
  /** From the other one. */
  reaction?: string;
  /**
   * Means a moment by the receiver, looked up among the news of the writer.
   */
  answersLatestMoment?: boolean;
}

const LINES: Line[] = [
  { by: 1, minutesAgo: 1530, text: 'Did you get home alright?' },
  { by: 0, minutesAgo: 1527, text: 'Yes! Soaked, but it was worth it' },
  { by: 0, minutesAgo: 1526, text: 'Next time I check the forecast 😅', reaction: '😂' },
  { by: 1, minutesAgo: 1524, text: 'You say that every time' },
  { by: 1, minutesAgo: 95, text: 'Where is this?? I want to go', answersLatestMoment: true },
  { by: 0, minutesAgo: 93, text: 'Up behind the old mill, twenty minutes from the station' },
  { by: 0, minutesAgo: 92, text: 'Saturday?', reaction: '💛' },
  { by: 1, minutesAgo: 90, text: '🙌' },
  { by: 1, minutesAgo: 89, text: 'I bring the flask' },
];

/** Lets two friends have written to each other since yesterday; both have read it all. */
export function addSampleConversation(backend: Backend, people: readonly [string, string]) {
  const start = Date.now();
  let time = start;
  const conversations = conversationsIn(backend.documents, () => time);
  const getLatestMomentOf = (sender: string, viewer: string) =>
    momentsIn(backend)
      .listNews(viewer, {})
      .find(({ user }) => user === sender);
  for (const [index, { by, minutesAgo, text, reaction, answersLatestMoment }] of LINES.entries()) {
    time = start - minutesAgo * MINUTE;
    const sender = people[by];
    // 1 - by turns 0 into 1 and 1 into 0, which gives the other of the two.
    const receiver = people[1 - by] as string;
    // If the receiver has no moment in the news, this stays undefined and the line goes out as an
    // ordinary message.
    const moment = answersLatestMoment ? getLatestMomentOf(receiver, sender) : undefined;
    const { uid, messageUid } = conversations.send(sender, receiver, {
      body: text,
      client_token: `sample-${index}`,
      reply_moment: moment?.canonical_uid,
      thumbnail_url: moment?.thumbnail_url,
    });
    if (reaction) conversations.addReaction(uid, messageUid, receiver, reaction);
    for (const person of people) conversations.markAsRead(uid, person);
  }
}

/*
 * Plays a list of events into a new group: texts, a photo, a new name and reactions. The first
 * event becomes the opening message, and each later one moves the shared clock on by 47 minutes
 * before it acts. A photo is first stored as a moment, then described, then sent; its description
 * stays in the variable photo for a later text that refers to it. Finally everybody has read
 * everything, and the group's id is returned.
 */
import type { Backend } from '../backend';
import { Timestamp } from '../documents/timestamp';
import { describeMoment } from '../functions/groups';
import { groupsIn } from '../groups';
import { momentsIn } from '../moments';
import { addSamplePicture, textCaption } from './sampleMoments';

const MINUTE = 60 * 1000;
const WEEK = 7 * 24 * 60 * MINUTE;

/**
 * The kinds are told apart by which key is present, text, photo or name, so an event must have
 * just one of them. A renaming cannot carry reactions.
 */
type Event =
  | { text: string; about?: 'photo'; loved?: readonly [reader: number, emoji: string][] }
  | { photo: string; loved?: readonly [reader: number, emoji: string][] }
  | { name: string };

/** What happened in the group, each time by the member at this place. */
const EVENTS: readonly [member: number, event: Event][] = [
  [0, { text: 'Who is in for Saturday?' }],
  [1, { text: 'Me! The lake again?' }],
  [
    2,
    {
      photo: 'Last time, remember?',
      loved: [
        [0, '😍'],
        [1, '🔥'],
        [3, '😍'],
      ],
    },
  ],
  [3, { text: 'Such a good light', about: 'photo' }],
  [0, { text: 'I was thinking of the ridge, if it stays dry' }],
  [1, { text: 'It will. I bring the flask', loved: [[0, '💛']] }],
  [2, { text: 'Then I bring the cake' }],
  [2, { text: '🍰' }],
  [3, { name: 'Saturday walks' }],
  [
    0,
    {
      text: 'Best group there is',
      loved: [
        [1, '💛'],
        [2, '💛'],
      ],
    },
  ],
  [1, { text: 'Train at 9:12, platform 4' }],
];

/** A group of people who have already written to each other. */
export function addSampleGroup(backend: Backend, members: readonly string[]) {
  // With 11 events the group starts 12 * 47 = 564 minutes ago. Ten steps follow, so the last event
  // falls 94 minutes ago.
  let time = Date.now() - (EVENTS.length + 1) * 47 * MINUTE;
  const groups = groupsIn(backend, () => time);
  const [founder = '', ...others] = members;
  // Set by sendPhoto and read by texts with about, so the photo event has to come before them.
  let photo: object | undefined;

  const write = (text: string, moment?: object) => ({ type: 'text', content: text, intensity: null, moment });
  const sendPhoto = (groupId: string, user: string, caption: string) => {
    const { uid } = momentsIn(backend).add({
      user,
      group_id: groupId,
      recipients: members.filter((member) => member !== user),
      // From last Saturday: one's history begins with what friends send today.
      date: Timestamp.fromMillis(time - WEEK),
      thumbnail_url: addSamplePicture(backend, `users/${user}/moments/thumbnails/sample-group.svg`, 11),
      md5: `sample-group-${user}`,
      caption,
      overlays: [textCaption(caption)],
    });
    // Described from the sender's point of view, and only after add, which provides the uid.
    photo = describeMoment({ ...backend, uid: user }, uid);
    return groups.send(groupId, user, { type: 'moment', moment: photo }, uid);
  };

  // The cast promises that the first event is a text, and nothing checks this at run time. Its
  // member number is dropped: the founder opens the group.
  const [[, first], ...later] = EVENTS as [[number, { text: string }], ...typeof EVENTS];
  const id = groups.create(founder, others, { content: write(first.text), clientToken: 'sample-group' });
  for (const [index, event] of later) {
    time += 47 * MINUTE;
    // Wraps round in a small group: with three members, the events of member 3 fall to member 0.
    const member = members[index % members.length] as string;
    if ('name' in event) {
      groups.rename(id, member, event.name);
      // A renaming leaves no message here to react to, yet it has used up its 47 minutes.
      continue;
    }
    const message =
      'photo' in event
        ? sendPhoto(id, member, event.photo)
        : groups.send(id, member, write(event.text, event.about && photo));
    for (const [reader, emoji] of event.loved ?? []) {
      // Readers are not wrapped as writers are. In a group too small for this place, the reaction
      // is left out.
      const lover = members[reader];
      if (message && lover) groups.addReaction(id, lover, message.id, emoji);
    }
  }
  // One minute after the last event, so that the reading lies later than everything sent.
  for (const member of members) groups.markAsRead(id, member, time + MINUTE);
  return id;
}

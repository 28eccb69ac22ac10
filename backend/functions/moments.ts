/*
 * Answers the calls about moments: posting, the widget's newest one, views, reactions, deleting
 * and reporting. A post goes through postToFriends or postToGroup, which store it and then send
 * the pushes, and the streak is counted unless the post was refused. Calls about a single moment
 * start from the caller's own entry of it, and owns decides what is for its sender alone. Views
 * and reactions are kept as documents under the moment's uid.
 */
import { randomUUID } from 'node:crypto';
import * as history from '../../src/history/contract';
import * as moments from '../../src/moments/contract';
import * as widget from '../../src/widget/contract';
import type { Caller } from '../backend';
import { answerUser, refuse, type ServerFunctions } from '../defineFunctions';
import { Timestamp } from '../documents/timestamp';
import { friendshipsIn } from '../friendships';
import { groupsIn } from '../groups';
import { momentsIn, type NewMoment } from '../moments';
import { toWireTimestamp } from '../toWireTimestamp';
import { describeMoment, notifyGroup, refuseStrangers } from './groups';
import { nameOf, notify } from './notify';

/**
 * Who viewed is no field here: the document's id is the viewer's uid, which also limits each
 * viewer to one view.
 */
interface StoredView {
  viewed_at: Timestamp;
}

export const momentFunctions: ServerFunctions = {
  postMomentV2: answerUser(
    moments.postMomentV2,
    ({ recipients, update_streak_for_yyyymmdd, group, ...content }, caller) => {
      // Both ways return a value only to refuse. A repeated post returns nothing either, so it
      // still reaches countDay and makes up for a day that the first try didn't get to count.
      const refusal = group
        ? refuseStrangers(() => postToGroup(group.id, content, caller))
        : postToFriends(recipients, content, caller);
      if (refusal) return refusal;
      if (!update_streak_for_yyyymmdd) return {};
      return { streak: countDay(caller, update_streak_for_yyyymmdd) };
    },
  ),

  /** For the home-screen widget: the newest moment, and how many came since the one it shows. */
  getLatestMomentV2: answerUser(widget.getLatestMomentV2, ({ sync_token, include_group_moments }, caller) => {
    const news = momentsIn(caller).listNews(caller.uid, {
      since: sync_token,
      withGroups: include_group_moments,
    });
    const [latest] = news;
    // A 304 fits only a phone that named the moment it shows. Without a sync_token there is
    // nothing to keep showing, so an empty list is a plain 200.
    if (!latest) return { status: sync_token ? 304 : 200, data: [], missed_moments_count: 0 };
    return { data: [{ ...latest, date: toWireTimestamp(latest.date) }], missed_moments_count: news.length };
  }),

  markMomentAsViewed: answerUser(moments.markMomentAsViewed, ({ moment_uid }, caller) => {
    const { uid, documents } = caller;
    const entry = momentsIn(caller).getVisibleEntry(uid, moment_uid);
    if (!entry) return refuse(404, 'You have no such moment.');
    const view = `moments/${moment_uid}/views/${uid}`;
    // A later look doesn't replace the time of the first, and the sender's own look isn't stored.
    if (entry.user !== uid && !documents.get(view)) documents.set(view, { viewed_at: Timestamp.now() });
  }),

  getMomentViews: answerUser(moments.getMomentViews, ({ moment_uid, end_before }, caller) => {
    if (!owns(caller, moment_uid)) return refuse(403, 'Only its sender sees who viewed a moment.');
    // The wire form has to become a Timestamp again to be compared. Views later than this one pass
    // the filter, so a phone that sends the newest time it knows gets just what came since.
    const known = end_before && new Timestamp(end_before._seconds, end_before._nanoseconds);
    const views = caller.documents
      .list<StoredView>(`moments/${moment_uid}/views`)
      .filter(({ data }) => !known || data.viewed_at > known)
      .sort((a, b) => b.data.viewed_at.toMillis() - a.data.viewed_at.toMillis());
    const moment_views = views.map(({ id, data }) => ({
      user: id,
      viewed_at: toWireTimestamp(data.viewed_at),
    }));
    return { data: { moment_views } };
  }),

  reactToMoment: answerUser(moments.reactToMoment, ({ moment_uid, reaction, intensity }, caller) => {
    const { uid, documents } = caller;
    const entry = momentsIn(caller).getVisibleEntry(uid, moment_uid);
    if (!entry) return refuse(404, 'You have no such moment.');
    const stored = { string: reaction, user: uid, intensity, createdAt: Timestamp.now() };
    // With a random id, several reactions from one person stand side by side instead of replacing
    // each other.
    documents.set(`moments/${moment_uid}/reactions/${randomUUID()}`, stored);
    // In a group, somebody else may react, too. The photo shows its sender nothing of that.
    if (!friendshipsIn(documents).isFollowed(entry.user, uid)) return;
    const text = `${nameOf(caller)} reacted ${reaction} to your Brivet.`;
    notify(caller, entry.user, { type: 'moment-reaction', moment: moment_uid }, text);
  }),

  markReactionAsViewed: answerUser(moments.markReactionAsViewed, ({ moment_uid, reaction_uid }, caller) => {
    if (!owns(caller, moment_uid)) return refuse(403, 'Only its sender can see the reactions to a moment.');
    const path = `moments/${moment_uid}/reactions/${reaction_uid}`;
    if (!caller.documents.get(path)) return refuse(404, 'There is no such reaction.');
    caller.documents.update(path, { viewed_at: Timestamp.now() });
  }),

  deleteMomentV2: answerUser(moments.deleteMomentV2, ({ moment_uid, delete_globally }, caller) => {
    // Within this handler the name hides the imported contract, which the line above still uses.
    const moments = momentsIn(caller);
    // Also the second try of somebody who lost the first answer.
    if (!moments.getEntry(caller.uid, moment_uid)) return;
    // Whoever has the moment may take it out of their own history; the ownership check is only for
    // removing it from everyone's.
    if (!delete_globally) return moments.removeFrom(caller.uid, moment_uid);
    if (!owns(caller, moment_uid)) return refuse(403, 'Only its sender can delete a moment for everyone.');
    moments.removeForEveryone(moment_uid);
  }),

  reportMoment: answerUser(history.reportMoment, ({ moment_uid }, caller) => {
    if (!momentsIn(caller).getEntry(caller.uid, moment_uid)) return refuse(404, 'You have no such moment.');
    caller.outbox.add({
      kind: 'report',
      to: 'Brivet',
      text: `${caller.uid} reports the moment ${moment_uid}.`,
    });
  }),

  reportAd: answerUser(history.reportAd, ({ auction_id, reason }, { uid, outbox }) => {
    outbox.add({ kind: 'report', to: 'Brivet', text: `${uid} reports the ad ${auction_id}: ${reason}.` });
  }),
};

/**
 * Sender and recipients are left out because the server sets them itself. They come after the
 * spread in the calls to add, so nothing in the content can replace them.
 */
type Content = Omit<NewMoment, 'user' | 'recipients'>;

/** Nobody by name stands for everybody who isn't hidden. */
function postToFriends(recipients: readonly string[], content: Content, caller: Caller) {
  const { uid, documents, pushes } = caller;
  const friendships = friendshipsIn(documents);
  // Starting from the friends drops a named stranger without a refusal. With ben and a hidden cleo
  // as friends, an empty list gives ben, while naming cleo and dan gives cleo.
  const to = friendships
    .friendsOf(uid)
    .filter((friend) => (recipients.length > 0 ? recipients.includes(friend.uid) : !friend.hidden))
    .map((friend) => friend.uid);
  const { uid: momentUid, isNew } = momentsIn(caller).add({ ...content, user: uid, recipients: to });
  // The call to add must run for a repeat too, since the first try may have broken off before
  // reaching everybody. Just the pushes are left out.
  if (!isNew) return;
  const text = `${nameOf(caller)} sent you a Brivet.`;
  for (const friend of to) {
    // This is hiding the other way round: a friend who has hidden the sender still has the photo
    // stored but gets no push.
    if (!friendships.hasHidden(friend, uid)) pushes.send(friend, { type: 'moment', moment: momentUid }, text);
  }
}

/** A group's moment is in every member's history and in the group's chat. */
function postToGroup(group_id: string, content: Content, caller: Caller) {
  const { uid } = caller;
  const groups = groupsIn(caller);
  const moments = momentsIn(caller);
  // The moment's uid doubles as the message's client token, and toUid gives it before anything is
  // stored. As the message is written after the moment, a try that broke off between the two isn't
  // taken for done, and the next one goes on.
  if (groups.hasSent(group_id, uid, moments.toUid(uid, content.md5))) return;
  const recipients = groups.membersOf(group_id, uid).filter((member) => member !== uid);
  const { uid: momentUid } = moments.add({ ...content, user: uid, recipients, group_id });
  // This reads the sender's own entry, so it has to come after add.
  const message = { type: 'moment', moment: describeMoment(caller, momentUid) };
  groups.send(group_id, uid, message, momentUid);
  const text = `${nameOf(caller)} sent a Brivet to a group.`;
  notifyGroup(caller, group_id, { type: 'moment', moment: momentUid }, text);
}

/**
 * Without an entry the left side is undefined and equals no uid, so somebody who doesn't have the
 * moment doesn't own it.
 */
const owns = (caller: Caller, momentUid: string) =>
  momentsIn(caller).getEntry(caller.uid, momentUid)?.user === caller.uid;

interface Streak {
  count: number;
  last_updated_yyyymmdd: number;
}

/**
 * Counts a day once; a day without a post ends the streak. The day right before the last one is no gap: it comes
 * from a phone that has flown east over the date line, or whose photo took until after midnight.
 */
function countDay({ uid, documents }: Caller, day: number): Streak {
  const path = `users/${uid}/counts/streak`;
  const former = documents.get<Streak>(path) ?? { count: 0, last_updated_yyyymmdd: 0 };
  const last = former.last_updated_yyyymmdd;
  if (day === last || day === dayBefore(last)) return former;
  // With 20240229 as the last day, 20240301 adds one to the count, while 20240305 starts again at
  // 1.
  const streak = { count: last === dayBefore(day) ? former.count + 1 : 1, last_updated_yyyymmdd: day };
  documents.set(path, streak);
  return streak;
}

function dayBefore(yyyymmdd: number): number {
  // 20240301 splits into 2024, 3 and 1. The month loses one because Date.UTC counts months from 0,
  // and the day loses one to go back: day 0 of March rolls over to 29 February, leap years
  // included, which gives 20240229. Using UTC throughout keeps the server's time zone from
  // shifting the day.
  const date = new Date(
    Date.UTC(Math.floor(yyyymmdd / 10_000), (Math.floor(yyyymmdd / 100) % 100) - 1, (yyyymmdd % 100) - 1),
  );
  return date.getUTCFullYear() * 10_000 + (date.getUTCMonth() + 1) * 100 + date.getUTCDate();
}

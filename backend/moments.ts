import { createHash } from 'node:crypto';
import type { Backend } from './backend';
import { conversationsIn } from './conversations';
import { Timestamp } from './documents/timestamp';
import { groupsIn } from './groups';
import { entriesPath, HISTORIES, type MomentEntry, momentEntriesIn } from './momentEntries';
import { privateRecords } from './privateRecords';

/** What the backend itself knows of a moment. It stays when the moment is deleted. */
interface MomentRecord {
  user: string;
  date: Timestamp;
  /** Everyone who got it, the sender included. */
  audience: string[];
}

export interface NewMoment extends Omit<MomentEntry, 'canonical_uid' | 'date'> {
  recipients: string[];
  date?: Timestamp;
}

/** It follows from the sender and the picture, so that a second try finds the moment of the first. */
const toUid = (user: string, md5: string) =>
  createHash('sha256').update(`${user}/${md5}`).digest('hex').slice(0, 20);

const entryPath = (uid: string, momentUid: string) => `${entriesPath(uid)}/${momentUid}`;

/** All moments, in the history of everyone who got them. */
export function momentsIn(backend: Pick<Backend, 'documents' | 'files' | 'groupSockets'>) {
  const { documents, files } = backend;
  const { getEntry, getVisibleEntry, listShown } = momentEntriesIn(documents);
  const getRecord = (momentUid: string) => documents.get<MomentRecord>(`moments/${momentUid}`);

  function removeFrom(uid: string, momentUid: string) {
    documents.delete(entryPath(uid, momentUid), HISTORIES);
    // Phones follow this list, not the removal of an entry.
    const deletion = { moment_uid: momentUid, date: nextDate(documents) };
    documents.set(`users/${uid}/deleted_moments/${momentUid}`, deletion);
  }

  function removeForEveryone(momentUid: string) {
    const record = getRecord(momentUid);
    if (!record) return;
    const entry = getEntry(record.user, momentUid);
    for (const address of [entry?.thumbnail_url, entry?.video_url]) {
      if (address) files.removeAt(address, `users/${record.user}`);
    }
    for (const person of record.audience) if (getEntry(person, momentUid)) removeFrom(person, momentUid);
    conversationsIn(documents).forgetMoment(momentUid);
    if (entry?.group_id) groupsIn(backend).forgetMoment(entry.group_id, momentUid);
  }

  return {
    getEntry,
    getVisibleEntry,
    listShown,
    toUid,

    /**
     * Files the moment once, however often it is posted. A phone that lost the answer to its first try finds that
     * moment again, also a deleted one.
     */
    add({ recipients, date, ...moment }: NewMoment): { uid: string; isNew: boolean } {
      const uid = toUid(moment.user, moment.md5);
      if (getRecord(uid)) return { uid, isNew: false };
      const audience = [moment.user, ...recipients];
      const entry: MomentEntry = { ...moment, canonical_uid: uid, date: date ?? nextDate(documents) };
      for (const person of audience) documents.set(entryPath(person, uid), entry, HISTORIES);
      // Last, since it makes later tries do nothing: one that broke off before has to be made up for.
      documents.set(`moments/${uid}`, {
        user: moment.user,
        date: entry.date,
        audience,
      } satisfies MomentRecord);
      return { uid, isNew: true };
    },

    /** What others sent to somebody since the given moment, newest first, as their history shows it. */
    listNews(uid: string, { since, withGroups = false }: { since?: string; withGroups?: boolean }) {
      const last = since && getRecord(since)?.date;
      return listShown(uid)
        .filter(({ user, group_id }) => user !== uid && (!group_id || withGroups))
        .filter(({ date }) => !last || date > last)
        .sort((a, b) => b.date.toMillis() - a.date.toMillis());
    },

    removeFrom,

    removeForEveryone,

    /** All that somebody sent, with what others answered to it. */
    removeAllOf(uid: string) {
      for (const { id, data } of documents.list<MomentRecord>('moments')) {
        if (data.user !== uid) continue;
        removeForEveryone(id);
        for (const answers of [`moments/${id}/reactions`, `moments/${id}/views`]) {
          for (const answer of documents.list(answers)) documents.delete(`${answers}/${answer.id}`);
        }
        documents.delete(`moments/${id}`);
      }
    },
  };
}

/**
 * A whole millisecond that no moment or deletion had before. Phones continue a list behind the last date
 * that they know, so of two equal dates they would miss one.
 */
function nextDate(documents: Backend['documents']): Timestamp {
  const clock = privateRecords<{ last: number }>(documents, 'clocks');
  const last = Math.max(Date.now(), (clock.get('moments')?.last ?? 0) + 1);
  clock.set('moments', { last });
  return Timestamp.fromMillis(last);
}

import { focusManager, onlineManager } from '@tanstack/react-query';
import { keepTrying } from '../../core/keepTrying';
import { getGroupsForceFullRefetchToken, setGroupsForceFullRefetchToken } from '../../core/legacyStore';
import { logger } from '../../core/logger';
import type { GroupsFeatureMode } from '../../core/remoteConfig/values';
import { openDatabase } from '../../native/database';
import { groupsForceFullRefetchOnColdStartToken } from '../remoteValues';
import { clearGroupsDatabase, GROUPS_DATABASE_NAME } from './clearGroupsDatabase';
import { connectToServer } from './connectToServer';
import { createGroupsClient } from './createGroupsClient';
import { groupsServer } from './groupsServer';
import { openGroupsDatabase } from './storage/openGroupsDatabase';

const CHECK_EVERY_MS = 60_000;

/** Shows what this phone has of somebody's groups, and follows the server while it can be reached. */
export async function openGroups(uid: string, mode: GroupsFeatureMode, signal: AbortSignal) {
  await forgetWhenAsked().catch((cause) =>
    // What the phone has is better than no groups at all. The next start tries again.
    logger.error(new Error('Failed to clear groups database', { cause })),
  );
  const database = await keepTrying(() => open(uid), signal);
  if (!database) return null;
  const client = createGroupsClient({
    uid,
    mode,
    database,
    server: groupsServer,
    connect: connectToServer,
    now: Date.now,
    checkEveryMs: CHECK_EVERY_MS,
    signal,
  });
  await client.start();

  const report = () => client.setReachable(onlineManager.isOnline() && focusManager.isFocused());
  const stops = [onlineManager, focusManager].map((manager) => manager.subscribe(report));
  signal.addEventListener('abort', () => {
    for (const stop of stops) stop();
  });
  report();
  return client;
}

/** A full disk has room again one day. */
async function open(uid: string) {
  const files = { open: () => openDatabase(GROUPS_DATABASE_NAME), discard: clearGroupsDatabase };
  try {
    return await openGroupsDatabase(files, uid);
  } catch (cause) {
    logger.error(new Error('Failed to open groups database', { cause }));
    throw cause;
  }
}

/** The server can make all phones forget their groups and ask for them anew: once for each text, or at every start. */
async function forgetWhenAsked() {
  const order = groupsForceFullRefetchOnColdStartToken();
  const isForEveryStart = order?.toLowerCase() === 'always';
  if (!order || (!isForEveryStart && order === (await getGroupsForceFullRefetchToken()))) return;
  await clearGroupsDatabase();
  if (!isForEveryStart) await setGroupsForceFullRefetchToken(order);
}

import DataLoader from 'dataloader';
import { serverFunction } from '../core/serverFunction';
import { safeParseUsers } from './checkUsers';
import * as contract from './contract';
import { androidFetchUsersBatchSize } from './remoteValues';
import type { User } from './users';

/** The server takes no more at once. */
const LARGEST_BATCH = 20;

let loader: DataLoader<string, User | null> | undefined;

/** Fetches people by their ids, those that are asked for at the same time with one call. */
export function getUserDataLoader() {
  const size = androidFetchUsersBatchSize();
  loader ??= new DataLoader(fetchBatch, {
    cache: false,
    maxBatchSize: size > 0 ? Math.min(size, LARGEST_BATCH) : LARGEST_BATCH,
  });
  return loader;
}

const fetchUsers = serverFunction('fetchUsers', contract.fetchUsers);

async function fetchBatch(uids: readonly string[]) {
  const users = safeParseUsers(await fetchUsers({ user_uids: [...uids] }), 'fetchUsers');
  return uids.map((uid) => users.find((user) => user.uid === uid) ?? null);
}

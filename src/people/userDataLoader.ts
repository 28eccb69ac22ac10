import DataLoader from 'dataloader';
import { androidFetchUsersBatchSize } from '../core/remoteConfig/values';
import { fetchUsers, validateFunctionResponseWithNestedData } from '../core/serverFunctions';
import { safeParseUsersResponse } from './checkUsers';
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

async function fetchBatch(uids: readonly string[]) {
  const reply = await fetchUsers({ user_uids: uids });
  validateFunctionResponseWithNestedData(reply);
  safeParseUsersResponse(reply, 'fetchUsers');
  const users = (reply.data.data ?? []) as User[];
  return uids.map((uid) => users.find((user) => user.uid === uid) ?? null);
}

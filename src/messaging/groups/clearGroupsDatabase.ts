import { deleteDatabase } from '../../native/database';

export const GROUPS_DATABASE_NAME = 'groups.db';

/** Nothing can be written to it any more either, by whatever was still under way. */
export const clearGroupsDatabase = () => deleteDatabase(GROUPS_DATABASE_NAME);

import { join } from 'node:path';
import { buildWhenChanged } from './buildWhenChanged';

export const WEB_BUILD = join(__dirname, '../dist/web');

/** Builds the browser form of the app, unless the last build is of the same sources. */
export const buildWebWhenChanged = () => buildWhenChanged('build:web', WEB_BUILD);

import { runBackend } from './runBackend';
import { buildWebWhenChanged, WEB_BUILD } from './webBuild';

buildWebWhenChanged();
runBackend({ folder: WEB_BUILD });

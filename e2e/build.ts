import { buildWebWhenChanged } from '../scripts/webBuild';

export default buildWebWhenChanged;

import { findChromium } from '../scripts/chromium';
import { buildWebWhenChanged } from '../scripts/webBuild';

export default async function prepare() {
  buildWebWhenChanged();
  // Found once for all: the workers would unpack the one that comes with the packages over each other.
  process.env.CHROMIUM ??= await findChromium();
}

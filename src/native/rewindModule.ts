import { ownModule } from './ownModule';

interface RewindModule {
  downloadFrames(urls: string[]): Promise<{ ready: string[]; failed: { url: string; reason: string }[] }>;
  encodeFrames(urls: string[], labels: string[]): Promise<string>;
}

export const canMakeRewinds = ownModule('RewindModule') !== null;

function rewindModule() {
  const module = ownModule<RewindModule>('RewindModule');
  if (!module) throw new Error('This build cannot make rewind videos: its module RewindModule is missing.');
  return module as RewindModule;
}

export const downloadFrames: RewindModule['downloadFrames'] = async (urls) =>
  rewindModule().downloadFrames(urls);

/** Makes one video of the frames, each with its label; answers its path without a scheme. */
export const encodeFrames: RewindModule['encodeFrames'] = async (urls, labels) =>
  rewindModule().encodeFrames(urls, labels);

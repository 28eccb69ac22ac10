import { execFileSync } from 'node:child_process';
import { readdirSync, readFileSync } from 'node:fs';
import { basename, join } from 'node:path';
import { gzipSync } from 'node:zlib';

const ROOT = join(__dirname, '../..');

/** Builds the app in a folder as a release does, with the lines of its source in files beside the bytecode. */
export function build(app: string, platform: 'web' | 'android', ...more: string[]): string {
  const output = join(ROOT, 'dist/bench', [basename(app), platform, ...more].join('-'));
  const options = ['--platform', platform, '--source-maps', '--output-dir', output, ...more];
  const settings = platform === 'web' ? [`--env-file=${join(ROOT, 'scripts/web.env')}`] : [];
  const expo = join(ROOT, 'node_modules/expo/bin/cli');
  execFileSync('node', [...settings, expo, 'export', ...options], { cwd: app, stdio: 'pipe' });
  return output;
}

/** The scripts that the page names: nothing shows before they are there. */
export function getStartScriptSize(webBuild: string) {
  const page = readFileSync(join(webBuild, 'index.html'), 'utf8');
  const scripts = [...page.matchAll(/src="([^"]+\.js)"/g)].map(([, path = '']) => join(webBuild, path));
  return sumKilobytes(scripts, getGzippedSize);
}

export const getScriptSize = (webBuild: string) => sumKilobytes(listFiles(webBuild, '.js'), getGzippedSize);

export const getBytecodeSize = (phoneBuild: string) =>
  sumKilobytes(listFiles(phoneBuild, '.hbc'), ({ length }) => length);

const getGzippedSize = (content: Buffer) => gzipSync(content).length;

const sumKilobytes = (files: string[], getSize: (content: Buffer) => number) =>
  Math.round(files.reduce((sum, file) => sum + getSize(readFileSync(file)), 0) / 1000);

/** Folders may end like files: a package is called "sql.js". */
const listFiles = (folder: string, ending: string) =>
  readdirSync(folder, { recursive: true, withFileTypes: true })
    .filter((entry) => entry.isFile() && entry.name.endsWith(ending))
    .map(({ parentPath, name }) => join(parentPath, name));

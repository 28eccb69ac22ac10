import { spawn } from 'node:child_process';
import { join } from 'node:path';
import { PORT, runBackend } from './runBackend';

const bundlerPort = PORT + 3;

// The phones' own ports hand on to the bundler, so that each phone reloads and keeps its storage.
const bundler = spawn(
  process.execPath,
  [require.resolve('expo/bin/cli'), 'start', '--port', String(bundlerPort)],
  {
    cwd: join(__dirname, '..'),
    stdio: 'inherit',
  },
);
bundler.on('exit', (code) => process.exit(code ?? 0));
process.on('exit', () => bundler.kill());

runBackend({ devServer: `http://localhost:${bundlerPort}` });

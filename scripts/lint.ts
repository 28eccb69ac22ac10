import { spawnSync } from 'node:child_process';

// Each tells all that it finds, whatever the other one found.
const checks = ['biome check --error-on-warnings .', 'tsx scripts/checkRooms.ts'];
const results = checks.map((check) => spawnSync(check, { stdio: 'inherit', shell: true }));
process.exitCode = results.every(({ status }) => status === 0) ? 0 : 1;

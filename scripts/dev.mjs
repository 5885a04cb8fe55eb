// Rebuilds the app on every change while the stand-in platform serves it.
import { spawn } from 'node:child_process';

const run = (...command) => spawn('npx', command, { stdio: 'inherit', shell: process.platform === 'win32' });
const server = run('tsx', 'watch', 'server/main.ts');
run('ng', 'build', '--watch', '--configuration', 'development').on('exit', () => server.kill());

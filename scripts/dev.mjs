// Rebuilds the app on every change while the stand-in platform serves it.
import { spawn } from 'node:child_process';

const shell = process.platform === 'win32';
const build = spawn('ng', ['build', '--watch', '--configuration', 'development'], {
  stdio: ['ignore', 'pipe', 'inherit'],
  shell,
});
build.stdout.pipe(process.stdout);
// The platform starts after the first build, so that its address is the last thing to be read.
build.stdout.on('data', function serve(text) {
  if (!String(text).includes('Watch mode enabled')) return;
  build.stdout.off('data', serve);
  const server = spawn('tsx', ['watch', 'server/main.ts'], { stdio: 'inherit', shell });
  build.on('exit', () => server.kill());
});

// Keeps the browser and the last game between looks: that saves most of their time. It ends by itself.
import { existsSync, rmSync } from 'node:fs';
import { createServer, type Socket } from 'node:net';
import { sourcesOf } from '../pack/sourcesOf';
import { stampOf } from '../pack/stamp';
import { Looker } from './Looker';

const [place = ''] = process.argv.slice(2);

/** Nobody has looked for so many milliseconds: the memory is worth more to others. */
const idleTime = 300_000;

/** What this process runs itself; a change of it needs another one. */
const ownStamp = () => stampOf([...sourcesOf('tools/look/host.ts'), 'package-lock.json']);
const stamp = ownStamp();

const looker = new Looker();
looker.lost().then(() => process.exit());
const idle = setTimeout(end, idleTime);
let turn = Promise.resolve();

async function end(): Promise<void> {
  await looker.close();
  process.exit();
}

/** Tells how it went: 0, 1 after a failure, or that another process must do it. */
async function answer(socket: Socket, args: string[]): Promise<void> {
  if (ownStamp() !== stamp) {
    server.close();
    socket.end('outdated');
    await end();
  }
  if (args[0] === '--end') {
    socket.end('0');
    return end();
  }
  const gone = () => void end();
  socket.once('close', gone);
  const status = await looker.look(args).then(
    () => 0,
    (error: Error) => {
      console.error(error.message);
      return 1;
    },
  );
  socket.off('close', gone);
  socket.end(String(status));
  idle.refresh();
}

const server = createServer((socket) => {
  socket.once('data', (line) => {
    turn = turn.then(() => answer(socket, JSON.parse(String(line)) as string[]));
  });
});
if (existsSync(place)) rmSync(place);
server.listen(place, () => process.send?.('ready'));

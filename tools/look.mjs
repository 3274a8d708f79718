// Shows the game in pictures: npm run look -- bagManager [step ...]. tests/README.md lists the steps.
// The work is done by a process that stays for the next look; this one asks it and prints what it says.
import { spawn } from 'node:child_process';
import { createHash } from 'node:crypto';
import { once } from 'node:events';
import { mkdirSync, openSync, readFileSync, writeFileSync } from 'node:fs';
import { connect } from 'node:net';
import { dirname } from 'node:path';
import { fileURLToPath } from 'node:url';

/** Where the one that stays listens; from the project's root, for long paths fail. */
const pipe = createHash('sha1')
  .update(fileURLToPath(import.meta.url))
  .digest('hex');
const place = process.platform === 'win32' ? `\\\\.\\pipe\\${pipe}` : '.cache/look/host';

const log = '.cache/look/log.txt';
const isStatus = /^\d$/;

/** The status, or anything else when nobody listens or somebody outdated. */
function ask(args) {
  return new Promise((done) => {
    let answer = '';
    connect(place, function () {
      this.write(JSON.stringify(args));
    })
      .on('data', (part) => {
        answer += part;
      })
      .on('error', () => {})
      .on('close', () => done(answer));
  });
}

/** Starts the one that stays, and waits until it listens. */
async function startHost() {
  const output = openSync(log, 'a');
  // A browser of a test run would be gone when that is over.
  const { CHROMIUM_SERVER, ...env } = process.env;
  const host = spawn(process.execPath, ['--import', 'tsx', 'tools/look/host.ts', place], {
    detached: true,
    env,
    stdio: ['ignore', output, output, 'ipc'],
  });
  await Promise.race([once(host, 'message'), once(host, 'exit')]);
  if (host.connected) host.disconnect();
  host.unref();
}

mkdirSync(dirname(log), { recursive: true });
writeFileSync(log, '');
const args = process.argv.slice(2);
let answer = await ask(args);
if (!isStatus.test(answer)) {
  if (args[0] === '--end') process.exit();
  await startHost();
  answer = await ask(args);
}
process.stdout.write(readFileSync(log));
process.exitCode = isStatus.test(answer) ? Number(answer) : 1;

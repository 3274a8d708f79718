// Shows the game in pictures: npm run look -- bagManager [step ...] [--as li] [--stay]
// With --sizes also on a narrow and on a wide screen. CONTRIBUTING.md lists the steps: controls to tap, pictures on the way and others. With --stay more
// of them are read from the standard input, and no window need be named.
import { createInterface } from 'node:readline/promises';
import { parseArgs } from 'node:util';
import { markedName, newRoleId, roles } from '#sandbox/players/roles';
import { startSandbox } from '#sandbox/startSandbox';
import { buildResources } from './buildResources';
import { portrait, Visit } from './look/Visit';

const others = [
  { width: 390, height: 844 },
  { width: 1440, height: 900 },
];

const { positionals, values } = parseArgs({
  allowPositionals: true,
  options: {
    as: { type: 'string', default: 'rich' },
    sizes: { type: 'boolean', default: false },
    stay: { type: 'boolean', default: false },
  },
});
const [window, ...steps] = positionals;
if (!window && !values.stay) {
  throw new Error('Name a window: a field of SysRef, or a class that has getMe');
}

const [sandbox] = await Promise.all([startSandbox(), buildResources()]);
// Windows are shown to players who have made a role.
const own = roles.of(sandbox.player(values.as));
if (window && own.length === 0) {
  own.push({ szName: markedName(values.as), nLevel: 1, dwUserOnlyId: newRoleId() });
}
const visit = await Visit.begin(sandbox, values.as);

async function lookAt(window: string): Promise<void> {
  await visit.enterGame();
  await visit.open(window);
  for (const step of steps) await visit.take(step);
  for (const size of [portrait, ...(values.sizes ? others : [])])
    await visit.shoot(`${window}-${size.width}x${size.height}`, size);
}

async function takeLines(): Promise<void> {
  for await (const line of createInterface({ input: process.stdin })) {
    for (const step of line.split(/\s+/).filter(Boolean)) {
      await visit.take(step).catch((error: Error) => console.error(error.message));
    }
    visit.tellFaults();
    console.log('next');
  }
}

try {
  if (window) await lookAt(window);
  if (values.stay) await takeLines();
} catch (error) {
  await visit.shoot('failed');
  throw error;
} finally {
  visit.tellFaults();
  await visit.close();
  await sandbox.close();
}

import { type ChildProcess, spawn } from 'node:child_process';
import { rmSync, writeFileSync } from 'node:fs';
import { afterEach, expect, test, vi } from 'vitest';

const feature = 'sandbox/features/trial.ts';
const atlas = 'tools/art/atlases/trial.ts';

let game: ChildProcess;

// npm starts the server as a process of its own, which ends with the group.
afterEach(() => {
  process.kill(-game.pid!, 'SIGTERM');
  for (const file of [feature, atlas]) rmSync(file, { force: true });
});

test('npm start goes on serving the game, and takes up what is added', async () => {
  game = spawn('npm', ['start'], { detached: true });
  let said = '';
  game.stdout!.on('data', (text) => {
    said += text;
  });
  const addresses = () => said.match(/http:\S+/g) ?? [];
  await vi.waitUntil(() => addresses().length > 0, { timeout: 100_000 });
  const read = (path: string) =>
    fetch(addresses().at(-1) + path).then(
      (answer) => answer.text(),
      () => '',
    );
  expect(await read('')).toContain('/assets/index-');
  await new Promise((resolve) => setTimeout(resolve, 5000));
  expect(addresses()).toHaveLength(1);
  writeFileSync(atlas, `export { bag as pictures } from '../ui/popups';`);
  await expect
    .poll(() => read('res/atlas/ui/trial.json'), { timeout: 60_000 })
    .toContain('"image"');
  writeFileSync(
    feature,
    `import { Feature } from '../Feature';
    export default new Feature().onWeb('/trial', () => 'It is there.');`,
  );
  await expect.poll(() => read('trial'), { timeout: 60_000 }).toBe('It is there.');
});

import { type ChildProcess, spawn } from 'node:child_process';
import { afterEach, expect, test, vi } from 'vitest';

let game: ChildProcess;

// npm starts the server as a process of its own, which ends with the group.
afterEach(() => process.kill(-game.pid!, 'SIGTERM'));

test('npm start serves the game, and goes on serving it', async () => {
  game = spawn('npm', ['start'], { detached: true, env: { ...process.env, PORT: '18080' } });
  let said = '';
  game.stdout!.on('data', (text) => {
    said += text;
  });
  const addresses = () => said.match(/http:\S+/g) ?? [];
  await vi.waitUntil(() => addresses().length > 0, { timeout: 100_000 });
  const page = await fetch(addresses()[0]!);
  expect(await page.text()).toContain('/assets/index-');
  await new Promise((resolve) => setTimeout(resolve, 5000));
  expect(addresses()).toHaveLength(1);
  expect((await fetch(addresses()[0]!)).ok).toBe(true);
});

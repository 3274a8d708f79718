/*
 * Runs the command line tool as a process of its own for each look and checks its output and exit
 * status.
 */
import { spawnSync } from 'node:child_process';
import { afterAll, expect, test } from 'vitest';

function look(...args: string[]) {
  const { stdout, status } = spawnSync('node', ['tools/look.mjs', ...args], { encoding: 'utf8' });
  return { stdout, status };
}

afterAll(() => look('--end'));

test('a look tells what stands on the screen, and goes on from there', () => {
  expect(look('bagManager', 'read')).toMatchObject({
    stdout: expect.stringContaining('背包\n'),
    status: 0,
  });
  // No screen is named here: the call goes on in the window that the one before has opened, so the
  // order counts.
  expect(look('--on', 'btnNothing')).toMatchObject({
    stdout: expect.stringMatching(/"btnNothing" cannot be seen.*btnClose/s),
    status: 1,
  });
  expect(look('--on', 'open:titleManager', 'text:一百份')).toMatchObject({
    stdout: expect.stringContaining('A list has cut "一百份" off'),
    status: 1,
  });
});

import { afterAll, beforeAll } from 'vitest';
import type { Sandbox } from '#sandbox/Sandbox';
import { startSandbox } from '#sandbox/startSandbox';
import { PageClient } from './PageClient';

/** For the tests of a file that has called `playInPage`. */
export let sandbox: Sandbox;
export let client: PageClient;

/**
 * Lets the tests of a file play an account, which is in the game when the first of them begins. A page
 * of half the size takes a quarter of the drawing.
 */
export function playInPage(account: string, viewport = { width: 375, height: 667 }): void {
  beforeAll(async () => {
    sandbox = await startSandbox();
    client = await PageClient.open(sandbox, `?username=${account}`, viewport);
    await client.enterGame();
  });

  afterAll(async () => {
    await client?.close();
    await sandbox?.close();
  });
}

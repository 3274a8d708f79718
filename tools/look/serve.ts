// The local server of the games that are looked at: it starts anew for each, told whose game it is.
import { buildClient } from '#sandbox/clientFiles';
import { makeRole } from '#sandbox/players/roles';
import type { Sandbox } from '#sandbox/Sandbox';
import { startSandbox } from '#sandbox/startSandbox';

/** Windows can be shown only to players who have made a role. */
export interface Newcomer {
  account: string;
  needsRole: boolean;
}

let sandbox: Sandbox | undefined;

process.on('disconnect', () => process.exit());
process.on('message', async ({ account, needsRole }: Newcomer) => {
  await sandbox?.close();
  await buildClient();
  sandbox = await startSandbox();
  if (needsRole) makeRole(sandbox.player(account));
  process.send!(sandbox.address);
});

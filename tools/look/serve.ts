// The local server of the games that are looked at: it starts anew for each, told whose game it is.
import { buildClient } from '#sandbox/clientFiles';
import { markedName, newRoleId, roles } from '#sandbox/players/roles';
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
  const own = roles.of(sandbox.player(account));
  if (needsRole && own.length === 0) {
    own.push({ szName: markedName(account), nLevel: 1, dwUserOnlyId: newRoleId() });
  }
  process.send!(sandbox.address);
});

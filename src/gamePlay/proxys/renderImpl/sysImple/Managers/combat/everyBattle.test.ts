import { afterAll, beforeAll, expect, test } from 'vitest';
import { fights } from '#sandbox/players/fights';
import type { Sandbox } from '#sandbox/Sandbox';
import { startSandbox } from '#sandbox/startSandbox';
import { TestClient } from '#tests/TestClient';
import { MapActType } from '../Others/MapActType';

let sandbox: Sandbox;
let client: TestClient;

beforeAll(async () => {
  sandbox = await startSandbox({ client: false });
  client = await TestClient.start(sandbox, 'rich');
  await client.tap('btnEnterGame');
  await client.posted('loginOK');
}, 120_000);

afterAll(async () => {
  client?.stop();
  await sandbox?.close();
});

test('whoever leaves a battle of any kind comes back to it or learns its end, and can fight elsewhere', async () => {
  const { SysRef } = await import('../../SysRef');
  const { UIStage } = await import('#src/game/bry/render/sysTools/comp/uiStage/UIStage');
  const { combatChlgManager: battles, funEntranceManager: bar } = SysRef;
  const fields = Object.values(MapActType).flatMap((kind: number) => {
    const field = battles.getFieldByType(kind);
    return field && kind !== MapActType.STORY ? [[kind, field] as const] : [];
  });
  expect(fields.length).toBeGreaterThan(15);
  await client.until(() => !!bar.isOpen);
  client.frameEvery(2, 50);
  for (const [kind, field] of fields) {
    await fetch(`${sandbox.address}battle?username=rich&kind=${kind}`);
    await client.until(() => field.isOpen && field.resReady);
    bar.changeUI2HomeMode(true);
    const isFree = () =>
      field.settlesItself || field.isWatched || !fights.of(sandbox.player('rich')).open;
    await client.until(isFree);
    if (field.combating) field.entrance!.openMe();
    expect([kind, field.isOpen]).toEqual([kind, field.combating]);
    field.checkFinishChlg();
    await client.until(() => !field.isOpen || UIStage.getInstance().hasResult);
    bar.changeUI2HomeMode(true);
  }
}, 400_000);

test('a line that is lost beside a result has the battle end only once', async () => {
  const { SysRef } = await import('../../SysRef');
  const { UIStage } = await import('#src/game/bry/render/sysTools/comp/uiStage/UIStage');
  const { BRYRender } = await import('#src/game/bry/render/BRYRender');
  const { line } = BRYRender.bryLogin;
  const field = SysRef.combatChlgManager.getFieldByType(MapActType.CLAN_BOSS)!;
  const player = sandbox.player('rich');
  await fetch(`${sandbox.address}battle?username=rich&kind=${MapActType.CLAN_BOSS}`);
  await client.until(() => field.isOpen && field.resReady);
  client.frameEvery(2, 10);
  field.checkFinishChlg();
  await client.until(() => UIStage.getInstance().hasResult);
  const { session } = player;
  fights.of(player).asked = null;
  session!.drop();
  client.frameEvery(2, 50);
  await client.until(() => player.session !== session && line.state === 'returning');
  await client.until(() => line.state === 'playing');
  const before = client.notices.length;
  SysRef.mailManager.openMe();
  await client.until(() => client.notices.length > before);
  expect(fights.of(player).asked).toBeNull();
});

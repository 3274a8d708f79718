import { afterAll, beforeAll, expect, test } from 'vitest';
import { Dice } from '#sandbox/battle/Dice';
import { showRecord } from '#sandbox/battle/showRecord';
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

test('whatever the player does in a row of battles, each comes to its end and he is never stuck', async () => {
  const { SysRef } = await import('../../SysRef');
  const { UIStage } = await import('#src/game/bry/render/sysTools/comp/uiStage/UIStage');
  const { combatChlgManager: battles, funEntranceManager: bar, chatManager } = SysRef;
  const { CHAPTER, DAILY_INS, PRACTICE_TOWER, CLAN_BOSS, GEM } = MapActType;
  const kinds = [CHAPTER, DAILY_INS, PRACTICE_TOWER, CLAN_BOSS, GEM];
  const fields = kinds.map((kind) => battles.getFieldByType(kind)!);
  const windows = UIStage.getInstance();
  const dice = new Dice(7);
  const kind = () => dice.pick(kinds, 1)[0]!;
  const challenge = async () => {
    if (fights.of(sandbox.player('rich')).open) return;
    await fetch(`${sandbox.address}battle?username=rich&kind=${kind()}`);
  };
  const deeds = [
    challenge,
    challenge,
    () => battles.handleChlgCombat(showRecord(kind() * 1000 + 1), true),
    () => battles.curField?.checkFinishChlg(),
    () => bar.changeUI2HomeMode(true),
    () => fields.find((field) => field.openByCombating()),
    () => chatManager.openOrClose(),
    () => windows.closeOtherChlgRetPanel(null),
    () => dice.chance(0.3) && sandbox.player('rich').session?.drop(),
  ];
  client.frameEvery(2, 50);
  for (let step = 0; step < 60; step++) {
    await dice.pick(deeds, 1)[0]!();
    await new Promise((resolve) => setTimeout(resolve, dice.between(0, 40)));
  }
  for (const field of fields) field.checkFinishChlg();
  await client.until(() => {
    windows.closeOtherChlgRetPanel(null);
    const isOver = !fields.some((field) => battles.ownBattles.has(field));
    return isOver && !battles.curField && !windows.hasResult;
  });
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

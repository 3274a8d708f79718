import { afterAll, beforeAll, expect, test, vi } from 'vitest';
import type { Player } from '#sandbox/Player';
import type { Sandbox } from '#sandbox/Sandbox';
import { startSandbox } from '#sandbox/startSandbox';
import { MapActType } from '#src/gamePlay/proxys/renderImpl/sysImple/Managers/Others/MapActType';
import { TestClient } from '#tests/TestClient';
import type { GameLine } from './GameLine';

let sandbox: Sandbox;
let client: TestClient;
let player: Player;
let line: GameLine;

beforeAll(async () => {
  sandbox = await startSandbox({ client: false });
  client = await TestClient.start(sandbox, 'rich');
  await client.tap('btnEnterGame');
  await client.posted('loginOK');
  const { BRYRender } = await import('#src/game/bry/render/BRYRender');
  line = BRYRender.bryLogin.line;
  player = sandbox.player('rich');
  await client.until(() => BRYRender.myMain.input !== 'off');
  client.frameEvery(2, 20);
});

afterAll(async () => {
  client?.stop();
  await sandbox?.close();
});

/** Everything that a player can be at when his line ends, and what else can go wrong then. */
const moments: Record<string, () => Promise<unknown> | unknown> = {
  'in the town': () => {},
  'with the roles of the next login': () => player.drops.push('1.3'),
  'behind the token of the next login': () => player.drops.push('1.8'),
  'with the address of the game server': () => player.drops.push('1.7'),
  'when the game server has let him in': () => player.drops.push('1.5'),
  'when the game server is ready': () => player.drops.push('2.47'),
  'and twice in the logins that follow': () => player.drops.push('1.14', '1.4'),
  'and nobody answers his choice of a role': () => player.losses.add('1.6'),
  'without a network': async () => {
    const { page } = await import('#engine');
    const offline = vi.spyOn(page, 'isOffline', 'get').mockReturnValue(true);
    setTimeout(() => offline.mockRestore(), 500);
  },
  'while he is on another page': async () => {
    const { stage } = await import('#engine');
    stage.hidden = true;
    client.frameEvery(100, 1000);
    setTimeout(() => {
      stage.hidden = false;
      client.frameEvery(2, 20);
    }, 1500);
  },
  'in a battle': async () => {
    const { SysRef } = await import('#src/gamePlay/proxys/renderImpl/sysImple/SysRef');
    const field = SysRef.combatChlgManager.getFieldByType(MapActType.CLAN_BOSS)!;
    await fetch(`${sandbox.address}battle?username=rich&kind=${MapActType.CLAN_BOSS}`);
    await client.until(() => field.isOpen && !!field.resReady);
  },
};

test.each(Object.entries(moments))('who loses his line %s plays on', async (_moment, happen) => {
  const { SysRef } = await import('#src/gamePlay/proxys/renderImpl/sysImple/SysRef');
  await happen();
  player.session!.drop();
  await client.until(() => line.state !== 'playing');
  await client.until(() => line.state === 'playing' && player.drops.length === 0);
  SysRef.funEntranceManager.changeUI2HomeMode(true);
  SysRef.mailManager.openMe();
  await client.until(() => SysRef.mailManager.isOpen && !!SysRef.mailManager.view.listMail.array);
  SysRef.mailManager.closeMe();
  expect([client.find('diaoxian'), client.find('tongyongquerenkuang1')]).toEqual([null, null]);
});

test('who asks for something on a line that has died without a word gets it on the next one', async () => {
  const { SysRef } = await import('#src/gamePlay/proxys/renderImpl/sysImple/SysRef');
  const { rankManager } = SysRef;
  player.session!.fallSilent();
  rankManager.openMe();
  await client.until(() => line.state === 'returning');
  await client.until(() => !!rankManager.view.listRank.array?.length);
  expect(line.state).toBe('playing');
  rankManager.closeMe();
});

test('whoever has bought something when the line ended reads that he has to look whether he has it', async () => {
  const { SysRef } = await import('#src/gamePlay/proxys/renderImpl/sysImple/SysRef');
  const { GoldCmd } = await import(
    '#src/gamePlay/proxys/renderImpl/sysImple/Managers/gold/GoldCmd'
  );
  player.losses.add(GoldCmd.REQ_GET_GOLD);
  SysRef.sendRpcNotice(GoldCmd.REQ_GET_GOLD, { index: 1 });
  await client.until(() => player.losses.size === 0);
  player.session!.drop();
  expect(await client.boxText()).toBe('刚才的操作没有得到回应，请查看后再试');
  await client.tap('btnConfirm');
  await client.until(() => client.find('tongyongquerenkuang1') === null);
});

test('an account that is taken over during the next login stays there', async () => {
  player.losses.add('1.6');
  player.session!.drop();
  await client.until(() => player.losses.size === 0);
  const login = [...sandbox.sessions].find((session) => session.player === player)!;
  login.send('1.16', 'stNoticeLoginOther');
  await client.until(() => line.state === 'over');
  const { frameLoop } = await import('#engine');
  for (let second = 0; second < 30; second++) frameLoop.step(1000);
  expect([line.state, player.session]).toEqual(['over', null]);
});

/*
 * Plays a client against a sandbox that keeps losing its connection, and checks that no step of a
 * growing number is missed or counted twice. `grow` raises the number on the server, `count`
 * follows it at the client, and `lost` makes the client wait for the next full total. The tests
 * run in order: the later two need the client that the first has brought into the game.
 */
import { setTimeout as wait } from 'node:timers/promises';
import { afterAll, beforeAll, expect, it, vi } from 'vitest';
import type { OperMsg } from '#src/gamePlay/proxys/renderImpl/sysImple/Managers/Others/cmdCus/OperMsgCus';
import { TestClient } from '#tests/TestClient';
import { Feature } from './Feature';
import type { Sandbox } from './Sandbox';
import { startSandbox } from './startSandbox';

const account = 'noise';
const request = '3.9';

/**
 * The connection is lost after each of these messages. The client bears two failed logins in a row,
 * but not three.
 */
const losses = ['1.5', '1.3', '2.15', '1.8', '1.5', '2.10', '2.47', '1.7', '2.12', '2.13'];

/** A number that grows on the server. A client gets it when it is ready, then every step. */
const server = { total: 0, asked: 0 };
/**
 * NaN stands for a total that is not known yet, at the start and after each loss.
 */
const seen = { total: Number.NaN, jumps: [] as string[] };

let sandbox: Sandbox;
let client: TestClient;
let growth: NodeJS.Timeout;

beforeAll(async () => {
  vi.spyOn(console, 'error').mockImplementation(() => {});
  sandbox = await startSandbox({ client: false, beatEvery: 20 });
  sandbox.add(
    new Feature()
      .onReady((player) => player.result('1.1', 0, { parm2: server.total }))
      .on(request, 'stQueryDestoryItem', () => server.asked++),
  );
  growth = setInterval(grow, 2);
});

afterAll(() => {
  clearInterval(growth);
  client?.stop();
  return sandbox.close();
});

function grow(): void {
  server.total++;
  // Result 1 marks a step, 0 the full total from `onReady`. While the player is away nothing is
  // sent, so the next greeting has to make up for it.
  sandbox.player(account).result('1.1', 1, { parm2: server.total });
}

/**
 * A full total is taken as it is; a step must be one more than the last. After 7, an 8 passes, but
 * a 9 is noted as "8: 9". Steps that come before a full total expect NaN and are skipped.
 */
function count({ dwRet, nParam2 = 0 }: OperMsg): void {
  const expected = dwRet === 0 ? nParam2 : seen.total + 1;
  if (Number.isNaN(expected)) return;
  if (expected !== nParam2) seen.jumps.push(`${expected}: ${nParam2}`);
  seen.total = nParam2;
}

function lost(): void {
  seen.total = Number.NaN;
}

it('brings a client that it drops twenty times back in step with it', async () => {
  client = await TestClient.start(sandbox, account);
  const { BRYRender } = await import('#src/game/bry/render/BRYRender');
  const { QuickListener } = await import(
    '#src/gamePlay/proxys/renderImpl/sysImple/Managers/Others/QuickListener'
  );
  QuickListener.getMe().registerNotice('2.6', false, count);
  QuickListener.getMe().registerNotice('logicShowOffLine', false, lost);
  const player = sandbox.player(account);
  player.drops.push(...losses, ...losses);
  await client.tap('btnEnterGame');
  for (let left = 20; left > 0; left--) {
    if (left === 20) client.frameEvery(20, 200);
    if (left === 10) client.frameEvery(100, 1000);
    // The first round waits until 19 drops remain, the last until none does.
    await client.until(() => player.drops.length < left);
    BRYRender.net.checkSendSes2Srv(request, { i64Id: left });
  }
  client.frameEvery(2);
  await client.until(() => seen.total > 0);
  // The number has to stand still, or the client would chase a moving total.
  clearInterval(growth);
  await client.until(() => seen.total === server.total);
  expect(seen.jumps).toEqual([]);
  // One request was sent in each round; none may be lost or arrive twice.
  expect(server.asked).toBe(20);
  expect(BRYRender.bryLogin.line.state).toBe('playing');
  // Nobody answers the pings that came before the client was ready.
  const session = player.session!;
  session.openPings = 0;
  // Long enough for several beats of 20 ms, so unanswered ones would add up.
  await wait(100);
  await client.until(() => session.openPings <= 1 && session.openHeartbeats <= 1);
});

it('tells when news have arrived', async () => {
  const player = sandbox.player(account);
  player.markNews();
  expect(player.awaitsNews).toBe(true);
  await client.until(() => !player.awaitsNews);
});

it('is connected anew when its line has got out of step', async () => {
  const { session } = sandbox.player(account);
  session!.sendRaw(Buffer.from('neither a frame nor a packet'));
  // Null is the gap between two connections; only another session ends the wait.
  await client.until(() => ![null, session].includes(sandbox.player(account).session));
});

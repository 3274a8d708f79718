import { setTimeout as wait } from 'node:timers/promises';
import { afterAll, beforeAll, expect, it, vi } from 'vitest';
import { WebSocket as NodeSocket } from 'ws';
import { network, setErrorSink } from '#engine';
import { RpcDecoderFac } from '#src/game/bry/netconnection/business/RpcDecoderFac';
import { RpcEncoderFac } from '#src/game/bry/netconnection/business/RpcEncoderFac';
import type { NetConnectLeader } from '#src/game/bry/netconnection/NetConnectLeader';
import type { TotemNotice } from '#src/vemo/framework/TotemNotice';
import { Feature } from './Feature';
import type { Sandbox } from './Sandbox';
import { startSandbox } from './startSandbox';
import { startNetLeader } from './testing/startNetLeader';

const account = 'noise';
let sandbox: Sandbox;
let leader: NetConnectLeader;

/** A number that grows on the server. A client gets it when it is ready, then every step. */
const server = { total: 0 };
const client = { total: Number.NaN, jumps: [] as string[] };

const notices: TotemNotice[] = [];
const timers: NodeJS.Timeout[] = [];
const errors: unknown[] = [];

beforeAll(async () => {
  setErrorSink((error) => errors.push(error));
  network.openSocket = (url) => new NodeSocket(url) as unknown as WebSocket;
  sandbox = await startSandbox({ client: false, beatEvery: 20 });
  sandbox.add(new Feature().onReady((player) => player.result('1.1', 0, { parm2: server.total })));
  leader = startNetLeader((notice) => notices.push(notice));
  registerMessages();
  timers.push(setInterval(grow, 2), setInterval(runFrame, 5));
});

afterAll(() => {
  for (const timer of timers) clearInterval(timer);
  return sandbox.close();
});

function registerMessages(): void {
  const encoders = RpcEncoderFac.getIns();
  encoders.registerEncoder('1.1', 'netData.stUserPreLogin');
  encoders.registerEncoder('1.4', 'netData.stUserReLoginGameSvr');
  encoders.registerEncoder('1.6', 'netData.stUserSelPlayer');
  encoders.registerEncoder('1.14', 'netData.stPhoneLogin');
  encoders.registerEncoder('2.5', 'nullCmd');
  const decoders = RpcDecoderFac.getIns();
  decoders.registerDecoder('1.2', 'netData.stUserRetPreLogin');
  decoders.registerDecoder('1.3', 'netData.stUserLoginRet');
  decoders.registerDecoder('1.5', 'netData.stUserReLoginRet');
  decoders.registerDecoder('1.7', 'netData.stUserSelPlayerRet');
  decoders.registerDecoder('1.8', 'netData.stUserUpdateToken');
  decoders.registerDecoder('2.6', 'netData.stNoticeCode');
  decoders.registerDecoder('2.47', 'netData.stServerWaittingClient');
}

function grow(): void {
  server.total++;
  sandbox.player(account).result('1.1', 1, { parm2: server.total });
}

function runFrame(): void {
  for (const notice of notices.splice(0)) handle(notice.getName(), notice.getBody());
}

function connect(btNeedPreLogin: boolean): void {
  leader.tryConnect({ ip: '127.0.0.1', port: sandbox.port, btNeedPreLogin });
}

function until(condition: () => boolean): Promise<unknown> {
  return vi.waitUntil(condition, { timeout: 10_000 });
}

/** Logs in as the client does, and begins anew whenever the connection is lost. */
function handle(name: string, body: unknown): void {
  switch (name) {
    case '1.2':
      leader.checkSendSes2Srv('1.14', { szAccount: account, zoneidphp: 1 });
      break;
    case '1.3':
      leader.checkSendSes2Srv('1.6', { szName: account });
      break;
    case '1.7':
      connect(false);
      leader.checkSendSes2Srv('1.4', { szAccount: account });
      break;
    case '2.47':
      leader.checkSendSes2Srv('2.5');
      break;
    case '2.6':
      count(body as netData.stNoticeCode);
      break;
    case 'logicShowOffLine':
      client.total = Number.NaN;
      connect(true);
  }
}

function count({ code, parm2 }: netData.stNoticeCode): void {
  const expected = code === 0 ? parm2 : client.total + 1;
  if (expected !== parm2 && !Number.isNaN(expected)) client.jumps.push(`${expected}: ${parm2}`);
  if (!Number.isNaN(expected)) client.total = parm2;
}

it('brings a client that it drops twenty times back in step with it', async () => {
  connect(true);
  for (let drop = 0; drop < 20; drop++) {
    await wait((drop * 37) % 100);
    await until(() => sandbox.sessions.size > 0);
    for (const session of sandbox.sessions) session.drop();
  }
  await until(() => client.total > 0);
  await wait(300);
  clearInterval(timers[0]);
  await until(() => client.total === server.total);
  expect(client.jumps).toEqual([]);
  expect(errors.length).toBeGreaterThan(50);
  const { session } = sandbox.player(account);
  await until(() => session!.openPings <= 1 && session!.openHeartbeats <= 1);
}, 30_000);

import { afterAll, beforeAll, expect, it, vi } from 'vitest';
import { WebSocket as NodeSocket } from 'ws';
import { create, network } from '#engine';
import { LogicLeader } from '#src/game/bry/logic/LogicLeader';
import { LoginInfo } from '#src/game/bry/login/business/LoginInfo';
import { RpcDecoderFac } from '#src/game/bry/netconnection/business/RpcDecoderFac';
import { RpcEncoderFac } from '#src/game/bry/netconnection/business/RpcEncoderFac';
import { BRYRender } from '#src/game/bry/render/BRYRender';
import { TplParser } from '#src/game/resource/pattern/resource/templates/TplParser';
import { LogicProxy } from '#src/gamePlay/proxys/logicImpl/LogicProxy';
import type { BundleContext } from '#src/vemo/framework/BundleContext';
import { TotemNotice } from '#src/vemo/framework/TotemNotice';
import { Logger } from '#src/vemo/tools/log/Logger';
import { readAllTables } from '#tools/tables/readAllTables';
import { writeTemplates } from '#tools/tables/writeTemplates';
import { addItems } from './players/bags';
import { changeValue, changeVip, gold, ingots, level } from './players/wealth';
import type { Sandbox } from './Sandbox';
import { startSandbox } from './startSandbox';
import { startNetLeader } from './testing/startNetLeader';
import { clock } from './time/Clock';
import { day } from './time/zone';

const account = 'wanderer';
const travelBox = 202001;
const unknownItem = 999999;

/** A busy machine needs more than the usual second. */
const patience = { timeout: 30_000 };

let sandbox: Sandbox;
let logic: LogicProxy;

beforeAll(async () => {
  sandbox = await startSandbox({ client: false });
  addItems(sandbox.player(account), unknownItem, 1);
  network.openSocket = (url) => new NodeSocket(url) as unknown as WebSocket;
  TplParser.getIns().parse(writeTemplates(readAllTables()));
  LoginInfo.loginOnlyID = 10001;
  enter();
  await vi.waitUntil(() => logic.data.bag.hasItemByBaseId(travelBox), patience);
});

afterAll(() => sandbox.close());

/** Starts the connection and the logic layer, without screens, and logs in. */
function enter(): void {
  // Notices reach a leader after the work that posted them.
  const net = startNetLeader((notice) => setImmediate(() => leader.execute(notice)));
  vi.spyOn(Logger.getMe(), 'log').mockImplementation(() => {});
  const context = { logger: Logger.getMe(), getLeaderByTotem: () => net };
  const leader = create(LogicLeader, context as unknown as BundleContext, 1);
  LogicLeader.makeProxy = (...parts) => {
    logic = new LogicProxy(...parts);
    return logic;
  };
  leader.execute(new TotemNotice('gamePlayLoaded'));
  BRYRender.net = net;
  BRYRender._this = { logicCommandHandler() {} } as never;
  RpcEncoderFac.getIns().registerEncoder('1.4', 'netData.stUserReLoginGameSvr');
  RpcEncoderFac.getIns().registerEncoder('2.5', 'nullCmd');
  RpcDecoderFac.getIns().registerDecoder('1.5', 'netData.stUserReLoginRet');
  net.tryConnect({ ip: '127.0.0.1', port: sandbox.port, btNeedPreLogin: false });
  net.checkSendSes2Srv('1.4', { szAccount: account });
}

it('knows the role', () => {
  const { mainRole, wealth } = logic.data;
  expect(mainRole.feature).toMatchObject({ i64OnlyId: 10001, dwLevel: 12, btVipLev: 1 });
  expect(mainRole.feature).toMatchObject({ head: 1, model: 1 });
  expect(wealth.gold).toBe(128_000);
});

it('knows the bag, without the items that the tables lack', () => {
  const { bag } = logic.data;
  expect(bag.getItemCountByBaseId(travelBox)).toBe(1);
  expect(bag.getItemCountByBaseId(unknownItem)).toBe(0);
});

it('follows the changes of its values', async () => {
  const { mainRole, wealth } = logic.data;
  const player = sandbox.player(account);
  changeValue(player, level, 1);
  const paid = 2600;
  changeValue(player, gold, -28_000 - paid);
  changeValue(player, ingots, 12);
  changeVip(player, 2);
  await vi.waitUntil(() => mainRole.feature!.btVipLev === 2, patience);
  expect([wealth.level, mainRole.level, wealth.gold, wealth.yb]).toEqual([13, 13, 100_000, 900]);
});

it('follows a clock that jumps', async () => {
  const apart = () => Math.abs(logic.data.serverNow - clock.now);
  expect(apart()).toBeLessThan(60);
  clock.move(3 * day);
  expect(apart()).toBeGreaterThan(day);
  await vi.waitUntil(() => apart() < 60, patience);
});

it('uses an item', async () => {
  const { bag, wealth } = logic.data;
  logic.useItemRequest(bag.getItemByBaseId(travelBox) ?? null);
  await vi.waitUntil(() => wealth.gold > 100_000, patience);
  expect(bag.getItemCountByBaseId(travelBox)).toBe(0);
});

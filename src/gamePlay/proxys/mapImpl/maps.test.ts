import { TextureSource } from 'pixi.js';
import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { clock, frameLoop, loader, network, type Point, stage } from '#engine';
import { BRYAvatar } from '#src/game/bry/avatar/BRYAvatar';
import { BRYMap } from '#src/game/bry/map/BRYMap';
import { RpcDecoderFac } from '#src/game/bry/netconnection/business/RpcDecoderFac';
import { RpcEncoderFac } from '#src/game/bry/netconnection/business/RpcEncoderFac';
import { BRYRender } from '#src/game/bry/render/BRYRender';
import { ResourceStored } from '#src/game/resource/pattern/resource/stored/ResourceStored';
import type { ItemInfo } from '#src/game/resource/pattern/resource/templates/ItemTpl';
import { NPCTpl } from '#src/game/resource/pattern/resource/templates/NPCTpl';
import { TplBase } from '#src/game/resource/pattern/resource/templates/TplBase';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import type { BundleContext } from '#src/vemo/framework/BundleContext';
import { Logger } from '#src/vemo/tools/log/Logger';
import { LogLevel } from '#src/vemo/tools/log/LogLevel';
import { fillTable } from '#tests/fillTable';
import { mapRecord } from '#tests/mapRecord';
import { AvatarProxy } from '../avatarImpl/AvatarProxy';
import { BehaveType } from '../logicImpl/behave/BehaveType';
import { CommandHandler } from '../logicImpl/handlers/CommandHandler';
import { Cret } from '../logicImpl/materias/Cret';
import type { CretTpl } from '../logicImpl/materias/CretTpl';
import { Data } from '../logicImpl/materias/Data';
import type { DropItem } from '../logicImpl/materias/DropItem';
import { ModelRoot } from '../logicImpl/materias/ModelRoot';
import { Role } from '../logicImpl/materias/Role';
import type { SkillRecord, SkillRow } from '../logicImpl/materias/SkillRecord';
import { CretType } from '../logicImpl/types/CretType';
import { PickCfgEnum } from '../logicImpl/types/PickCfgEnum';
import { doors } from '../renderImpl/sysImple/doors';
import { ItemType } from '../renderImpl/sysImple/Managers/item/ItemType';
import type { AI } from './ai/AI';
import type { RoleAI } from './ai/RoleAI';
import { MapUtil } from './engine/MapUtil';
import { MapProxy } from './MapProxy';
import type { MapEffInfo } from './tables/MapEffTpl';
import type { MapInfo } from './tables/MapTpl';

const me = 1;

const send = vi.fn();

let time = 0;
const asked: string[] = [];
let sent: string[] = [];
let maps: MapProxy;
let avatars: AvatarProxy;

clock.source = () => time;
frameLoop.frame();
// There are few tables here, which the log would tell again and again.
Logger.getMe().level = LogLevel.OFF;
loader.decodeImage = async () => new TextureSource({ width: 8, height: 8 });
network.fetch = async (url) => {
  asked.push(url);
  return new Response('', { status: 404 });
};

beforeAll(() => {
  const context = { logger: Logger.getMe() } as unknown as BundleContext;
  new RpcEncoderFac();
  new RpcDecoderFac();
  const [avatar, map] = [new BRYAvatar(context), new BRYMap(context)];
  avatars = new AvatarProxy({ send });
  avatar.avatarProxy = avatars;
  ModelRoot.data = new Data();
  Object.assign(BRYRender, {
    bryAvatar: avatar,
    bryMap: map,
    myMap: stage,
    myStage: stage,
    net: { checkSendSes2Srv: (code: string) => sent.push(code) },
    logicLeader: {
      handleMapCommand: (cmd: string, body: unknown) =>
        new CommandHandler(ModelRoot.data, null as never).handleMapCommand(cmd, body),
    },
  });
  maps = new MapProxy({ send, getContext: { getLeaderByTotem: () => map } });
  map.mapProxy = maps;
  TplBase.registerTpl(TplType.NPC, NPCTpl);
  const place = { MapID: 2, PointX: 5, PointY: 0, Direct: 4 };
  fillTable(TplType.NPC, { NpcID: 30, ModelID: 500, Title: 0, 行为: 7, 活动类型: 3, ...place });
  fillTable(
    TplType.MAP_GATE,
    { ID: 1, SrcMapID: 1, SPointX: 0, SPointY: 2, DstMapID: 2 },
    { ID: 2, SrcMapID: 2, SPointX: 8, SPointY: 2, DstMapID: 1 },
  );
  fillTable(TplType.MAP_EFFECT);
});

/** Takes the player's role to a cell of a map; all maps look alike. */
function enter(mapId: number, x: number, y: number, row: Partial<MapInfo> = {}): void {
  const { data } = ModelRoot;
  const resID = `map${mapId}`;
  ResourceStored.mapCfg[resID] = mapRecord(['000000000', '0000#0000', '000000000']);
  const location = { dwMapId: mapId, wCurX: x, wCurY: y };
  data.mainRole.sv('location', location);
  data.sv('map', { dwBaseId: mapId, templateInfo: { resID, ...row } as MapInfo });
  maps.handleMapInit({ location, btMapType: 0 });
}

function run(ms: number): void {
  for (const end = time + ms; time < end; ) {
    time += 10;
    frameLoop.frame();
    ModelRoot.scene!.updateAI();
  }
}

function cellOfMe(): Point {
  return avatars.getRoleGridPoint(me)!;
}

function ai(): AI {
  return ModelRoot.data.mainRole.ai as AI;
}

beforeEach(() => {
  sent = [];
  const data = new Data();
  ModelRoot.data = data;
  const role = data.mainRole;
  role.sv('tmpId', me);
  role.sv('moveSpeed', 100);
  role.sv('feature', { btCretType: CretType.PLAYER, Feature: {} });
  data.sv('operRole', role);
  data.crets[me] = role;
  role.bindAI(ModelRoot.scene!.makeAI(role));
  avatars.getRole(me)?.dispose();
  avatars.avatarList.clear();
  enter(1, 1, 0, { canOperMove: 1 });
  maps.createMaster();
  maps.startSyncPos();
});

function addPlayer(tmpId: number, wCurX: number, wCurY: number): void {
  const player = new Cret();
  player.sv('tmpId', tmpId);
  player.sv('feature', { btCretType: CretType.PLAYER, Feature: {} });
  player.sv('location', { wCurX, wCurY });
  ModelRoot.data.crets[tmpId] = player;
  maps.addCret(player, false);
}

/** Clicks the middle of a cell of the map. */
function click(x: number, y: number): void {
  const layer = maps.screen!.layer;
  const pixel = MapUtil.curCfg.grid2Pix(x, y);
  const at = layer.toStage(pixel.x, pixel.y);
  stage.pointer.press(at.x, at.y);
  stage.pointer.release(at.x, at.y);
}

test('a click walks the role around what is in its way; the server hears of every cell', async () => {
  run(20);
  click(6, 1);
  run(2000);
  expect(cellOfMe()).toEqual({ x: 6, y: 1 });
  const cells = sent.filter((code) => code === '2.15').length;
  expect(cells).toBeGreaterThanOrEqual(5);
  await new Promise((resolve) => setTimeout(resolve));
  expect(asked).toEqual(
    expect.arrayContaining(['map/map1/tiles/yx_00_00.jpg', 'map/map1/map1_prev.jpg']),
  );
  ModelRoot.data.mainRole.sv('paralysis', true);
  click(1, 0);
  run(500);
  expect(cellOfMe()).toEqual({ x: 6, y: 1 });
});

test('a visit leads through the gates to the map of the NPC, and to what it does', () => {
  const doAction = vi.fn();
  doors.doAction = doAction;
  ai().changeBehave({ dwType: BehaveType.VISIT_NPC, dwBaseId: 30, dwDestIdType: 1 });
  run(1000);
  expect(cellOfMe()).toEqual({ x: 0, y: 2 });
  enter(2, 0, 0);
  const npc = new Cret();
  npc.sv('tmpId', 31);
  npc.sv('feature', { btCretType: CretType.NPC, dwCretTypeId: 30, Feature: {} });
  npc.sv('location', { wCurX: 5, wCurY: 0 });
  ModelRoot.data.crets[31] = npc;
  run(1000);
  expect([cellOfMe(), doAction.mock.calls]).toEqual([{ x: 3, y: 0 }, [[7, { type: 3 }]]]);
  expect(ai().curBehave).toBeNull();
});

test('a hunter without prey walks its round once and waits at the end', () => {
  enter(1, 1, 0, { huntRoutine: '3,0;6,2' });
  ai().changeBehave({ dwType: BehaveType.AUTO_HUNT });
  run(3000);
  expect([cellOfMe(), ai().autoHunting]).toEqual([{ x: 6, y: 2 }, true]);
  ai().changeBehave(null);
  expect([ai().autoHunting, ai().curBehave]).toEqual([false, null]);
});

test('a hunter fights what it finds, and hunts on when that is gone', () => {
  const monster = new Cret();
  monster.sv('tmpId', 60);
  monster.sv('feature', { btCretType: CretType.MONSTER, Feature: {} });
  monster.sv('location', { wCurX: 7, wCurY: 0 });
  vi.spyOn(monster, 'getTplInfo').mockReturnValue({ type: 1 } as CretTpl);
  vi.spyOn(ModelRoot.data.mainRole, 'allowAttackTarget').mockImplementation((cret) => !!cret);
  ModelRoot.data.crets[60] = monster;
  maps.addCret(monster, false);
  ai().changeBehave({ dwType: BehaveType.AUTO_HUNT });
  run(100);
  expect(ai().curBehave).toMatchObject({ type: BehaveType.ATTACK, destId: 60 });
  delete ModelRoot.data.crets[60];
  run(100);
  expect(ai().behaveAttacking()).toBe(false);
  const hunt = ai().autoHuntCmd!;
  ai().applyCmd(hunt);
  expect(ai().curBehave).not.toBe(hunt);
  expect(ai().curBehave).toMatchObject({ type: BehaveType.AUTO_HUNT });
});

test.each([
  [1, { x: 3, y: 1 }],
  [2, { x: 5, y: 1 }],
])('the own role at place %i walks to its side behind the operated one', (place, expected) => {
  enter(1, 4, 0);
  const role = new Role();
  role.sv('tmpId', 2);
  role.sv('index', 8);
  role.sv('feature', { btCretType: CretType.PLAYER, Feature: {} });
  role.sv('location', { wCurX: 0, wCurY: 2 });
  role.bindAI(ModelRoot.scene!.makeAI(role));
  ModelRoot.data.crets[2] = role;
  ModelRoot.data.sv('operPrio', place === 1 ? [0, 8] : [0, 1, 8]);
  maps.addCret(role, false);
  run(500);
  expect(avatars.getRoleGridPoint(2)).toEqual(expected);
});

test('a missing status is asked for once until the server has answered', () => {
  const row = { id: 5, isPositive: 1, addState: 9, targetType: 1, prio: 1 } as SkillRow;
  const skill: SkillRecord = { dwBaseId: 5, dwLevel: 1, baseInfo: row, templateInfo: row };
  const role = ModelRoot.data.mainRole;
  role.sv('skills', { 5: skill });
  const useSkill = vi.spyOn(role, 'useSkill').mockReturnValue(4);
  run(100);
  expect(useSkill.mock.calls.length).toBeGreaterThan(5);
  useSkill.mockReturnValue(0);
  role.sv('states', { 9: { dwStatusId: 9, dwLevel: 1 } });
  run(10);
  useSkill.mockClear();
  run(100);
  expect([useSkill.mock.calls.length, ai().curBehave]).toEqual([0, null]);
});

test('a role takes what its player wants, may have and can get to', () => {
  const { data } = ModelRoot;
  const { ITEMS, EQUIPS, OTHER_ITEM } = PickCfgEnum;
  const takes = (settings: number, more: Partial<DropItem> = {}) => {
    data.sv('pickSetting', settings);
    const baseInfo = { type: ItemType.DRUG } as ItemInfo;
    const drop = { dwBaseId: 1, dwItemTmpId: 5, dwCurx: 3, dwCury: 0, baseInfo, ...more };
    return (ai() as RoleAI).needAIPick(drop);
  };
  const equipment = { baseInfo: { type: ItemType.EQUIP } as ItemInfo };
  expect([takes(OTHER_ITEM), takes(ITEMS), takes(ITEMS | OTHER_ITEM)]).toEqual([
    false,
    false,
    true,
  ]);
  expect([takes(ITEMS | OTHER_ITEM, equipment), takes(ITEMS | EQUIPS, equipment)]).toEqual([
    false,
    true,
  ]);
  const kept = { dwOwnerTmpId: 40, btFreeTime: 2, dwCreateTime: clock.now };
  expect([
    takes(ITEMS | OTHER_ITEM, kept),
    takes(ITEMS | OTHER_ITEM, { ...kept, dwOwnerTmpId: me }),
  ]).toEqual([false, true]);
  run(2000);
  expect(takes(ITEMS | OTHER_ITEM, kept)).toBe(true);
  expect(takes(ITEMS | OTHER_ITEM, { dwCurx: 4, dwCury: 1 })).toBe(false);
  data.bag.sv('maxGrid', 1);
  data.bag.sv('usedGrid', 1);
  expect(takes(ITEMS | OTHER_ITEM)).toBe(false);
});

test.each<[string, number, object, object]>([
  ['a player by its sex', CretType.PLAYER, {}, { szModel: '1', dir: 0 }],
  ['an NPC by its table', CretType.NPC, {}, { szModel: '500', szTitle: '', dir: 4 }],
  ['a monster', CretType.MONSTER, { direction: 6 }, { szModel: 7, szTitle: '王', dir: 6 }],
  ['a mirrored role', CretType.MONSTER, { type: 20 }, { cret: { name: '主人' }, dir: 0 }],
])('%s comes to the map', (_name, btCretType, more, expected) => {
  const cret = new Cret();
  cret.sv('tmpId', 50);
  cret.sv('dir', -1);
  cret.sv('location', { wCurX: 4, wCurY: 0 });
  cret.sv('feature', { btCretType, dwCretTypeId: 30, szMasterName: '主人', Feature: { sex: 1 } });
  const row = { modelId: 7, title: '王', ...more } as unknown as CretTpl;
  vi.spyOn(cret, 'getTplInfo').mockReturnValue(row);
  const create = vi.spyOn(avatars, 'createModule').mockReturnValue();
  maps.addCret(cret, false);
  expect(create.mock.calls[0]![0]).toMatchObject(expected);
  create.mockRestore();
});

test('a click on a thing on the ground picks it up', () => {
  ModelRoot.data.dropItems[77] = { dwItemTmpId: 77 } as DropItem;
  maps.handleCretClick(78);
  expect(ai().curBehave).toBeNull();
  maps.handleCretClick(77);
  expect(ai().curBehave).toMatchObject({ type: BehaveType.PICK_GROUND_ITEM, destId: 77 });
});

test('the server puts a refused role back, and moves others', () => {
  addPlayer(40, 3, 2);
  const move = { dir: 0, i64SrvTime: '' };
  expect(MapUtil.curCfg.canMove(3, 2)).toBe(false);
  const ahead = { dwTmpId: 40, moveerrorcode: 0, location: { wCurX: 4, wCurY: 2 } };
  maps.handleMove({ ...move, ...ahead });
  expect([MapUtil.curCfg.canMove(3, 2), MapUtil.curCfg.canMove(4, 2)]).toEqual([true, false]);
  const back = { dwTmpId: me, moveerrorcode: 1, location: { wCurX: 2, wCurY: 2 } };
  maps.handleMove({ ...move, ...back });
  expect(cellOfMe()).toEqual({ x: 2, y: 2 });
  const place = { dwMapId: 1, wCurX: 2, wCurY: 2 };
  expect(ModelRoot.data.mainRole.location).toEqual(place);
});

test('the effects of a map play near the role, also when it is entered anew', () => {
  const effects = [1, 30].map((x) => ({ tmpId: x, effectId: 5, x, y: 0, hidePlayer: 0 }));
  for (const visit of ['first', 'second']) {
    enter(1, 1, 0);
    ModelRoot.data.map!.effects = effects as MapEffInfo[];
    run(200);
    expect(avatars.lowMapEffectLayer.numChildren, visit).toBe(1);
  }
});

test('who was on a map before it was entered anew is not in the way', () => {
  addPlayer(40, 3, 2);
  delete ModelRoot.data.crets[40];
  enter(1, 1, 0);
  expect(MapUtil.curCfg.canMove(3, 2)).toBe(true);
});

test('a map without a record cannot be entered', () => {
  const { data } = ModelRoot;
  const location = { dwMapId: 9, wCurX: 0, wCurY: 0 };
  data.mainRole.sv('location', location);
  data.sv('map', { dwBaseId: 9, templateInfo: { resID: 'none' } as MapInfo });
  maps.handleMapInit({ location, btMapType: 0 });
  expect([maps.screen!.currentMapId, MapUtil.curCfg.canMove(0, 0)]).toEqual([-1, false]);
  expect(send).toHaveBeenLastCalledWith('changeState', 'normal');
});

test('the role can be led from cell to cell', () => {
  const screen = maps.screen!;
  screen.moveByDir({ x: 3, y: 0 });
  run(500);
  expect(cellOfMe()).toEqual({ x: 2, y: 0 });
  screen.moveByDir({ x: 0, y: -1 });
  run(500);
  expect(cellOfMe()).toEqual({ x: 2, y: 0 });
});

test('the view can be taken off the role, and comes back to it', () => {
  const screen = maps.screen!;
  screen.resize(100, 100);
  run(20);
  expect(screen.x).toBe(-31);
  screen.handleTweenCmd({ pos: { x: 0, y: 0 }, delay: 500, flag: false });
  screen.handleTweenCmd({ pos: { x: 300, y: 0 }, delay: 100, flag: true });
  run(1000);
  expect(screen.x).toBe(-300);
  screen.handleTweenCmd({ pos: { x: 0, y: 0 }, delay: 100, flag: false });
  run(200);
  expect(screen.x).toBe(-31);
});

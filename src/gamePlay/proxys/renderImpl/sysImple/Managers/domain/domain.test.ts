import { beforeEach, expect, test } from 'vitest';
import { numbered } from '#engine';
import adventureTeams from '#sandbox/features/adventureTeams';
import territories from '#sandbox/features/territories';
import {
  cellAt,
  fightFor,
  holdingsIn,
  raid,
  territories as territoriesOf,
} from '#sandbox/players/territories';
import { seconds } from '#sandbox/seconds';
import type { Guest } from '#sandbox/testing/Guest';
import { clock } from '#sandbox/time/Clock';
import { MyLogicData } from '#src/game/bry/render/sysTools/utils/MyLogicData';
import { TplBase } from '#src/game/resource/pattern/resource/templates/TplBase';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import { fillTable } from '#tests/fillTable';
import { HeroBench } from '#tests/HeroBench';
import { SysRef } from '../../SysRef';
import { guardsIn } from '../card/cardBase/guardsIn';
import { InsMonTpl } from '../combat/stage/InsMonTpl';
import { ActEntranManager } from '../funEntrance/ActEntranManager';
import { FunEntranceManager } from '../funEntrance/FunEntranceManager';
import { durationOf } from './AvoidPanel';
import { askDomain } from './askDomain';
import { DomainChaPanel } from './DomainChaPanel';
import { DomainField } from './DomainField';
import { DomainFormat } from './DomainFormat';
import { DomainListPanel } from './DomainListPanel';
import { DomainManager } from './DomainManager';
import { DomainOperType } from './DomainOperType';
import { DomainTypePanel } from './DomainTypePanel';
import { defendersOf, powerOf } from './defenders';
import { EarningTime } from './EarningTime';
import { expectedOf, resourcesOf } from './earnings';
import { MyDomainPanel } from './MyDomainPanel';

const bench = new HeroBench(
  {
    funEntranceManager: FunEntranceManager,
    actEntranceManager: ActEntranManager,
    domainManager: DomainManager,
    domainField: DomainField,
  },
  [adventureTeams, territories],
);
const { domainManager } = SysRef;

type Request = netData.pbTerritoryQueryOpt;

let guest: Guest;
let players = 0;

beforeEach(async () => {
  clock.set('2024-03-05T12:00+08:00');
  guest = bench.play(`rich-${players++}`);
  await bench.open(domainManager);
  bench.exchange();
});

const row = { src: '1_194|15_1|0', item1: '203003_1_200|203007_2_100' };

test.each<[string, number, number[], number[]]>([
  ['one', 1, [194, 1], [0.02, 0.02]],
  ['many', 150, [29_100, 150], [3, 3]],
  ['no', 0, [], [0, 0]],
])('%s settlements bring currencies, and items on average', (_case, count, earned, expected) => {
  expect(resourcesOf(row, count).map(({ dwCount }) => dwCount)).toEqual(earned);
  expect(expectedOf(row, count).map(({ dwCount }) => dwCount)).toEqual(expected);
});

test('a table without earnings gives none', () => {
  const nothing = { src: '0', item1: '0' };
  expect([...resourcesOf(nothing), ...expectedOf(nothing, 5)]).toEqual([]);
});

test.each([
  [7200, '2小时'],
  [5400, '1小时30分'],
  [1800, '30分'],
  [60, '1分'],
])('%i seconds of protection read %s', (time, text) => {
  expect(durationOf(time)).toBe(text);
});

test.each<[string, number, string]>([
  ['nothing', 0, ''],
  ['a running one', 3661, '1:01:01'],
  ['a full one', 30_000, '8:00:00'],
  ['one that begins a moment later', -2, '0:00:00'],
])('the time of %s', (_case, passed, text) => {
  const told: string[] = [];
  const time = new EarningTime((one) => told.push(one));
  time.start(passed && MyLogicData.data.serverNow - passed, 28_800);
  expect([time.text, told.at(-1)]).toEqual([text, text]);
  time.stop();
});

/** Opens the map of an area, and a place that nobody holds. */
async function chooseFree(area: number): Promise<void> {
  DomainTypePanel.getMe().choose(area);
  bench.exchange();
  const map = DomainListPanel.getMe();
  await bench.opened(map);
  const { box0, box1, box2, box3, box4, box5 } = map.view;
  const boxes = [box0, box1, box2, box3, box4, box5];
  const free = boxes.find((box) => !box.dataSource!.holder)!;
  bench.tap(free);
  await bench.opened(DomainChaPanel.getMe());
}

async function conquer(area: number): Promise<void> {
  await chooseFree(area);
  bench.tap(DomainChaPanel.getMe().view.btnCha);
  const format = DomainFormat.getMe();
  await bench.opened(format);
  bench.tap(format.view.btnSave);
  expect(bench.sent).toEqual([]);
  bench.tap(format.view.btnAuto);
  bench.tap(format.view.btnSave);
  // The team, the challenge, and the cells that have changed.
  for (let answer = 0; answer < 3; answer++) bench.exchange();
  SysRef.domainField.checkFinishChlg(true);
}

test('the level rises for its price, and dots show that it can', () => {
  const { view } = domainManager;
  expect([view.labLev.text, view.btnUp.disabled]).toEqual(['10级', false]);
  bench.tap(view.btnUp);
  bench.exchange();
  expect(view.labLev.text).toBe('11级');
});

test('a team takes a place and defends it; nobody of it joins the next one', async () => {
  await conquer(2);
  expect(domainManager.info).toMatchObject({ fightresult: { win: true } });
  const [cell] = domainManager.allDomain.infos;
  const [hero] = cell!.formationInfo!.cardinfos;
  const { cardonlyid } = hero!.cardinfo!;
  expect(domainManager.isFight(cardonlyid)).toBe(true);
  const card = SysRef.cardBagManager.CardDic.get(cardonlyid)!;
  expect(DomainFormat.getMe().refusalOf(card)).toBe('不能出战正防守领地的英雄');
  // Everybody reads the same, which is nearly what the hero bag says.
  const team = defendersOf(cell!);
  const cards = team.map(({ display }) => SysRef.cardBagManager.CardDic.get(display!.cardonlyid!)!);
  const power = cards.reduce((sum, { Cp }) => sum + Cp, 0);
  expect(powerOf(team) / power).toBeGreaterThan(0.93);
});

test('a place that is lost while its list is open leaves it', async () => {
  await conquer(3);
  domainManager.showMyCells();
  const panel = MyDomainPanel.getMe();
  await bench.opened(panel);
  expect(panel.view.listDomain.array).toHaveLength(1);
  guest.heard.length = 0;
  raid(guest.player, true);
  bench.hearServer();
  bench.exchange();
  expect([panel.view.listDomain.array, panel.view.labNobody.visible]).toEqual([[], true]);
});

test('the map shows own places as protected from the first moment to the last', async () => {
  await conquer(5);
  const map = DomainListPanel.getMe();
  domainManager.openArea(5);
  bench.exchange();
  await bench.opened(map);
  const own = domainManager.allDomain.infos[0]!.cellindex;
  const { imgState } = numbered(map.view, 'box')[own - 1]!.controls;
  const isSafe = () => imgState.skin === 'ui/baseUI/1st1.png';
  const seen = [isSafe()];
  askDomain(DomainOperType.REQ_ADD);
  for (let answer = 0; answer < 2; answer++) bench.exchange();
  seen.push(isSafe());
  territoriesOf.of(guest.player).safe = seconds() + 15;
  domainManager.askEarnings();
  domainManager.refreshArea();
  bench.exchange();
  seen.push(isSafe());
  bench.run(20_000);
  expect([...seen, isSafe()]).toEqual([false, true, true, false]);
  map.closeMe();
});

test('a protected player takes a place that the server calls not occupied', async () => {
  territoriesOf.of(guest.player).safe = seconds() + 3600;
  domainManager.askEarnings();
  bench.exchange();
  await chooseFree(4);
  const { row } = DomainListPanel.getMe().data!;
  bench.sent.length = 0;
  domainManager.challengeFree(row);
  const { REQ_INFO, REQ_CHA } = DomainOperType;
  bench.notice('2.6', { maincmd: 31, subcmd: 59, code: 6, parm1: REQ_INFO });
  expect(bench.sent.map(({ body }) => body)).toMatchObject([
    { opttype: REQ_INFO },
    { opttype: REQ_CHA, areatype: row.type, cellindex: row.pos },
  ]);
  DomainChaPanel.getMe().closeMe();
  DomainListPanel.getMe().closeMe();
});

test('whoever is protected decides anew when somebody else has taken the free place meanwhile', async () => {
  const { player } = guest;
  const safe = seconds() + 3600;
  territoriesOf.of(player).safe = safe;
  domainManager.askEarnings();
  bench.exchange();
  await chooseFree(4);
  const panel = DomainChaPanel.getMe();
  bench.tap(panel.view.btnCha);
  const format = DomainFormat.getMe();
  await bench.opened(format);
  bench.tap(format.view.btnAuto);
  const { type, pos } = DomainListPanel.getMe().data!.row;
  const [rival] = holdingsIn(player.server, 5);
  expect(fightFor(rival!.holder, cellAt(type, pos)!, rival!.team).record.win).toBe(true);
  bench.tap(format.view.btnSave);
  for (let answer = 0; answer < 3; answer++) bench.exchange();
  expect([panel.view.labPanel.text, format.isOpen]).toEqual(['掠夺', false]);
  expect(territoriesOf.of(player).safe).toBe(safe);
});

test('a challenge whose answer is lost can be made again; an answer that comes twice counts once', () => {
  const challenges = () => bench.sent.filter(({ body }) => (body as Request).opttype === 2).length;
  bench.sent.length = 0;
  domainManager.challenge(2, 1);
  domainManager.challenge(2, 1);
  expect(challenges()).toBe(1);
  bench.loseLine();
  domainManager.challenge(2, 1);
  expect(challenges()).toBe(2);
  const answer = { errcode: 3, areatype: 2 };
  bench.notice('31.65', answer);
  domainManager.challenge(2, 1);
  expect(challenges()).toBe(3);
});

test('heroes, items and areas that the tables lack leave the windows as they are', async () => {
  const cardinfo = { cardid: 999_999, cardlev: 1, cardonlyid: 5 };
  const stranger = {
    areatype: 2,
    cellindex: 1,
    playeronlyid: 77,
    playername: '<b>甲</b>',
    bodyid: 999_999,
    formulaitems: [{ itemid: 999_999, itemcount: 2 }],
    formationInfo: { cardinfos: [{ cardinfo, curhp: 5000 }] },
  };
  bench.notice('31.67', { info: stranger });
  const panel = DomainChaPanel.getMe();
  await bench.opened(panel);
  expect([panel.view.labName.text, panel.view.listCard.array]).toEqual(['<b>甲</b>', []]);
  bench.notice('31.70', { infos: [stranger, { ...stranger, areatype: 99 }] });
  domainManager.showMyCells();
  await bench.opened(MyDomainPanel.getMe());
  expect(MyDomainPanel.getMe().view.listDomain.array).toHaveLength(1);
});

test('two quick taps raise the level once', () => {
  const { view } = domainManager;
  bench.tap(view.btnUp);
  bench.tap(view.btnUp);
  bench.exchange();
  expect(view.labLev.text).toBe('11级');
  bench.tap(view.btnUp);
  bench.exchange();
  expect(view.labLev.text).toBe('12级');
});

test('free cells are guarded by monsters, and by heroes', () => {
  TplBase.registerTpl(TplType.INS_MON, InsMonTpl);
  fillTable(TplType.INS_MON, { 副本id: 1, 刷怪: '1000001_0|120207_4' });
  expect(guardsIn(1).map(({ tpl, place }) => [tpl.id, place])).toEqual([
    [1_000_001, 0],
    [120_207, 4],
  ]);
});

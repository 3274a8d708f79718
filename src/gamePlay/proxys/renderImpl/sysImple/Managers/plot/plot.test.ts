import { beforeEach, expect, test, vi } from 'vitest';
import { BRYRender } from '#src/game/bry/render/BRYRender';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import { AvatarProxy } from '#src/gamePlay/proxys/avatarImpl/AvatarProxy';
import { Cret } from '#src/gamePlay/proxys/logicImpl/materias/Cret';
import { fillTable } from '#tests/fillTable';
import { ScreenBench } from '#tests/ScreenBench';
import { doors } from '../../doors';
import { SysRef } from '../../SysRef';
import { CombatChlgManager } from '../combat/CombatChlgManager';
import { PlotActors } from './PlotActors';
import { PlotCast } from './PlotCast';
import { PlotManager } from './PlotManager';
import type { PlotInfo } from './PlotTpl';

const bench = new ScreenBench({ combatChlgManager: CombatChlgManager, plotManager: PlotManager });
const avatars = new AvatarProxy({ send() {} });
const spawn = { type: 1, curHP: 100, maxHP: 100, models: '1,0-0', actorName: '甲' };

/** What the avatar layer is told: the command, and whom it names. */
const told: unknown[][] = [];

beforeEach(() => {
  bench.logIn();
  told.length = 0;
  const handleLogicCommand = (name: string, body: Record<string, unknown>) => {
    told.push([name, body]);
    if (name === 'createMudule') avatars.createModule(body as never, '');
  };
  vi.spyOn(BRYRender, 'bryAvatar', 'get').mockReturnValue({ handleLogicCommand } as never);
  vi.spyOn(BRYRender, 'bryMap', 'get').mockReturnValue({ handleLogicCommand: vi.fn() } as never);
  Object.assign(BRYRender.logicLeader, { handleMapCommand: vi.fn() });
  fillTable(TplType.SKILL, { 技能id: 11, 技能等级: 1 });
});

function play(...rows: Record<string, unknown>[]): void {
  const blank = {
    type: 0,
    startTime: 0,
    targetCoord: '3-4',
    dir: 2,
    actorID: 1,
    spEffect: 0,
  };
  fillTable(TplType.PLOT, ...rows.map((row) => ({ plotID: 5, ...blank, ...row })));
  bench.notice('cpp_0x', { btCGID: 5 });
}

const names = () => told.map(([name]) => name);

test('rows wait for their times and for those before them; then the screen is given back', () => {
  const { myMain } = BRYRender;
  play(
    { ...spawn, startTime: 100, focus2Me: 1 },
    { type: 2, startTime: 50 },
    { type: 6, startTime: -1, motionName: 'attack' },
  );
  expect([SysRef.plotManager.plotMode, myMain.visible]).toEqual([true, false]);
  bench.run(90);
  expect(names()).toEqual([]);
  bench.run(40);
  expect(names()).toEqual(['createMudule', 'changeAlpha']);
  expect(doors.plotFocus!()).toBe(1);
  bench.run(900);
  expect(SysRef.plotManager.plotMode).toBe(true);
  bench.run(150);
  expect([SysRef.plotManager.plotMode, myMain.visible, doors.plotFocus!()]).toEqual([
    false,
    true,
    null,
  ]);
});

test('a second cut-scene is not cut off by the end of the first', () => {
  play({ ...spawn });
  bench.run(900);
  play({ ...spawn }, { type: 2, startTime: 500 });
  bench.run(600);
  expect([SysRef.plotManager.plotMode, names().at(-1)]).toEqual([true, 'changeAlpha']);
  SysRef.plotManager.terminatePlot();
});

test('a plot without rows does nothing', () => {
  play();
  expect(SysRef.plotManager.plotMode).toBe(false);
});

test.each([
  ['a blow', { isPositive: 0 }, 0, [50, 3]],
  ['a blow that throws the target back', { isPositive: 0 }, 2, [50, 5]],
  ['help', { isPositive: 1 }, 0, [150, 3]],
])('%s settles half a second after the cast', (_name, kind, spEffect, after) => {
  const actors = new PlotActors();
  const cretOf = (tmpId: number, wCurX: number) => {
    const cret = new Cret();
    cret.sv('tmpId', tmpId);
    cret.sv('curHP', 100);
    cret.sv('location', { wCurX, wCurY: 4 });
    cret.sv('feature', { btCretType: 1, Feature: {} });
    const point = { x: wCurX * 10, y: 40 };
    avatars.createModule({ cret, point, dir: 0, arModels: [] }, '');
    actors.enter(tmpId, cret);
    return cret;
  };
  cretOf(1, 1);
  const target = cretOf(2, 3);
  const row = { actorID: 1, targetActors: [2], targetCoord: { x: 0, y: 0 }, skillDamage: 50 };
  const skill = { id: 1, prio: 0, castSound: '0', explodeSound: '0', isMoment: 1, targetType: 2 };
  new PlotCast(actors, { ...row, spEffect, balanceType: 2 } as PlotInfo, {
    ...skill,
    ...kind,
  }).start();
  bench.run(490);
  expect(target.curHP).toBe(100);
  bench.run(20);
  expect([target.curHP, target.location?.wCurX]).toEqual(after);
});

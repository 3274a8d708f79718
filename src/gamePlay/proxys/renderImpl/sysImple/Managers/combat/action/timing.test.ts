import { afterEach, expect, test } from 'vitest';
import type { Draft } from '#sandbox/protocol/Draft';
import { FieldBench } from '#tests/FieldBench';
import { fillTable } from '#tests/fillTable';
import { readRows } from '#tools/tables/readRows';
import { SysRef } from '../../../SysRef';
import type { EffectRecord } from '../record/CombatRecord';
import { StageFieldManager } from '../stage/StageFieldManager';

// Times are milliseconds from the moment at which an action begins, in frames of 10. Every step that
// waits for another begins a frame after it.

type Cells = Record<string, string | number>;

const bench = new FieldBench({ stageField: StageFieldManager });
const field = SysRef.stageField;

/** The attack of this hero takes 800 milliseconds. */
const heroId = 120205;
const place = { 位移方式: 0, 位移动作: 0 };
const attack = readRows<Cells>('mydb_skillinfo_tbl').find((row) => row.技能id === '1202')!;

/** What is special about each skill. */
const skills: Cells[] = [
  { 技能id: 1, 伤害延时: 200, 结算延时: 100 },
  { 技能id: 2, 伤害延时: '100|100|200', 伤害多段拆分: '3000|3000|4000', 结算延时: 100 },
  { 技能id: 3, 只播放一次释放动作和特效: 1, 多段结算延时: '0|150', 结算延时: 0 },
  { 技能id: 4, 攻击范围类型: 4, 结算延时: -300 },
  { 技能id: 5, 是否远程: 1, 飞行特效: '1_0_0', 飞行特效延迟: 100, 飞行速度: 300, 结算延时: 0 },
  { 技能id: 6, 是否远程: 1, 结算延时: -300, 技能结束偏移时间: 400 },
  { 技能id: 7, 是否远程: 1, 触发类技能: 1, 施法动作: 0, 结算延时: 0 },
  { 技能id: 8, 是否远程: 1 },
  {
    技能id: 9,
    攻击范围类型: '',
    位移方式: '',
    伤害延时: '|200',
    结算延时: '',
    技能结束偏移时间: '',
  },
  // That of the first relic.
  { 技能id: 6001, 是否远程: 1, 施法动作: 0, 技能CD: 3, 初始CD: 1 },
];

fillTable('mydb_skillinfo_tbl', ...skills.map((cells) => ({ ...attack, ...place, ...cells })));

afterEach(() => field.checkFinishChlg());

const unit = (tmpid: number, cardpos: number) => ({
  tmpid,
  cardpos,
  cardid: heroId,
  cardlev: 1,
  isplayerteam: tmpid < 100,
  nowhp: 1000,
  maxhp: 1000,
  feature: [1202, 0, 0, 0, 0],
});

/** Every target loses 100 hit points. */
function cast(skillid: number, tmpid: number, targets: number[]) {
  const hit = { damagemask: 1, changehp: -100, finalhp: 900, attackertmpid: tmpid };
  return {
    tmpid,
    castskills: {
      skillid,
      skilllv: 1,
      targets: targets.map((target) => ({ maineffect: { ...hit, tmpid: target } })),
    },
  };
}

const hitting = (skillid: number, tmpid: number, maineffect: Draft<EffectRecord>) => ({
  tmpid,
  castskills: { skillid, skilllv: 1, targets: [{ maineffect }] },
});

/** The hit points of all units to be seen, and who attacks. */
function look(): string[] {
  return [...field.stageDic].flatMap(([id, { cret, model, visible }]) => {
    if (!visible) return [];
    const life = `${id} has ${cret!.curHP}`;
    return model!.doll.motion === 'attack' ? [life, `${id} attacks`] : [life];
  });
}

/** Plays a round and tells whatever changes, until the second hero attacks. */
async function changesOf(round: Draft<netData.pbSingleRound>): Promise<string[]> {
  const last = cast(8, 2, [101]);
  const actions = [...(round.allaction?.actions ?? []), last];
  bench.enter();
  await bench.fight(field, {
    insid: 1001,
    carobjs: [unit(1, 0), unit(2, 1), unit(101, 0), unit(102, 1)],
    backobjs: [unit(103, 1)],
    rounds: [{ ...round, allaction: { actions } }],
  });
  while (field.curRound === 0) bench.run(10);
  const changes: string[] = [];
  for (let time = 0, before = look(); !before.includes('2 attacks'); time += 10) {
    bench.run(10);
    const now = look();
    changes.push(...now.filter((one) => !before.includes(one)).map((one) => `${time} ${one}`));
    before = now;
  }
  return changes;
}

const parts = [970, 940, 900];

test.each<[string, number, string[]]>([
  [
    'melee runs to each target in turn',
    1,
    ['250 1 attacks', '1360 101 has 900', '1630 1 attacks', '2740 102 has 900', '2760 2 attacks'],
  ],
  [
    'damage in parts ends at the hit points of the record',
    2,
    [
      '250 1 attacks',
      ...[1260, 1360, 1560].map((time, index) => `${time} 101 has ${parts[index]}`),
      '1830 1 attacks',
      ...[2840, 2940, 3140].map((time, index) => `${time} 102 has ${parts[index]}`),
      '3160 2 attacks',
    ],
  ],
  [
    'a staged skill casts once and hits one after the other',
    3,
    ['250 1 attacks', '1060 101 has 900', '1220 102 has 900', '1330 2 attacks'],
  ],
  [
    'an area is hit at once, at the impact of the motion',
    4,
    ['250 1 attacks', '760 101 has 900', '760 102 has 900', '1320 2 attacks'],
  ],
  ['missiles hit when they arrive', 5, ['1210 101 has 900', '1210 102 has 900', '1240 2 attacks']],
  [
    'empty cells change nothing',
    9,
    ['250 1 attacks', '1060 101 has 900', '1530 1 attacks', '2340 102 has 900', '2600 2 attacks'],
  ],
  ['a skill may end later', 6, ['510 101 has 900', '510 102 has 900', '1240 2 attacks']],
])('%s', async (_name, skill, expected) => {
  expect(await changesOf({ allaction: { actions: [cast(skill, 1, [101, 102])] } })).toEqual(
    expected,
  );
});

test('damage that is too small for its parts comes with the last one', async () => {
  const hit = { tmpid: 101, damagemask: 1, changehp: -2, finalhp: 998 };
  const changes = await changesOf({ allaction: { actions: [hitting(2, 1, hit)] } });
  expect(changes).toContain('1560 101 has 998');
});

test('an action without a skill has others follow from it too', async () => {
  const nothing = { tmpid: 102, actiontype: 2 };
  const changes = await changesOf({ allaction: { actions: [nothing, cast(7, 102, [2])] } });
  expect(changes).toContainEqual(expect.stringContaining('2 has 900'));
});

test.each([
  ['a guard is home again', 900, 102],
  ['a reserve has the place of a fallen guard', 0, 103],
])('%s before the next one acts', async (_name, finalhp, tmpid) => {
  const action = cast(5, 1, [101]);
  const blow = { tmpid: 102, attackertmpid: 101, effecttype: 1, damagemask: 1, changehp: -100 };
  Object.assign(action.castskills.targets[0]!, { specialeffects: [{ ...blow, finalhp }] });
  const switchs = finalhp ? [] : [{ listtype: 1, pos: 1 }];
  await changesOf({ allaction: { actions: [{ ...action, switchs }] } });
  const { x, y } = field.getCombatStage(tmpid)!.root;
  expect([x, y]).toEqual([0, 0]);
});

test('first what comes before the round, then statuses, then actions with all that follows', async () => {
  const burns = { statusid: 101, statuslv: 1, changehp: -50, finalhp: 950 };
  const changes = await changesOf({
    statuseffects: [{ tmpid: 77 }, { tmpid: 102, selfstatuschange: { changeInfo: [burns] } }],
    allaction: {
      actions: [{ ...cast(5, 1, [101]), actiontype: 1 }, cast(6, 101, [1]), cast(7, 102, [2])],
    },
  });
  const losses = changes.filter((one) => one.includes('has'));
  expect(losses.map((one) => one.replace(/^\d+ /, ''))).toEqual([
    '101 has 900',
    '102 has 950',
    '1 has 900',
    '2 has 900',
  ]);
});

test('a reserve comes to its own place, wherever the fallen one was', async () => {
  const counter = { ...cast(7, 101, [1]), switchs: [{ listtype: 0, pos: 0 }] };
  bench.enter();
  await bench.fight(field, {
    insid: 1001,
    carobjs: [unit(1, 0), unit(101, 0)],
    backobjs: [unit(2, 0)],
    rounds: [{ allaction: { actions: [cast(1, 1, [101]), counter, cast(7, 101, [2])] } }],
  });
  const { root } = field.getLeftStage(0)!;
  const home = root.toStage(0, 0);
  while (!field.stageDic.has(2)) bench.run(10);
  expect(root.toStage(0, 0)).toEqual(home);
  field.checkFinishChlg();
});

test('a relic gathers strength with every round until it acts', async () => {
  const relic = { ...unit(3, -1), cardid: 1 };
  bench.enter();
  await bench.fight(field, {
    insid: 1001,
    carobjs: [unit(1, 0), unit(101, 0), relic],
    rounds: [1, 2, 3, 4].map((round) => ({
      allaction: { actions: [round === 3 ? cast(6001, 3, [101]) : cast(8, 1, [101])] },
    })),
  });
  const cells = new Set<number>();
  for (; field.chlgInfo; bench.run(10)) cells.add(field.view.listMyEnergy.array!.length);
  expect([...cells]).toEqual([0, 2, 3, 4, 5, 1]);
});

/** All that a battle shows of its units. */
function lookAtAll(): string[] {
  const units = [...field.stageDic].flatMap(([id, { cret, moved }]) => [
    ...(moved ? [`${id} runs`] : []),
    ...Object.keys(cret!.states).map((status) => `${id} bears ${status}`),
  ]);
  return [`round ${field.curRound}`, ...look(), ...units];
}

test('a whole battle from the end of loading on', async () => {
  const poisoned = { changetype: 1, statusid: 101, statuslv: 1 };
  const dies = { statusid: 101, statuslv: 1, changehp: -900, finalhp: 0 };
  const first = [
    cast(1, 1, [101]),
    { ...cast(4, 101, [1, 2]), selfstatuschange: { changeInfo: [poisoned] } },
    cast(5, 2, [102]),
    hitting(7, 102, { tmpid: 2, damagemask: 1, changehp: -100, finalhp: 800 }),
  ];
  const second = [
    { tmpid: 102, actiontype: 2, switchs: [{ listtype: 1, pos: 1 }] },
    hitting(6, 101, { tmpid: 2, damagemask: 1, changehp: -800, finalhp: 0 }),
    hitting(7, 2, { tmpid: 2, damagemask: 1024, effecttype: 6, changehp: 300, finalhp: 300 }),
  ];
  bench.enter();
  await bench.fight(field, {
    insid: 1001,
    carobjs: [unit(1, 0), unit(2, 1), unit(101, 0), unit(102, 1)],
    backobjs: [unit(103, 1)],
    rounds: [
      { allaction: { actions: first } },
      {
        statuseffects: [{ tmpid: 102, selfstatuschange: { changeInfo: [dies] } }],
        allaction: { actions: second },
      },
    ],
  });
  const trace: string[] = [];
  let before: string[] = [];
  // The frame in which the last file arrives is the first one.
  let time = 10;
  for (; field.chlgInfo; time += 10) {
    const now = lookAtAll();
    trace.push(...now.filter((one) => !before.includes(one)).map((one) => `${time} ${one}`));
    before = now;
    bench.run(10);
  }
  expect([...trace, `${time} over`]).toEqual([
    '10 round 0',
    ...[1, 2, 101, 102].map((id) => `1400 ${id} has 1000`),
    '2100 round 1',
    '2100 1 runs',
    '2360 1 attacks',
    '3470 101 has 900',
    '3490 101 runs',
    '3750 101 attacks',
    '4260 1 has 900',
    '4260 2 has 900',
    '4570 101 bears 101',
    '4820 2 attacks',
    '6040 102 has 900',
    '6080 2 has 800',
    '6120 round 2',
    '6120 102 has 0',
    '7070 103 has 1000',
    '7570 101 attacks',
    '8090 2 has 0',
    '8430 2 has 300',
    '9870 over',
  ]);
});

/*
 * Plays battle records on the stage field without a server and compares what stands there at the
 * end with what the record alone says. `WatchedField` notes the units in `ends` just before a
 * battle closes, `endIn` works out the same from the record, and both use the shape of `Standing`,
 * so a plain `toEqual` decides. Other tests watch the sent messages, the loader and the clock for
 * what a battle does besides. The field and `ends` are shared, so `beforeEach` clears what a
 * former test left.
 */
import { beforeEach, describe, expect, test, vi } from 'vitest';
import { combatTimer, loader } from '#engine';
import { showRecord } from '#sandbox/battle/showRecord';
import type { Draft } from '#sandbox/protocol/Draft';
import { endOf } from '#sandbox/testing/checkRecord';
import { randomRecord } from '#sandbox/testing/randomRecord';
import { FieldBench } from '#tests/FieldBench';
import { SysRef } from '../../SysRef';
import type { CombatStage } from './field/CombatStage';
import { StageFieldManager } from './stage/StageFieldManager';

interface Standing {
  life?: number;
  shield?: number;
  statuses: [status: number, left: { rounds?: number; layers: number }][];
}

/** Who stands on the field at the end of each battle, and how. */
const ends: Map<number, Standing>[] = [];

/**
 * The units must be read before `super.finishChlg`, because `stageDic` is empty once the battle
 * has been closed.
 */
class WatchedField extends StageFieldManager {
  override finishChlg(noCombat?: boolean): void {
    ends.push(new Map([...this.stageDic].map(([id, stage]) => [id, shownOn(stage)])));
    super.finishChlg(noCombat);
  }
}

/**
 * A status without `statusplies` counts as one layer. The list is not sorted here, though `endIn`
 * sorts its own by status id and `toEqual` compares lists in order.
 */
function shownOn({ cret }: CombatStage): Standing {
  const { curHP, curShield, states } = cret!;
  const statuses: Standing['statuses'] = Object.values(states).map(
    ({ dwStatusId, dwRestRound: rounds, statusplies: layers = 1 }) => [
      dwStatusId,
      { rounds, layers },
    ],
  );
  return { life: curHP, shield: curShield, statuses };
}

/** The same by the record alone. */
function endIn(record: netData.pbFightResult): Map<number, Standing> {
  const units = [...endOf(record)].map(([id, { life, shield, statuses }]): [number, Standing] => {
    return [id, { life, shield, statuses: [...statuses].sort(([a], [b]) => a - b) }];
  });
  return new Map(units);
}

const noChange = { statusplies: 0, changehp: 0, finalhp: 0, shield: 0 };

const bench = new FieldBench({ stageField: WatchedField });
const field = SysRef.stageField;
/**
 * What a finished battle sends: a single `7.12`. A second one, or anything besides, fails the
 * comparison.
 */
const settled = [{ code: '7.12', body: { Giveup: 0, fighttype: 2 } }];

/** No server answers here: what has been left open would be asked for again. */
function forgetEnds(): void {
  // One notice may not be enough, as several battles can still await their answer; the loop goes
  // on until none does. The queue is emptied last, so whatever the notices cause to be sent goes
  // too.
  while (SysRef.combatChlgManager.ownBattles.asked) bench.notice('7.13', { thecode: 4 });
  bench.sent.length = 0;
}

beforeEach(() => {
  bench.enter();
  forgetEnds();
  ends.length = 0;
});

describe('a battle ends as its record says', () => {
  // The numbers are the scale of the battle clock and the length of a frame. Frames of 250 at
  // double speed cover 500 of battle time in one step, and still no entry may be lost.
  test.each([
    ['at the usual speed', 1, 10],
    ['at double speed', 2, 16],
    ['in late frames', 1, 250],
    ['in late frames at double speed', 2, 250],
  ])('%s', async (_name, speed, frame) => {
    const record = showRecord();
    combatTimer.scale = speed;
    await bench.fight(field, record);
    bench.playOut(field, frame);
    expect(ends).toEqual([endIn(record)]);
    expect(bench.sent).toEqual(settled);
  });

  test('with a pause after every frame', async () => {
    const record = showRecord();
    await bench.fight(field, record);
    // While the scale is 0, neither the 5000 spent nor the frame after it may move the battle on.
    while (field.chlgInfo) {
      bench.run(10);
      combatTimer.scale = 0;
      bench.spend(5000);
      bench.run(10);
      combatTimer.scale = 1;
    }
    expect(ends).toEqual([endIn(record)]);
  });

  test('whoever fights', async () => {
    for (let seed = 1; seed <= 100; seed++) {
      const record = randomRecord(seed);
      await bench.fight(field, record);
      bench.playOut(field, 250);
      // The seed stands on both sides so that a failure names the record that caused it. `pop`
      // also keeps `ends` from growing over the hundred battles.
      expect([seed, ends.pop()]).toEqual([seed, endIn(record)]);
    }
  }, 180_000);
});

/** Two heroes who differ by nothing but a skin. */
function twinRecord(): Draft<netData.pbFightResult> {
  // The fourth entry of `feature` is the skin, so unit 1 wears 1202001 and unit 2 none. They cast
  // the same skill, yet its look may differ between them.
  const unit = (tmpid: number, isplayerteam: boolean, skin: number) => ({
    tmpid,
    isplayerteam,
    cardid: 120205,
    cardpos: 0,
    nowhp: 100,
    maxhp: 100,
    feature: [1202, 0, 0, skin, 0],
  });
  const attack = (tmpid: number, target: number) => ({
    tmpid,
    castskills: {
      skillid: 1202,
      skilllv: 1,
      targets: [{ maineffect: { tmpid: target, damagemask: 1, changehp: -1, finalhp: 99 } }],
    },
  });
  return {
    insid: 1001,
    carobjs: [unit(1, true, 1202001), unit(2, false, 0)],
    rounds: [{ allaction: { actions: [attack(1, 2), attack(2, 1)] } }],
  };
}

// The length is taken on the battle clock, once without a pause and once with 5000 after each
// step. A difference of 50 or more would mean that pauses swallow or add battle time.
test('a battle takes no less of its time when it is paused in between', async () => {
  const lengths: number[] = [];
  for (const pause of [0, 5000]) {
    await bench.fight(field, twinRecord());
    const start = combatTimer.now;
    while (field.chlgInfo) {
      bench.run(10);
      combatTimer.scale = 0;
      bench.spend(pause);
      bench.run(10);
      combatTimer.scale = 1;
    }
    lengths.push(combatTimer.now - start);
  }
  expect(Math.abs(lengths[1]! - lengths[0]!)).toBeLessThan(50);
});

test.each([
  ['a great battle', showRecord()],
  ['a duel of twins', twinRecord()],
])('nothing that %s shows is loaded while it goes on', async (_name, record) => {
  const load = vi.spyOn(loader, 'load');
  // Empties the list of calls as it reads it, so the first use gives what was loaded before the
  // battle and the second what was asked for during it.
  const asked = () => load.mock.calls.splice(0).map(([url]) => url);
  await bench.fight(field, record);
  const ready = new Set(asked());
  bench.playOut(field, 20);
  expect([...new Set(asked())].filter((url) => !ready.has(url) && !url.startsWith('ui/'))).toEqual(
    [],
  );
  load.mockRestore();
});

test('thousands of entries that take no time are played like any others', async () => {
  // Each of the two rounds holds 5000 status entries with one action inside and 5000 plain
  // actions. If an entry started the next from within itself, the calls would nest thousands deep.
  const nothing = Array.from({ length: 5000 }, () => ({ tmpid: 1 }));
  const statuses = nothing.map((effect) => ({ ...effect, statusactions: { actions: [effect] } }));
  const round = { statuseffects: statuses, allaction: { actions: nothing } };
  await bench.fight(field, { ...twinRecord(), rounds: [round, round] });
  bench.playOut(field);
  expect(bench.sent).toEqual(settled);
});

test('a battle that is skipped is settled once, and nothing of it goes on', async () => {
  const record = showRecord();
  // Skips at 0, 4310, 8620 and so on up to 77580, to hit different phases of the battle. The
  // second `checkFinishChlg` comes after the battle is over and must send nothing more.
  for (let moment = 0; moment < 80_000; moment += 4310) {
    await bench.fight(field, record);
    bench.run(moment);
    field.checkFinishChlg();
    bench.run(3000);
    field.checkFinishChlg();
    expect([moment, bench.sent.splice(0), field.stageDic.size]).toEqual([moment, settled, 0]);
    forgetEnds();
  }
});

test('the winners stay on the field until it is left or the next battle begins', async () => {
  const record = showRecord();
  const standing = () => field.view.boxVictors.numChildren;
  const unit = (id: number) =>
    record.carobjs.concat(record.backobjs).find((one) => one.tmpid === id);
  // `isplayerteam === record.win` picks the winning side: the player's units when `win` is true,
  // the others when it is false. Units from `backobjs` count too if they are alive at the end.
  const winners = [...endOf(record)].filter(
    ([id, { life }]) => life > 0 && unit(id)?.isplayerteam === record.win,
  );
  await bench.fight(field, record);
  bench.playOut(field, 20);
  expect([standing(), field.stageDic.size]).toEqual([winners.length, 0]);
  await bench.fight(field, record);
  expect(standing()).toBe(0);
  field.checkFinishChlg();
  expect(standing()).toBeGreaterThan(0);
  field.closeMe();
  expect(standing()).toBe(0);
});

test('what the tables do not know is left out, and the battle goes on', async () => {
  const errors = vi.spyOn(console, 'error').mockImplementation(() => {});
  const record = showRecord();
  const { carobjs, rounds } = record;
  const unknown = 999_999;
  // The second unit has a negative `cardpos`, which marks a relic, so both kinds of table lookup
  // meet an unknown id.
  for (const unit of [carobjs[0]!, carobjs.find(({ cardpos }) => cardpos < 0)!]) {
    unit.cardid = unknown;
    unit.feature = [unknown, 0, 0, unknown, 0];
  }
  Object.assign(carobjs[1]!, { cardid: 0, feature: [] });
  const [first, second, third] = rounds[0]!.allaction!.actions;
  first!.tmpid = unknown;
  second!.castskills!.skillid = unknown;
  third!.castskills!.targets[0]!.maineffect!.tmpid = unknown;
  third!.selfstatuschange = {
    changeInfo: [{ ...noChange, changetype: 1, statusid: unknown, statuslv: 1 }],
  };
  await bench.fight(field, record);
  bench.playOut(field, 100);
  // One error is expected although several ids are unknown: the text says that no card data was
  // found for 999999. The unit with `cardid` 0 must cause none.
  expect([bench.sent, errors.mock.calls]).toEqual([settled, [['未找到卡牌数据,id->999999']]]);
});

test('many battles leave nothing behind', async () => {
  const record = showRecord();
  const prints: object[] = [];
  for (let battle = 0; battle < 4; battle++) {
    await bench.fight(field, record);
    bench.playOut(field, 20);
    bench.run(1000);
    prints.push(bench.footprint());
  }
  // Compared with the state after the first battle, not before it, so what stays loaded from then
  // on is allowed. Growth with further battles is not.
  expect(prints.at(-1)).toEqual(prints[0]);
});

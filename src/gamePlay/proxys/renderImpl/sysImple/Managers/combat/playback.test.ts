import { beforeEach, describe, expect, test } from 'vitest';
import { combatTimer } from '#engine';
import { endOf } from '#sandbox/battle/checkRecord';
import { hero, relic } from '#sandbox/battle/fighters';
import { enemiesOf } from '#sandbox/battle/instances';
import { makeRecord } from '#sandbox/battle/makeRecord';
import { showRecord } from '#sandbox/battle/showRecord';
import { FieldBench } from '#tests/FieldBench';
import { SysRef } from '../../SysRef';
import type { CombatStage } from './CombatStage';
import { StageFieldManager } from './StageFieldManager';

interface Standing {
  life?: number;
  shield?: number;
  /** Statuses with the rounds that they have left. */
  statuses: [status: number, rounds?: number][];
}

/** Who stands on the field at the end of each battle, and how. */
const ends: Map<number, Standing>[] = [];

class WatchedField extends StageFieldManager {
  override finishChlg(noCombat?: boolean): void {
    ends.push(new Map([...this.stageDic].map(([id, stage]) => [id, shownOn(stage)])));
    super.finishChlg(noCombat);
  }
}

function shownOn({ cret }: CombatStage): Standing {
  const { curHP, curShield, states } = cret!;
  const statuses = Object.values(states).map(({ dwStatusId, dwRestRound }): [number, number?] => [
    dwStatusId,
    dwRestRound,
  ]);
  return { life: curHP, shield: curShield, statuses };
}

/** The same by the record alone. */
function endIn(record: netData.pbFightResult): Map<number, Standing> {
  const units = [...endOf(record)].map(([id, { life, shield, statuses }]): [number, Standing] => {
    return [id, { life, shield, statuses: [...statuses].sort(([a], [b]) => a - b) }];
  });
  return new Map(units);
}

const bench = new FieldBench({ stageField: WatchedField });
const field = SysRef.stageField;
const settled = [{ code: '7.12', body: { Giveup: 0, fighttype: 2 } }];

beforeEach(() => {
  bench.enter();
  ends.length = 0;
});

describe('a battle ends as its record says', () => {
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
    const left = {
      fighters: [hero(110205, 30, 0), hero(120306, 30, 1), hero(140104, 30, 3)],
      relic: relic(2, 10),
    };
    for (let seed = 1; seed <= 30; seed++) {
      const instance = 1000 + seed;
      const record = makeRecord({ instance, left, right: enemiesOf(instance), seed });
      await bench.fight(field, record);
      bench.playOut(field, 40);
      expect([seed, ends.pop()]).toEqual([seed, endIn(record)]);
    }
  });
});

test('a battle that is skipped is settled once, and nothing of it goes on', async () => {
  const record = showRecord();
  for (let moment = 0; moment < 80_000; moment += 4310) {
    await bench.fight(field, record);
    bench.run(moment);
    field.checkFinishChlg();
    bench.run(3000);
    field.checkFinishChlg();
    expect([moment, bench.sent.splice(0), field.stageDic.size]).toEqual([moment, settled, 0]);
  }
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
  expect(prints.at(-1)).toEqual(prints[0]);
});

import { beforeAll, beforeEach, describe, expect, test } from 'vitest';
import { combatTimer } from '#engine';
import { endOf } from '#sandbox/battle/checkRecord';
import { hero, relic } from '#sandbox/battle/fighters';
import { enemiesOf } from '#sandbox/battle/instances';
import { makeRecord } from '#sandbox/battle/makeRecord';
import { showRecord } from '#sandbox/battle/showRecord';
import { ResGetTools } from '#src/game/bry/render/sysTools/utils/ResGetTools';
import { TplBase } from '#src/game/resource/pattern/resource/templates/TplBase';
import { AvatarProxy } from '#src/gamePlay/proxys/avatarImpl/AvatarProxy';
import { effectMaker } from '#src/gamePlay/proxys/avatarImpl/effect/effectMaker';
import { ModelType } from '#src/gamePlay/proxys/logicImpl/types/ModelType';
import { fillTable } from '#tests/fillTable';
import { ScreenBench } from '#tests/ScreenBench';
import { readRows } from '#tools/tables/readRows';
import { SysRef } from '../../SysRef';
import { CardFeatureTpl } from '../card/tpl/CardFeatureTpl';
import { ActEntranManager } from '../funEntrance/ActEntranManager';
import { FunEntranceManager } from '../funEntrance/FunEntranceManager';
import { OthersManager } from '../Others/OthersManager';
import { CombatChlgManager } from './CombatChlgManager';
import { StageFieldManager } from './StageFieldManager';

const tables = [
  'mydb_fightins_tbl',
  'mydb_skillinfo_tbl',
  'mydb_status_tbl',
  'mydb_cardobj_tbl',
  'mydb_monster_tbl',
  'mydb_shenqi_tbl',
  'mydb_shenqipifu_tbl',
  'mydb_fashion_tbl',
  'mydb_moxingshuju_tbl',
  'mydb_String_tbl',
  'mydb_jiemianguihua_tbl',
];

/** Who stands where at the end of every battle, and how. */
const ends: Map<number, object>[] = [];

class WatchedField extends StageFieldManager {
  override finishChlg(noCombat?: boolean): void {
    const standing = [...this.stageDic].map(([id, { cret }]) => {
      const statuses = Object.values(cret!.states).map((one) => [one.dwStatusId, one.dwRestRound]);
      const { curHP: life, curShield: shield } = cret!;
      return [id, { life, shield, statuses: new Map(statuses as [number, number][]) }] as const;
    });
    ends.push(new Map(standing));
    super.finishChlg(noCombat);
  }
}

const bench = new ScreenBench({
  othersManager: OthersManager,
  funEntranceManager: FunEntranceManager,
  actEntranceManager: ActEntranManager,
  combatChlgManager: CombatChlgManager,
  stageField: WatchedField,
});

const left = {
  fighters: [hero(110205, 30, 0), hero(120306, 30, 1), hero(140104, 30, 3), hero(130403, 30, 4)],
  relic: relic(2, 10),
  name: '甲',
};

/** Plays until the battle has been settled, in frames of that many milliseconds. */
function playOut(frame = 10): void {
  for (let time = 0; time < 600_000 && SysRef.stageField.chlgInfo; time += frame) {
    bench.spend(frame - 10);
    bench.run(10);
  }
}

async function begin(record: netData.pbFightResult): Promise<void> {
  bench.notice('7.11', { ...record });
  await bench.until(() => SysRef.stageField.isOpen && SysRef.stageField.resReady);
}

/** What the record says, without what the field does not know of. */
function endIn(record: netData.pbFightResult): Map<number, object> {
  const units = [...endOf(record)].map(([id, { life, shield, statuses }]) => {
    return [id, { life, shield, statuses }] as const;
  });
  return new Map(units);
}

beforeAll(() => {
  ResGetTools.effects = effectMaker;
  ModelType.figures = new AvatarProxy({ send() {} });
  TplBase.registerTpl('mydb_fashion_tbl', CardFeatureTpl);
  for (const table of tables) fillTable(table, ...readRows(table));
});

beforeEach(() => {
  bench.logIn({ level: 50 }).PlatForm = { platform: 's', zoneid: 1 };
  combatTimer.scale = 1;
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
    await begin(record);
    playOut(frame);
    expect(ends).toEqual([endIn(record)]);
    expect(bench.sent).toEqual([{ code: '7.12', body: { Giveup: 0, fighttype: 2 } }]);
  });

  test('whoever fights', async () => {
    for (let seed = 1; seed <= 40; seed++) {
      const instance = 1001 + (seed % 30);
      const record = makeRecord({ instance, left, right: enemiesOf(instance), seed });
      await begin(record);
      playOut(40);
      expect([seed, ends.pop()]).toEqual([seed, endIn(record)]);
    }
  });

  test('with pauses', async () => {
    const record = showRecord();
    await begin(record);
    for (let turn = 0; SysRef.stageField.chlgInfo; turn++) {
      bench.run(10 + ((turn * 70) % 330));
      combatTimer.scale = 0;
      bench.spend(5000);
      bench.run(10);
      combatTimer.scale = 1;
    }
    expect(ends).toEqual([endIn(record)]);
  });
});

test('a battle that is skipped is settled once, and nothing of it goes on', async () => {
  const record = showRecord();
  for (let moment = 0; moment < 80_000; moment += 1970) {
    await begin(record);
    bench.run(moment);
    SysRef.stageField.checkFinishChlg();
    bench.run(3000);
    SysRef.stageField.checkFinishChlg();
    expect(bench.sent.splice(0)).toEqual([{ code: '7.12', body: { Giveup: 0, fighttype: 2 } }]);
    expect([moment, SysRef.stageField.stageDic.size]).toEqual([moment, 0]);
  }
});

test('many battles leave nothing behind', async () => {
  const record = showRecord();
  const prints: object[] = [];
  for (let battle = 0; battle < 4; battle++) {
    await begin(record);
    playOut(20);
    bench.run(1000);
    prints.push(bench.footprint());
  }
  expect(prints.at(-1)).toEqual(prints[0]);
});

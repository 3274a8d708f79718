import { expect, test } from 'vitest';
import { showRecord } from '#sandbox/battle/showRecord';
import { FieldBench } from '#tests/FieldBench';
import { SysRef } from '../../../SysRef';
import { CombatInfoManager } from '../../combat/CombatInfoManager';
import { ClanManager } from '../ClanManager';
import { ClanBossField } from './ClanBossField';
import { ClanBossManager } from './ClanBossManager';

const bench = new FieldBench({
  combatInfoManager: CombatInfoManager,
  clanManager: ClanManager,
  clanBossManager: ClanBossManager,
  clanBossField: ClanBossField,
});

test('only the own heroes have bars: the life of the boss is that which the clan has left', async () => {
  bench.enter();
  const field = SysRef.clanBossField;
  await bench.fight(field, showRecord(11_001));
  bench.run(3000);
  const stages = field.troops.stages.filter(({ visible }) => visible);
  const bars = (foe: boolean) =>
    stages.filter(({ isFoe }) => isFoe === foe).map((one) => one.controls.boxHud.visible);
  expect(new Set(bars(false))).toEqual(new Set([true]));
  expect(new Set(bars(true))).toEqual(new Set([false]));
});

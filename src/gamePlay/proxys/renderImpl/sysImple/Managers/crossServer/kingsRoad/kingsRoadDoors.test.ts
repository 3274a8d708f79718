/*
 * Checks that the door to a shared season works when the ladder has not been opened before. The
 * door waits for krManager.whenKnown, so the exchange has to come before the panel is awaited.
 */
import { test } from 'vitest';
import tiers from '#sandbox/features/tiers';
import { FeatureBench } from '#tests/FeatureBench';
import { doors } from '../../../doors';
import { FuncOpenManager } from '../../funcOpen/FuncOpenManager';
import { KingsRoadManager } from './KingsRoadManager';
import { KRSeasonRstPanel } from './KRSeasonRstPanel';

const bench = new FeatureBench({ funcopenManager: FuncOpenManager, krManager: KingsRoadManager }, [
  tiers,
]);

test('a shared season opens at the first tap, also before the ladder was ever opened', async () => {
  bench.play('rich');
  doors.showSeasonResult!(0);
  bench.exchange();
  await bench.opened(KRSeasonRstPanel.getMe());
});

import { expect, test } from 'vitest';
import { FeatureBench } from '#tests/FeatureBench';
import { SysRef } from '../../../SysRef';
import { FuncOpenManager } from '../../funcOpen/FuncOpenManager';
import { WelfareManager } from '../WelfareManager';
import { SignInManager } from './SignInManager';

const bench = new FeatureBench({
  funcopenManager: FuncOpenManager,
  welfareManager: WelfareManager,
  signManager: SignInManager,
});

test('a day is there when the server has told what can be had on it', async () => {
  bench.play('rich');
  await bench.open(SysRef.signManager);
  const { listRwd } = SysRef.signManager.view;
  expect(listRwd.array).toEqual([]);
  bench.notice('13.19', { monthlogindays: 1 });
  expect(listRwd.array![0]).toMatchObject({ canGet1: true, hasGet1: false });
});

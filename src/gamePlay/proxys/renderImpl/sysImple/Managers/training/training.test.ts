import { expect, test } from 'vitest';
import { FeatureBench } from '#tests/FeatureBench';
import { SysRef } from '../../SysRef';
import { FuncOpenManager } from '../funcOpen/FuncOpenManager';
import { ManagerBase } from '../ManagerBase';
import { RDBinder } from '../Others/RDBinder';
import { TrainingManager } from './TrainingManager';

const bench = new FeatureBench({
  funcopenManager: FuncOpenManager,
  trainingManager: TrainingManager,
});

class Mode extends ManagerBase {
  opened = 0;

  override openMe(): boolean {
    this.opened++;
    return true;
  }
}

test('a row shows its own dot and its lock, and opens its mode each time it is chosen', async () => {
  bench.play('t1');
  const { trainingManager } = SysRef;
  const daily = new Mode();
  trainingManager.registerSysMan(12, daily, 12001);
  trainingManager.registerSysMan(35, new Mode(), 0);
  RDBinder.sendTip(daily, 12001, true);
  // It belongs to another mode, and 0 stands for no dot.
  RDBinder.sendTip(daily, 0, true);
  await bench.open(trainingManager);
  const { listSys } = trainingManager.view;
  const rows = listSys.cells.map(({ controls: { imgTip, imgMask, open } }) => {
    return [imgTip.visible, imgMask.visible && open.text];
  });
  expect(rows).toEqual([
    [true, false],
    [false, '30级后开启'],
    [false, '34级后开启'],
  ]);
  listSys.selectedIndex = 0;
  listSys.selectedIndex = 0;
  expect([daily.opened, listSys.selectedIndex]).toEqual([2, -1]);
});

import { expect, test, vi } from 'vitest';
import { network } from '#engine';
import { showRecord } from '#sandbox/battle/showRecord';
import { FieldBench } from '#tests/FieldBench';
import { SysRef } from '../../SysRef';
import { StageFieldManager } from '../combat/stage/StageFieldManager';
import { GuideSpeakPanel } from './GuideSpeakPanel';

const bench = new FieldBench({ stageField: StageFieldManager });

test('the figure of the guide is loaded once, also when a battle lies between her words', async () => {
  const { stageField } = SysRef;
  const panel = GuideSpeakPanel.getMe();
  const fetch = vi.spyOn(network, 'fetch');
  const loads = () => fetch.mock.calls.filter(([url]) => url.endsWith('102160.sk')).length;
  const speak = async () => {
    panel.speak('首战告捷！');
    await bench.opened(panel);
    let frames = 0;
    await bench.until(() => ++frames > 20);
    panel.closeMe();
    bench.run(500);
  };
  bench.enter();
  await speak();
  expect(loads()).toBe(1);
  await bench.fight(stageField, showRecord());
  stageField.checkFinishChlg();
  await speak();
  expect(loads()).toBe(1);
});

/*
 * Follows the way from CusView through the "hideBar" call to a manager that hides itself: two
 * windows come onto the stage together and leave one by one, while the state of the bar is
 * recorded.
 */
import { expect, test } from 'vitest';
import { box, makeNode, script, stage, View } from '#engine';
import { ManagerBase } from '#src/gamePlay/proxys/renderImpl/sysImple/Managers/ManagerBase';
import { SysRef } from '#src/gamePlay/proxys/renderImpl/sysImple/SysRef';
import { ScreenBench } from '#tests/ScreenBench';

class Bar extends ManagerBase {
  constructor() {
    super(View);
  }

  override initManager(): void {
    this.onCall('hideBar', ({ window, hide }) => this.hideMe(window, hide));
  }

  override initPanel(): void {
    this.place({ fixUI: true });
  }
}

test('the bottom bar comes back when the last window that hides it has gone', () => {
  new ScreenBench({ funEntranceManager: Bar });
  const bar = SysRef.funEntranceManager!;
  bar.openMe();
  const windows = [1, 2].map(() => makeNode(box({}, {}, [script('CusView')])));
  const seen = [bar.isOpen];
  for (const window of windows) stage.addChild(window);
  for (const window of windows) {
    // Read before this window goes, so the second false shows that the bar stays hidden with one
    // window left.
    seen.push(bar.isOpen);
    window.removeSelf();
  }
  expect([...seen, bar.isOpen]).toEqual([true, false, false, true]);
});

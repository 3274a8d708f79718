import { beforeEach, expect, test, vi } from 'vitest';
import surprisePacks from '#sandbox/features/surprisePacks';
import { did } from '#sandbox/players/deeds';
import { sales } from '#sandbox/players/sales';
import { changeValue, level } from '#sandbox/players/wealth';
import type { Guest } from '#sandbox/testing/Guest';
import { MyLogicData } from '#src/game/bry/render/sysTools/utils/MyLogicData';
import { FeatureBench } from '#tests/FeatureBench';
import { SysRef } from '../../SysRef';
import { BtnID } from '../funEntrance/BtnID';
import { ManagerBase } from '../ManagerBase';
import { RDBinder } from '../Others/RDBinder';
import { RDType } from '../Others/RDType';
import { HitRwdManager } from './HitRwdManager';
import { HitRwdType } from './HitRwdType';

const setBtnState = vi.fn();

class Entrances extends ManagerBase {
  setBtnState = setBtnState;
}

const bench = new FeatureBench({ actEntranceManager: Entrances, hitRwdManager: HitRwdManager }, [
  surprisePacks,
]);
const { hitRwdManager } = SysRef;

let guest: Guest;
let players = 0;

beforeEach(() => {
  hitRwdManager.closeMe();
  guest = bench.play(`t${++players}`);
  guest.heard = [];
});

const shown = () => {
  const { listTab, boxPay } = hitRwdManager.view;
  return [listTab.array!.length, boxPay.dataSource!.row.id];
};

/** The server offers packs that end after so many seconds. */
function offer(packs: Record<number, number>): void {
  const now = MyLogicData.data.serverNow;
  const infos = Object.entries(packs).map(([id, left]) => {
    return { nIndex: Number(id), bGot: 0, uEndtime: Math.floor(now) + left };
  });
  bench.notice('9.24', { infos });
}

test('a pack opens the window once, on its own tab, and leaves it when it is bought', async () => {
  changeValue(guest.player, level, 10);
  did(guest.player, 'runesMade', 5);
  did(guest.player, 'summons', 30);
  bench.hearServer();
  hitRwdManager.checkHitRwd(HitRwdType.SUMMON);
  await bench.opened(hitRwdManager);
  expect(shown()).toEqual([2, 401]);
  hitRwdManager.closeMe();
  hitRwdManager.checkHitRwd(HitRwdType.SUMMON);
  expect(hitRwdManager.isOpen).toBe(false);
  await bench.open(hitRwdManager);
  expect(shown()).toEqual([2, 901]);
  for (const goods of [2725, 2710]) {
    guest.heard = [];
    sales.sell(guest.player, goods);
    bench.hearServer();
  }
  expect([hitRwdManager.isOpen, setBtnState.mock.lastCall]).toEqual([
    false,
    [BtnID.HIT_RWD, false, hitRwdManager],
  ]);
});

test('only new packs open the window; those that end or are unknown have no tab', async () => {
  offer({ 201: 7200 - 30, 202: 7200 - 29, 99999: 7000 });
  hitRwdManager.checkHitRwd(HitRwdType.PRACTICE);
  await bench.opened(hitRwdManager);
  expect(shown()).toEqual([2, 202]);
  // The player stays where he is when another pack comes.
  offer({ 201: 1, 202: 4, 301: 7000 });
  expect(shown()).toEqual([3, 202]);
  bench.run(2000);
  expect(shown()).toEqual([2, 202]);
  bench.run(2600);
  expect(shown()).toEqual([1, 301]);
  expect(RDBinder.tipType(RDType.HIT_RWD)).toBe(false);
  offer({});
  expect(hitRwdManager.isOpen).toBe(false);
});

test('a pack that comes while the window is open is shown in it', async () => {
  offer({ 101: 7200 });
  await bench.opened(hitRwdManager);
  expect(shown()).toEqual([1, 101]);
  offer({ 101: 7200, 102: 7200 });
  expect(shown()).toEqual([2, 102]);
});

import { expect, test, vi } from 'vitest';
import { pageSettings } from '#sandbox/page/pageSettings';
import { SendMsgTools } from '#src/game/bry/render/sysTools/utils/SendMsgTools';
import { UINotice } from '#src/game/bry/render/UINotice';
import { ManagerBase } from '#src/gamePlay/proxys/renderImpl/sysImple/Managers/ManagerBase';
import { GameAction } from '#src/gamePlay/proxys/renderImpl/sysImple/Managers/Others/GameAction';
import { managerList } from '#src/gamePlay/proxys/renderImpl/sysImple/managerList';
import { SysRef } from '#src/gamePlay/proxys/renderImpl/sysImple/SysRef';
import { useGameTables } from '#tests/gameTables';
import { ScreenBench } from '#tests/ScreenBench';
import { readRows } from './readRows';

globalThis.gameArgs = pageSettings('', '');
const bench = new ScreenBench(managerList);
useGameTables();

const day = 24 * 3600;

const levels = new Map(
  readRows('mydb_FunctionOpen_tbl').map((row) => [
    row['功能ID|FuncID'],
    Number(row['开启等级|dwOpenLevel']),
  ]),
);

const ways = readRows('mydb_huoqutujing_tbl').map((row) => ({
  name: row.获取途径,
  action: Number(row.行为id),
  level: levels.get(row.功能id) ?? 1,
}));

test.each(ways)('$name from level $level on', ({ action, level }) => {
  bench.logIn({ level, time: 100 * day }).openSrvSec = 0;
  bench.notice('baseLoadingOk');
  bench.call(UINotice.MASTER_LEVEL_CHANGE, { dwLevel: level });
  const told = vi.spyOn(SendMsgTools, 'message');
  const opened = vi.spyOn(ManagerBase.prototype, 'openMe');
  const adventure = vi.spyOn(SysRef.funEntranceManager, 'changeUI2CombatMode');
  bench.sent.length = 0;
  GameAction.doAction(action);
  expect(told.mock.calls.flat().filter((text) => /开启/.test(String(text)))).toEqual([]);
  const steps = opened.mock.calls.length + adventure.mock.calls.length + bench.sent.length;
  expect(steps).toBeGreaterThan(0);
  vi.restoreAllMocks();
});

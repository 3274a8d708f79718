import { stage } from '#engine';
import { GameStage } from '#src/game/display/master/GameStage';
import { Data } from '#src/gamePlay/proxys/logicImpl/materias/Data';
import { ModelRoot } from '#src/gamePlay/proxys/logicImpl/materias/ModelRoot';
import type { ManagerBase } from '#src/gamePlay/proxys/renderImpl/sysImple/Managers/ManagerBase';
import type { SysRef } from '#src/gamePlay/proxys/renderImpl/sysImple/SysRef';
import { loadTables } from '#tests/loadTables';
import { openScreens } from '#tests/openScreens';

/** Starts some managers in a page without a server, for a player of whom nothing is known yet. */
export async function startScreens(managers: typeof SysRef.managers): Promise<Data> {
  await stage.start(document.body);
  await loadTables();
  const data = new Data();
  data.srvSysSec = Date.now() / 1000;
  ModelRoot.data = data;
  openScreens(new GameStage(stage), managers, { logic: { logic: { data } } });
  return data;
}

/** Opens a window and waits until its files have come. */
export async function openWindow(manager: ManagerBase): Promise<void> {
  manager.openMe();
  while (!manager.isOpen) await new Promise((resolve) => setTimeout(resolve, 10));
}

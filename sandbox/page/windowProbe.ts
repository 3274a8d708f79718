import type { Point } from '#engine';
import { UIStage } from '#src/game/bry/render/sysTools/comp/uiStage/UIStage';
import { GMPanelManager } from '#src/gamePlay/proxys/renderImpl/sysImple/Managers/GMTool/GMPanelManager';
import { LittleFairy } from '#src/gamePlay/proxys/renderImpl/sysImple/Managers/level/LittleFairy';
import { ManagerBase } from '#src/gamePlay/proxys/renderImpl/sysImple/Managers/ManagerBase';
import { SysRef } from '#src/gamePlay/proxys/renderImpl/sysImple/SysRef';
import { inPage } from './probe';

declare global {
  /** The probe for developers, once the screens are there. */
  var gameTools: typeof probe | undefined;
}

const files = import.meta.glob<Record<string, unknown>>(
  ['/src/gamePlay/proxys/renderImpl/**/*.ts', '!**/*.test.ts'],
  { eager: true },
);

/** Named by its field of `SysRef`, or by the class of a window that is reached through `getMe`. */
function managerOf(name: string): ManagerBase {
  const manager: unknown = Reflect.get(SysRef, name);
  if (manager instanceof ManagerBase) return manager;
  const Window = Object.values(files).find((file) => name in file)?.[name];
  if (!isManager(Window))
    throw new Error(
      `No window is called "${name}". To tap a control, name its window first, which is "funEntranceManager" for the town, or another step: "read" in the login`,
    );
  return Window.getMe();
}

function isManager(one: unknown): one is (new () => ManagerBase) & typeof ManagerBase {
  return typeof one === 'function' && one.prototype instanceof ManagerBase;
}

function describe(manager: ManagerBase): string {
  const { constructor: Manager, uiClass } = manager;
  const isIn = (file: Record<string, unknown>) => Object.values(file).includes(Manager);
  const file = Object.keys(files).find((path) => isIn(files[path]!));
  return `${uiClass?.name}, ${Manager.name}, ${file?.slice(1)}`;
}

export const windowProbe = {
  /** What the tutorial wants tapped: its words, to read on, or where its finger points. */
  finger: (): Point | null =>
    probe.middleOf('name', 'labContent') ?? inPage(LittleFairy.getMe(), 0, 0),

  open: (name: string) => managerOf(name).openMe(),
  isOpen: (name: string) => managerOf(name).isOpen,
  close: (name: string) => managerOf(name).closeMe(),

  /** The windows that stand in the registry and are closed now. */
  closedWindows: () =>
    Object.keys(SysRef).filter((name) => {
      const manager: unknown = Reflect.get(SysRef, name);
      return manager instanceof ManagerBase && manager.uiClass !== null && !manager.isOpen;
    }),

  /** Scene, manager and file of each open window. */
  where: () => UIStage.getInstance().openManagers.map(describe),
};

Object.assign(probe, windowProbe);
GMPanelManager.initFunc(() => {
  globalThis.gameTools = probe;
});

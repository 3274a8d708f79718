import type { Point } from '#engine';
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
  if (!isManager(Window)) throw new Error(`There is no "${name}" yet`);
  return Window.getMe();
}

function isManager(one: unknown): one is (new () => ManagerBase) & typeof ManagerBase {
  return typeof one === 'function' && one.prototype instanceof ManagerBase;
}

export const windowProbe = {
  /** What the tutorial wants tapped: its words, to read on, or where its finger points. */
  finger: (): Point | null =>
    probe.middleOf('name', 'labContent') ?? inPage(LittleFairy.getMe(), 0, 0),

  open: (name: string) => managerOf(name).openMe(),
  isOpen: (name: string) => managerOf(name).isOpen,
};

Object.assign(probe, windowProbe);
GMPanelManager.initFunc(() => {
  globalThis.gameTools = probe;
});

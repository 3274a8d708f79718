import { combatTimer, frameLoop, type Point, type Sprite, stage, timer } from '#engine';
import { BRYRender } from '#src/game/bry/render/BRYRender';
import { GMPanelManager } from '#src/gamePlay/proxys/renderImpl/sysImple/Managers/GMTool/GMPanelManager';
import { LittleFairy } from '#src/gamePlay/proxys/renderImpl/sysImple/Managers/level/LittleFairy';
import { ManagerBase } from '#src/gamePlay/proxys/renderImpl/sysImple/Managers/ManagerBase';
import { SysRef } from '#src/gamePlay/proxys/renderImpl/sysImple/SysRef';
import { heldTime } from './heldTime';

declare global {
  /** What tests and tools ask the running client. Only the local server's pages have it. */
  var probe: typeof members;
  /** The same for developers, once the screens are there. */
  var gameTools: typeof members | undefined;
}

const files = import.meta.glob<Record<string, unknown>>(
  ['/src/gamePlay/proxys/renderImpl/**/*.ts', '!**/*.test.ts'],
  { eager: true },
);

/** Controls are found as a player does: the topmost one that can be seen. */
function find(node: Sprite, key: 'name' | 'text', value: string): Sprite | null {
  if (!node.visible) return null;
  for (const child of [...node.children].reverse()) {
    const found = find(child, key, value);
    if (found) return found;
  }
  return (node as Sprite & { text?: string })[key] === value ? node : null;
}

/** Where a point of a control is in the page. */
function inPage(node: Sprite, x: number, y: number): Point | null {
  if (!node.stage?.screen) return null;
  const { scale } = stage.screen!;
  const at = node.toStage(x, y);
  return { x: at.x * scale, y: at.y * scale };
}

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

const members = {
  stage,
  timer,
  combatTimer,
  frameLoop,
  heldTime,
  /** The town takes no taps until the player has been there for a moment. */
  inGame: () => BRYRender.loginOK && BRYRender.myMain.input !== 'off',

  middleOf(key: 'name' | 'text', value: string): Point | null {
    const control = find(stage, key, value);
    return control && inPage(control, control.width / 2, control.height / 2);
  },

  /** What the tutorial wants tapped: its words, to read on, or where its finger points. */
  finger: (): Point | null =>
    members.middleOf('name', 'labContent') ?? inPage(LittleFairy.getMe(), 0, 0),

  open: (name: string) => managerOf(name).openMe(),
  isOpen: (name: string) => managerOf(name).isOpen,
};

globalThis.probe = members;
GMPanelManager.initFunc(() => {
  globalThis.gameTools = members;
});

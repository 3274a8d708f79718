import type { Sprite } from '#engine';
import { BRYRender } from '#src/game/bry/render/BRYRender';
import type { NoticeArgs, NoticeName } from '#src/game/bry/render/NoticeBodies';
import { sendRequest } from '#src/gamePlay/proxys/logicImpl/commands';
import type { ManagerBase } from './Managers/ManagerBase';
import type { managerList } from './managerList';

type ManagerClass = (new () => ManagerBase) & Pick<typeof ManagerBase, 'getMe'>;

/** A field for every line of the list, typed by its class. */
type Managers = { [K in keyof typeof managerList]: InstanceType<(typeof managerList)[K]> };

type ManagerClasses = Readonly<Record<string, ManagerClass | undefined>>;

/** Makes every feature manager once; all its members belong to the class. */
class Registry {
  /** Those that are made with the registry, where only some screens are needed. */
  static managers: ManagerClasses = {};

  constructor() {
    Registry.makeManagers(Registry.managers);
  }

  /** Makes the managers in the order of the list, except those that are there already. */
  static makeManagers(classes: ManagerClasses): void {
    for (const [field, Manager] of Object.entries(classes)) {
      const wanted = field !== 'skEditor' || BRYRender._this.framework.isDebug;
      if (!Manager || !wanted || Object.hasOwn(Registry, field)) continue;
      Object.assign(Registry, { [field]: Manager.getMe() });
    }
  }

  /** Posts a notice that reaches every bundle and screen that follows its name. */
  static sendNotice<N extends NoticeName>(name: N, ...[body]: NoticeArgs<N>): void {
    BRYRender._this.send(name, body);
  }

  /** Sends a message to the server now, as the model does. */
  static readonly sendRpcNotice = sendRequest;

  static addToMain(obj: Sprite | null, centre = false, index = -1): void {
    if (!obj) return;
    addTo(BRYRender.myMain, obj, centre);
    if (index >= 0) BRYRender.myMain?.setChildIndex(obj, index);
  }

  static addToFloat(obj: Sprite | null, centre = false): void {
    if (obj) addTo(BRYRender.myFloat, obj, centre);
  }

  static addToAlert(obj: Sprite | null, centre = false): void {
    if (obj) addTo(BRYRender.myAlert, obj, centre);
  }

  /** Only what lies directly on the layer. */
  static removeFromMain(obj: Sprite | null): void {
    if (obj) BRYRender.myMain?.removeChild(obj);
  }
}

function addTo(layer: Sprite | undefined, obj: Sprite, centre: boolean): void {
  layer?.addChild(obj);
  if (!layer || !centre) return;
  obj.x = Math.floor((layer.width - obj.width) / 2);
  obj.y = Math.floor((layer.height - obj.height) / 2);
}

export const SysRef = Registry as typeof Registry & Managers;
export type SysRef = Registry;

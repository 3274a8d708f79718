import { create } from '#engine';
import { BRYRender } from '#src/game/bry/render/BRYRender';
import type { NoticeArgs, NoticeName } from '#src/game/bry/render/NoticeBodies';
import { sendRequest } from '#src/gamePlay/proxys/logicImpl/commands';
import type { ManagerBase } from './Managers/ManagerBase';
import type { managerList } from './managerList';

type ManagerClass = new () => ManagerBase;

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
      Object.assign(Registry, { [field]: create(Manager) });
    }
  }

  /** Posts a notice that reaches every bundle and screen that follows its name. */
  static sendNotice<N extends NoticeName>(name: N, ...[body]: NoticeArgs<N>): void {
    BRYRender._this.send(name, body);
  }

  /** Sends a message to the server now, as the model does. */
  static readonly sendRpcNotice = sendRequest;
}

export const SysRef = Registry as typeof Registry & Managers;
export type SysRef = Registry;

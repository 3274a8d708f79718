import { ManagerBase } from '#src/gamePlay/proxys/renderImpl/sysImple/Managers/ManagerBase';

/** The buttons of the town, for tests that do not look at them. */
export class Entrances extends ManagerBase {
  setBtnState(): void {}
  refreshMailTip(): void {}
}

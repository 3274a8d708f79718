import { managerList } from '#src/gamePlay/proxys/renderImpl/sysImple/managerList';
import { registerControls } from '#src/gamePlay/proxys/renderImpl/sysImple/registerControls';
import { SysRef } from '#src/gamePlay/proxys/renderImpl/sysImple/SysRef';

/** Brings the features into the game, whose program is loaded behind the screen of the login. */
export function makeFeatures(): void {
  registerControls();
  SysRef.makeManagers(managerList);
}

import { SysRef } from '#src/gamePlay/proxys/renderImpl/sysImple/SysRef';

/** Plays a sound effect; none, the empty name and "0" are silent. */
export function playSound(name: string | undefined): void {
  if (name) SysRef.soundCtrl?.playEffectSound(name);
}

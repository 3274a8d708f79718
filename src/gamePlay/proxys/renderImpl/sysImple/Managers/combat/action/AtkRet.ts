/** What one blow does to a unit, as it is shown. */
export interface AtkRet {
  /** Bits of `DmgType`. */
  dmgType: number;
  changeHP: number;
  finalHP: number;
  /** None when the blow says nothing of the shield. */
  finalSd?: number;
}

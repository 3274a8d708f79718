/** One role of the account. */
export interface RoleEntry {
  szName: string;
  dwLevel: number;
  dwMapID: number;
  dwSex: number;
  /** Looks of the six parts of the equipment; parts that are not told have none. */
  arModels: readonly (number | undefined)[];
  i64OnlyID: netData.Id;
  dwDeleted: number;
  dwDeleteT: number;
  dwLastLoginT: number;
  dwRestT4RealDel: number;
  /** The zone on which the role was created; it stays when zones are merged. */
  nOrigSvrID: number;
}

/** Direct calls by which changes of items reach the screens. */
export class ItemCmd {
  static readonly UPDATE_BAG_ITEM = 'itemCmdUpdateBagItem';
  static readonly UPDATE_EQUIP_ITEM = 'itemCmdUpdateEquipItem';
  static readonly UPDATE_WEALTH = 'itemCmdUpdateBagWealth';

  /** Values of the field `type` of the first two. */
  static readonly SUB_INIT = 'itemCmdSubInit';
  static readonly SUB_ADD_OR_UPDATE = 'itemCmdSubAddOrUpdate';
  static readonly SUB_DELETE = 'itemCmdSubDelete';
  static readonly SUB_TAKE_ON = 'itemCmdSubTakeOn';
  static readonly SUB_TAKE_OFF = 'itemCmdSubTakeOff';

  static readonly EQUIP_UPDATE = 'equipUpdate';
}

/** Sounds of events and screens; the empty name is silent. */
export class EventSoundRes {
  static readonly TASK_FINISH = 'taskfinish.mp3';
  static readonly LEVEL_UP = 'levelup.mp3';
  static readonly DRINK_POTION = 'medicine';
  static readonly ITEM_DROP_START = 'flippy';
  static readonly ITEM_DROP_END = 'diaoluopu.mp3';
  static readonly ITEM_GOT = 'ItemGet.mp3';
  static readonly PICK_UP_ITEM = 'pickup.mp3';
  static readonly UI_OPEN_OR_CLOSE = 'interface.mp3';
  static readonly UI_BTN_CLICK = '';
  static readonly PET_SOMMONED = 'SummonPet';
  static readonly REALM_CHANGE = 'StateAscension';
  static readonly GOLD_GOT = 'gold.mp3';
  static readonly SUCCESS = 'chenggong.mp3';
  static readonly FAILED = 'shibai.mp3';
  static readonly SUMMON = 'summon.mp3';
  static readonly CARD_ROTATE = 'cardrotate.mp3';
  static readonly SKILL_UP = 'levelup.mp3';
  static readonly SUMMON_EFF = 'zhaohuan.mp3';
}

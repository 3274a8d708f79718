/** Sounds of events and screens; the empty name is silent. */
export class EventSoundRes {
  static readonly TASK_FINISH = 'taskfinish.mp3';
  static readonly LEVEL_UP = 'levelup.mp3';
  static readonly ITEM_GOT = 'ItemGet.mp3';
  static readonly PICK_UP_ITEM = 'pickup.mp3';
  static readonly UI_BTN_CLICK = '';
  static readonly SUCCESS = 'chenggong.mp3';
  static readonly FAILED = 'shibai.mp3';
  static readonly SUMMON = 'summon.mp3';
  static readonly CARD_ROTATE = 'cardrotate.mp3';
  static readonly SUMMON_EFF = 'zhaohuan.mp3';
}

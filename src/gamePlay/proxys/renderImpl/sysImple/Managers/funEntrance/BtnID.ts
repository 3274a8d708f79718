/** Ids of the activity buttons of the home screen, as in the rows of `mydb_zhujiemiantubiao_tbl`. */
export class BtnID {
  static readonly WELFARE = 1;
  static readonly RECHARGE = 2;
  static readonly FUND = 3;
  static readonly LIMIT_SHOP = 4;
  static readonly TOTAL_LOGIN = 5;
  static readonly OFFER_TASK = 6;
  static readonly LIMIT = 7;
  static readonly NEWSER = 8;
  static readonly RISE = 9;
  static readonly DAILY_ACT = 10;
  static readonly GROWTH_GIFT = 10;
  static readonly LUX_CHARGE = 11;
  static readonly DAY_CHARGE = 12;
  static readonly CHLG_BOOK = 13;
  static readonly ALLGIFT = 14;
  static readonly HIT_RWD = 15;
  static readonly TURN_TABLE = 16;
  static readonly CLAN = 10001;
  static readonly PRACTICE = 10002;
  static readonly FATE = 10003;
}

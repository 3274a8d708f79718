import {
  int,
  type RecordOf,
  recordsOf,
  text,
} from '#src/game/resource/pattern/resource/templates/fields';

const fields = {
  /** A `ChatType`. */
  id: int('聊天id'),
  type: int('聊天类型'),
  /** What the player needs to speak. */
  reqLev: int('聊天需要等级'),
  reqGold: int('聊天需要金币'),
  reqZq: int('聊天需要真气'),
  reqTime: int('聊天间隔时间'),
  /** GBK bytes of a line. */
  limit: int('字符限制'),
  chatID: int('ID'),
  reqProop: int('聊天需要道具'),
  typeName: text('类型名称'),
};

declare module '#src/game/resource/pattern/resource/templates/TplRecords' {
  interface TplRecords {
    mydb_Config_Chat_tbl: RecordOf<typeof fields>;
  }
}

/** Decoder of the rules of each chat channel. */
export class ChatCfgTpl extends recordsOf(fields) {}

import {
  field,
  int,
  type RecordOf,
  recordsOf,
  text,
} from '#src/game/resource/pattern/resource/templates/fields';

const fields = {
  /** The steps are played in the order of their ids. */
  id: int('序号'),
  storyID: int('剧情id'),
  /** The battle instance; that of the first step counts. */
  insID: int('副本id'),
  type: int('类型'),
  actorID: int('角色id'),
  /** A hero or a monster and its place, joined by "_". */
  fellowID: int('角色卡牌id'),
  fellowPos: field('角色卡牌id', (cell) => Number(cell.split('_')[1] ?? 0)),
  isFoe: int('敌方角色'),
  actorMaxHP: int('角色血量'),
  words: text('对话内容'),
  sound: text('音效'),
  effID: text('播放特效id'),
  lastTime: int('持续时间'),
  skillID: int('释放技能'),
  skillLev: int('释放技能等级'),
  /** Unit, whether the hit is critical, and amount, joined by "_"; targets joined by "|". */
  targetInfos: text('受击者'),
};

export type StoryInfo = RecordOf<typeof fields>;

declare module '#src/game/resource/pattern/resource/templates/TplRecords' {
  interface TplRecords {
    mydb_jiazhandou_tbl: StoryInfo;
  }
}

/** Decoder of the steps of battles that are told, not fought. */
export class StoryTpl extends recordsOf(fields) {}

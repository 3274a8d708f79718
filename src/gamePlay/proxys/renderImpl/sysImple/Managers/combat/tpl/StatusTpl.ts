import {
  int,
  levelsOf,
  type RecordOf,
  text,
} from '#src/game/resource/pattern/resource/templates/fields';

const fields = {
  id: int('状态id'),
  /** File names of the icons. */
  bigIcon: text('状态大图标'),
  icon: text('状态图标'),
  name: text('状态名称'),
  level: int('状态等级'),
  team: int('状态组id'),
  /** It is listed among the unit's statuses. */
  show: int('是否需要显示'),
  desc: text('状态文字说明'),
  /** Skeleton effects that play once when it comes. */
  toggleEff: text('触发特效'),
  /** Effects that stay as long as it does, joined by "|". */
  effID: text('状态调用特效'),
  isFrameEff: int('状态特效类型'),
  coverRole: int('状态特效层级'),
  dyeType: int('状态染色'),
  /** A `StatusSpEff`. */
  spEffect: int('特殊表现'),
  /** Picture of a word that flies up when it comes. */
  toggleWord: text('状态触发飘字'),
  /** Text, colour and kind joined by "_": flies up when its bearer dies. */
  dieWord: text('死亡触发飘字'),
  lastRound: int('持续回合'),
  /** Stands before the numbers that it causes. */
  retPrefix: text('结算前缀'),
  deepColorDesc: text('状态文字说明深色底'),
  /** Model that its bearer shows meanwhile. */
  changeModel: text('生效时使用其他模型'),
  hideByDeath: int('死亡是否屏蔽'),
  /** In place of `effID`, for each number of layers: effects with their motions. */
  stackableEff: text('多层调用特效'),
};

export type StatusInfo = RecordOf<typeof fields>;

declare module '#src/game/resource/pattern/resource/templates/TplRecords' {
  interface TplRecords {
    mydb_status_tbl: (StatusInfo | undefined)[];
  }
}

/** Decoder of the statuses: by id the rows of its levels, each at the index of its level. */
export class StatusTpl extends levelsOf(fields) {}

import {
  field,
  head,
  int,
  ints,
  levelsOf,
  type RecordOf,
  text,
  textOrNone,
} from '#src/game/resource/pattern/resource/templates/fields';

// Effects are items joined by "|", each an effect's id, its pivot x and y and its layer joined by
// "_"; a shake is an angle, a distance, a time and a further delay joined by "_"; a sound is its
// name and a further delay joined by "|". All of them are "0" for none, all times milliseconds.
const fields = {
  id: int('技能id'),
  name: head('技能名称'),
  /** Text, colour and kind joined by "_"; kind 0 is the banner with the caster's picture. */
  castWord: text('技能释放飘字'),
  /** File name of the icon. */
  resID: text('技能图标'),
  level: int('技能等级'),
  baseType: int('基础类型'),
  typeName: text('类型描述'),
  /** It follows from the action before it. */
  isToggle: int('触发类技能'),
  castPeriod: int('触发类型'),
  targetNum: int('目标数目'),
  effDesc: text('技能效果'),
  desc: text('技能说明'),
  effSum: text('技能效果概述'),
  activeReqDesc: text('激活条件'),
  prio: int('优先级'),
  attrs: text('属性'),

  castMotion: textOrNone('施法动作'),
  castEff: textOrNone('施法特效'),
  /** For a caster on the other side; "0" for the same. */
  foeCastEff: textOrNone('敌对方释放特效'),
  /** Missiles: id and pivot without a layer. */
  flyEff: textOrNone('飞行特效'),
  /** Pixels by which a missile stops short of its target. */
  flyEndOffLen: int('飞行结束偏移长度'),
  /** From the end of the cast to the missile's start: below 0 when the motion goes on after it. */
  flyEffDelay: int('飞行特效延迟'),
  flyT: int('飞行速度'),
  beatEff: textOrNone('被击特效'),
  skBeaten: int('被击特效类型'),
  explodeEff: textOrNone('爆炸特效'),
  skExplode: int('爆炸特效类型'),
  explodeDelay: int('爆炸延时'),
  explodeShake: textOrNone('爆炸震屏'),
  explodeSound: textOrNone('爆炸音效'),
  isPositive: int('增益技能'),

  srvMutiDmg: text('多段伤害'),
  /** The share of each part of the damage in 1/10000, and the delay of each after the one before. */
  dotDmgs: text('伤害多段拆分'),
  dmgDelay: text('伤害延时'),
  /** From the end of the cast, or of the flight, to the result: below 0 like `flyEffDelay`. */
  retDelay: int('结算延时'),
  nameRes: text('技能名称图片'),
  spEffect: int('特殊效果'),
  lev: int('等级需求'),
  parLev: int('转生等级需求'),
  isRange: int('是否远程'),
  /** An `AoeType`. */
  aoeType: int('攻击范围类型'),
  explodeOnTarget: int('爆炸数与目标数一致'),
  castPosOffX: int('施法偏移'),
  castSound: textOrNone('释放音效'),
  castTalk: text('技能释放喊话'),
  beatSound: textOrNone('伤害音效'),
  skCast: int('施法特效类型'),
  skFly: int('飞行特效类型'),
  /** Statuses with their levels, for the targets and for the caster. */
  addBufInfo: ints('附加状态', '_'),
  addBuffID: int('附加状态'),
  addBuffLev: second('附加状态'),
  buffMeInfo: ints('额外给自己添加状态', '_'),
  buffMeID: int('额外给自己添加状态'),
  buffMeLev: second('额外给自己添加状态'),
  /** One cast for all targets, who are hit one after the other, each with its delay and effects. */
  infectionHit: int('只播放一次释放动作和特效'),
  infectionDelay: text('多段结算延时'),
  infectionBeatEff: textOrNone('多段阶段被击特效'),
  tarCastMirror: int('释放特效翻转'),
  shakeScreen: textOrNone('是否震屏'),
  bonusCP: int('额外战力'),
  cast2Me: int('对本方释放'),
  /** How numbers follow from a cast: 0 damage, 1 healing, 2 neither. */
  affectType: int('公式类型'),
  tarCondi: int('对象条件'),
  hitMove2Next: int('多段攻击死亡转移'),
  quality: int('技能品质'),
  finishOffT: int('技能结束偏移时间'),
  /** Rounds that a relic waits, and those that it has behind it when the battle starts. */
  startCD: int('初始CD'),
  cd: int('技能CD'),
  /** A `MoveType`, and what the caster does on the way to its target. */
  moveType: int('位移方式'),
  moveMotion: textOrNone('位移动作'),
  moveEff: textOrNone('位移特效'),
  moveDelay: int('动作位移延迟'),
  beatDown: int('是否击倒'),
  /** The field darkens behind caster and targets. */
  hilightCrets: int('是否遮罩'),
  showCastTips: int('神器技能释放表现'),
  showBuff: textOrNone('状态效果'),
  upDesc: textOrNone('升级条件'),
  alvieDesc: textOrNone('激活条件'),
};

/** The second number of a pair; none for "0". */
function second(column: string) {
  return field(column, (cell = ''): number | undefined => {
    const [, level] = cell.split('_');
    return level === undefined ? undefined : Number(level);
  });
}

export type SkillInfo = RecordOf<typeof fields>;

declare module '#src/game/resource/pattern/resource/templates/TplRecords' {
  interface TplRecords {
    mydb_skillinfo_tbl: (SkillInfo | undefined)[];
  }
}

/** Decoder of the skills: by id the rows of its levels, each at the index of its level. */
export class SkillTpl extends levelsOf(fields) {}

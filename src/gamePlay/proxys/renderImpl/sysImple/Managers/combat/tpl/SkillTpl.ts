import {
  field,
  head,
  int,
  intOrNone,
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
  baseType: intOrNone('基础类型'),
  typeName: text('类型描述'),
  /** It follows from the action before it. */
  isToggle: intOrNone('触发类技能'),
  castPeriod: intOrNone('触发类型'),
  targetNum: intOrNone('目标数目'),
  effDesc: text('技能效果'),
  desc: text('技能说明'),
  effSum: text('技能效果概述'),
  activeReqDesc: text('激活条件'),
  prio: intOrNone('优先级'),
  attrs: text('属性'),

  castMotion: textOrNone('施法动作'),
  castEff: textOrNone('施法特效'),
  /** For a caster on the other side; "0" for the same. */
  foeCastEff: textOrNone('敌对方释放特效'),
  /** Missiles: id and pivot without a layer. */
  flyEff: textOrNone('飞行特效'),
  /** Pixels by which a missile stops short of its target. */
  flyEndOffLen: intOrNone('飞行结束偏移长度'),
  /** From the end of the cast to the missile's start: below 0 when the motion goes on after it. */
  flyEffDelay: intOrNone('飞行特效延迟'),
  flyT: intOrNone('飞行速度'),
  beatEff: textOrNone('被击特效'),
  skBeaten: intOrNone('被击特效类型'),
  explodeEff: textOrNone('爆炸特效'),
  skExplode: intOrNone('爆炸特效类型'),
  explodeDelay: intOrNone('爆炸延时'),
  explodeShake: textOrNone('爆炸震屏'),
  explodeSound: textOrNone('爆炸音效'),
  isPositive: intOrNone('增益技能'),

  srvMutiDmg: text('多段伤害'),
  /** The share of each part of the damage in 1/10000, and the delay of each after the one before. */
  dotDmgs: text('伤害多段拆分'),
  dmgDelay: text('伤害延时'),
  /** From the end of the cast, or of the flight, to the result: below 0 like `flyEffDelay`. */
  retDelay: intOrNone('结算延时'),
  nameRes: text('技能名称图片'),
  spEffect: intOrNone('特殊效果'),
  lev: intOrNone('等级需求'),
  parLev: intOrNone('转生等级需求'),
  isRange: intOrNone('是否远程'),
  /** An `AoeType`. */
  aoeType: intOrNone('攻击范围类型'),
  explodeOnTarget: intOrNone('爆炸数与目标数一致'),
  castPosOffX: intOrNone('施法偏移'),
  castSound: textOrNone('释放音效'),
  castTalk: text('技能释放喊话'),
  beatSound: textOrNone('伤害音效'),
  skCast: intOrNone('施法特效类型'),
  skFly: intOrNone('飞行特效类型'),
  /** Statuses with their levels, for the targets and for the caster. */
  addBufInfo: ints('附加状态', '_'),
  addBuffID: intOrNone('附加状态'),
  addBuffLev: second('附加状态'),
  buffMeInfo: ints('额外给自己添加状态', '_'),
  buffMeID: intOrNone('额外给自己添加状态'),
  buffMeLev: second('额外给自己添加状态'),
  /** One cast for all targets, who are hit one after the other, each with its delay and effects. */
  infectionHit: intOrNone('只播放一次释放动作和特效'),
  infectionDelay: text('多段结算延时'),
  infectionBeatEff: textOrNone('多段阶段被击特效'),
  tarCastMirror: intOrNone('释放特效翻转'),
  shakeScreen: textOrNone('是否震屏'),
  bonusCP: intOrNone('额外战力'),
  cast2Me: intOrNone('对本方释放'),
  /** How numbers follow from a cast: 0 damage, 1 healing, 2 neither. */
  affectType: intOrNone('公式类型'),
  tarCondi: intOrNone('对象条件'),
  hitMove2Next: intOrNone('多段攻击死亡转移'),
  quality: intOrNone('技能品质'),
  finishOffT: intOrNone('技能结束偏移时间'),
  /** Rounds that a relic waits, and those that it has behind it when the battle starts. */
  startCD: intOrNone('初始CD'),
  cd: intOrNone('技能CD'),
  /** A `MoveType`, and what the caster does on the way to its target. */
  moveType: intOrNone('位移方式'),
  moveMotion: textOrNone('位移动作'),
  moveEff: textOrNone('位移特效'),
  moveDelay: intOrNone('动作位移延迟'),
  beatDown: intOrNone('是否击倒'),
  /** The field darkens behind caster and targets. */
  hilightCrets: intOrNone('是否遮罩'),
  showCastTips: intOrNone('神器技能释放表现'),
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

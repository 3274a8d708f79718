import type { SkillInfo } from '../combat/tpl/SkillTpl';

/** A value of a skill that can be tried out. */
export interface SkillArg {
  readonly field: keyof SkillInfo;
  /** The column of the table. */
  readonly label: string;
  /** Edited as a text, not as a whole number. */
  readonly text: boolean;
}

const number = (field: keyof SkillInfo, label: string): SkillArg => ({ field, label, text: false });
const text = (field: keyof SkillInfo, label: string): SkillArg => ({ field, label, text: true });

/** In the order in which they are shown. */
export const skillArgs: readonly SkillArg[] = [
  number('flyEndOffLen', '飞行结束偏移长度'),
  number('flyEffDelay', '飞行特效延迟'),
  number('flyT', '飞行速度'),
  number('explodeDelay', '爆炸延时'),
  text('explodeShake', '爆炸震屏'),
  text('dotDmgs', '伤害多段拆分'),
  text('dmgDelay', '伤害延时'),
  number('retDelay', '结算延时'),
  number('isRange', '是否远程'),
  number('aoeType', '攻击范围类型'),
  number('castPosOffX', '施法偏移'),
  number('infectionHit', '只播放一次释放动作和特效'),
  text('infectionDelay', '多段结算延时'),
  text('shakeScreen', '是否震屏'),
  number('finishOffT', '技能结束偏移时间'),
  number('moveDelay', '动作位移延迟'),
  number('beatDown', '是否击倒'),
  number('hilightCrets', '是否遮罩'),
  text('castEff', '施法特效'),
  text('explodeEff', '爆炸特效'),
  text('beatEff', '被击特效'),
  text('explodeSound', '爆炸音效'),
  text('castSound', '释放音效'),
  text('beatSound', '伤害音效'),
];

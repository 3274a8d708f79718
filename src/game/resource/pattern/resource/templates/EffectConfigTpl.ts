import { groupsOf, int, type RecordOf, text } from './fields';

const fields = {
  id: int('特效编号'),
  motion: text('特效子名称'),
  pivotX: int('x轴心点'),
  pivotY: int('y轴心点'),
  cycleTime: int('周期'),
  addBlend: int('使用叠加效果'),
};

/** One motion of an effect. */
export type EffectConfigInfo = RecordOf<typeof fields>;

declare module './TplRecords' {
  interface TplRecords {
    mydb_texiaocanshu_tbl: Record<string, EffectConfigInfo>;
  }
}

/** Decoder of the effects: by id the rows of an effect by their motions. */
export class EffectConfigTpl extends groupsOf(fields, 'motion') {}

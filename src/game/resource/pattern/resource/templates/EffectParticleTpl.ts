import { groupsOf, int, type RecordOf, text } from './fields';

const fields = {
  id: int('编号'),
  motion: text('后缀'),
  type: int('类型'),
};

/** One motion of an effect. */
export type EffectParticleInfo = RecordOf<typeof fields>;

declare module './TplRecords' {
  interface TplRecords {
    mydb_lizitexiao_tbl: Record<string, EffectParticleInfo>;
  }
}

/** Decoder of the particle effects: by id the rows of an effect by their motions. */
export class EffectParticleTpl extends groupsOf(fields, 'motion') {}

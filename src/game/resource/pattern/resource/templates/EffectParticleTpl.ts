import { int, type RecordOf, text } from './fields';
import { TplBase, type TplRow } from './TplBase';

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
export class EffectParticleTpl extends TplBase {
  override getCustome(data: TplRow[]): Record<string, Record<string, EffectParticleInfo>> {
    return this.readGroups(data, fields, 'motion');
  }
}

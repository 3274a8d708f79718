/*
 * Pairs the temporary id of a creature with its look, which FeatureCus translates into the
 * client's record.
 */
import type { ICmdCustomizer } from '#src/game/bry/netconnection/business/ICmdCustomizer';
import type { FeatureInfo } from '../materias/FeatureInfo';
import { FeatureCus } from './FeatureCus';

export interface CretFeature {
  dwTmpId: number;
  feature: FeatureInfo | null;
}

/** The look of one creature. */
export class CretFeatureCus implements ICmdCustomizer {
  customizeBody({ dwTmpId, feature }: netData.stCretChangeFeature): CretFeature {
    // A null look stays null; FeatureCus reads fields of its argument at once and would throw on
    // it.
    return { dwTmpId, feature: feature && new FeatureCus().customizeBody(feature) };
  }
}

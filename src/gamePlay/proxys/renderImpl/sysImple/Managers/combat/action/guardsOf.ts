import type { EffectRecord, TargetRecord } from '../record/CombatRecord';
import { ResolveEffType } from '../type/ResolveEffType';

/** What becomes of those who take the blows for the targets. */
export function guardsOf(targets: readonly TargetRecord[]): EffectRecord[] {
  return targets.flatMap(({ specialeffects }) =>
    specialeffects.filter(({ effecttype }) => effecttype === ResolveEffType.SHARE_PAIN),
  );
}

import type { EffectRecord, TargetRecord } from '../CombatRecord';
import { ResolveEffType } from '../ResolveEffType';

/** What becomes of those who take the blows for the targets. */
export function guardsOf(targets: readonly TargetRecord[]): EffectRecord[] {
  return targets.flatMap(({ specialeffects }) =>
    specialeffects.filter(({ effecttype }) => effecttype === ResolveEffType.SHARE_PAIN),
  );
}

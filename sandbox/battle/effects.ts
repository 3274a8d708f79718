import type { Unit } from './Unit';

/** Bits of a hit. */
export const Hit = {
  normal: 1,
  dodged: 2,
  critical: 4,
  criticalHeal: 8,
  blocked: 16,
  drained: 32,
  returned: 64,
  revived: 1024,
} as const;

/** Kinds of effects. */
export const EffectKind = {
  normal: 0,
  guarded: 1,
  returned: 2,
  statuses: 3,
  drained: 4,
  revived: 6,
} as const;

/** How a status changes. */
export const StatusStep = { acts: 0, added: 1, ended: 2, removed: 3, stacked: 4 } as const;

type Effect = netData.pbSkillEffectDetail;

/** What has just happened to a unit, whose numbers are those after it. */
export function effectOn(unit: Unit, source: Unit, more: Partial<Effect>): Effect {
  return {
    tmpid: unit.id,
    finalhp: unit.life,
    changehp: 0,
    damagemask: Hit.normal,
    relive: 0,
    attackertmpid: source.id,
    effecttype: EffectKind.normal,
    shield: unit.shield,
    statuschange: null,
    ...more,
  };
}

/** Nothing but statuses: such an effect says nothing of life and shield. */
export function statusesOn(
  unit: Unit,
  source: Unit,
  changes: netData.pbStatusChangeDetail[],
): Effect {
  return effectOn(unit, source, {
    finalhp: 0,
    damagemask: 0,
    shield: 0,
    effecttype: EffectKind.statuses,
    statuschange: { changeInfo: changes },
  });
}

export function statusChange(
  unit: Unit,
  changetype: number,
  status: Pick<netData.pbStatusChangeDetail, 'statusid' | 'statuslv' | 'statusplies'>,
  changehp = 0,
): netData.pbStatusChangeDetail {
  return { ...status, changetype, changehp, finalhp: unit.life, shield: unit.shield };
}

/** A status that goes before its time: such a change only names it. */
export function statusRemoved(statusid: number): netData.pbStatusChangeDetail {
  const nothing = { statuslv: 0, statusplies: 0, changehp: 0, finalhp: 0, shield: 0 };
  return { ...nothing, changetype: StatusStep.removed, statusid };
}

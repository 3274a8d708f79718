import { EffectKind, Hit, StatusStep } from './effects';
import { skillOf } from './skills';

type Action = netData.pbSingleCardAction;

/** What a battle can show. */
export const battleEvents = [
  'action before the round',
  'action without a skill',
  'triggered skill',
  'relic',
  'melee on two',
  'staged damage',
  'staged skill',
  'area melee',
  'ranged',
  'heal',
  'guard',
  'returned damage',
  'drained life',
  'dodge',
  'critical block',
  'knock-down',
  'death',
  'revival',
  'reserve',
  'status added',
  'status stacked',
  'status ended',
  'status removed',
  'death by a status',
  'action of a status',
] as const;

export type BattleEvent = (typeof battleEvents)[number];

/** Everything that happens in a record. */
export function eventsIn(record: netData.pbFightResult): Set<BattleEvent> {
  const relics = record.carobjs.filter(({ cardpos }) => cardpos < 0).map(({ tmpid }) => tmpid);
  const events = new Set<BattleEvent>();
  for (const { allaction, statuseffects } of record.rounds) {
    for (const { selfstatuschange, statusactions } of statuseffects) {
      for (const event of statusEvents(selfstatuschange)) events.add(event);
      if (selfstatuschange?.changeInfo.some(({ changehp, finalhp }) => changehp && !finalhp)) {
        events.add('death by a status');
      }
      if (statusactions?.actions.length) events.add('action of a status');
    }
    for (const action of allaction?.actions ?? []) {
      for (const event of actionEvents(action)) events.add(event);
      if (relics.includes(action.tmpid)) events.add('relic');
    }
  }
  return events;
}

function* actionEvents(action: Action): Generator<BattleEvent> {
  const { actiontype, castskills, selfstatuschange, switchs } = action;
  yield* statusEvents(selfstatuschange);
  if (actiontype === 1) yield 'action before the round';
  if (switchs.length > 0) yield 'reserve';
  if (!castskills) yield 'action without a skill';
  else yield* skillEvents(castskills);
}

function* skillEvents(cast: netData.pbSkillCastDetail): Generator<BattleEvent> {
  const { skillid, skilllv, targets } = cast;
  const { triggered, helps, staged, parts, ranged, area, knocksDown } = skillOf(skillid, skilllv);
  if (triggered) yield 'triggered skill';
  if (helps) yield 'heal';
  else if (staged && targets.length > 1) yield 'staged skill';
  else if (ranged) yield 'ranged';
  else if (area) yield 'area melee';
  else if (targets.length > 1) yield 'melee on two';
  if (parts > 1) yield 'staged damage';
  if (knocksDown) yield 'knock-down';
  for (const { maineffect, specialeffects } of targets) {
    for (const effect of [maineffect!, ...specialeffects]) yield* effectEvents(effect);
  }
}

function* effectEvents(effect: netData.pbSkillEffectDetail): Generator<BattleEvent> {
  const { effecttype, damagemask, changehp, finalhp, statuschange } = effect;
  yield* statusEvents(statuschange);
  if (effecttype === EffectKind.guarded) yield 'guard';
  if (effecttype === EffectKind.returned) yield 'returned damage';
  if (effecttype === EffectKind.drained) yield 'drained life';
  if (effecttype === EffectKind.revived) yield 'revival';
  if (damagemask & Hit.dodged) yield 'dodge';
  if (damagemask & Hit.critical && damagemask & Hit.blocked) yield 'critical block';
  if (changehp < 0 && finalhp === 0) yield 'death';
}

const statusSteps: { readonly [step: number]: BattleEvent | undefined } = {
  [StatusStep.added]: 'status added',
  [StatusStep.stacked]: 'status stacked',
  [StatusStep.ended]: 'status ended',
  [StatusStep.removed]: 'status removed',
};

function statusEvents(changes: netData.pbStatusChange | null): BattleEvent[] {
  return (changes?.changeInfo ?? []).flatMap(({ changetype }) => statusSteps[changetype] ?? []);
}

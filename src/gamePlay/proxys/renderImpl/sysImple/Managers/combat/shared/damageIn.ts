type Battle = Pick<netData.pbFightResult, 'rounds'> & {
  carobjs: readonly Unit[];
  backobjs: readonly Unit[];
};
type Unit = Pick<netData.pbCardObjOnMap, 'tmpid' | 'isplayerteam'>;
type Action = netData.pbSingleCardAction;
type Changes = netData.pbStatusChange | null;

/** A change of hit points. */
interface Change {
  tmpid: number;
  changehp: number;
}

/**
 * All that the enemies lose in a battle, by whatever: heroes, the relic, statuses. The server ranks by the
 * same sum.
 */
export function damageIn({ carobjs, backobjs, rounds }: Battle): number {
  const units = [...carobjs, ...backobjs];
  const enemies = new Set(units.flatMap((unit) => (unit.isplayerteam ? [] : unit.tmpid)));
  const lost = rounds.flatMap(changesIn).filter(({ tmpid, changehp }) => {
    return changehp < 0 && enemies.has(tmpid);
  });
  return lost.reduce((sum, { changehp }) => sum - changehp, 0);
}

function changesIn({ allaction, statuseffects }: netData.pbSingleRound): Change[] {
  return [
    ...statuseffects.flatMap(({ tmpid, selfstatuschange, statusactions }) => [
      ...byStatuses(tmpid, selfstatuschange),
      ...(statusactions?.actions ?? []).flatMap(byAction),
    ]),
    ...(allaction?.actions ?? []).flatMap(byAction),
  ];
}

function byAction({ tmpid, castskills, selfstatuschange }: Action): Change[] {
  const targets = castskills?.targets ?? [];
  const effects = targets.flatMap(({ maineffect, specialeffects }) => [
    ...(maineffect ? [maineffect] : []),
    ...specialeffects,
  ]);
  return [
    ...effects,
    ...effects.flatMap((effect) => byStatuses(effect.tmpid, effect.statuschange)),
    ...byStatuses(tmpid, selfstatuschange),
  ];
}

function byStatuses(tmpid: number, changes: Changes): Change[] {
  return (changes?.changeInfo ?? []).map(({ changehp }) => ({ tmpid, changehp }));
}

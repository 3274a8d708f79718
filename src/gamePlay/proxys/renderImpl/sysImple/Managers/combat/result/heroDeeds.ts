import type { CombatRecord, EffectRecord } from '../record/CombatRecord';
import { ResolveEffType } from '../type/ResolveEffType';

/** What a hero has done in a battle, in hit points. */
export interface HeroDeeds {
  tmpid: number;
  /** Its place in the line-up. */
  index: number;
  left: boolean;
  cardid: number;
  cardlev: number;
  dmg: number;
  heal: number;
  suffer: number;
}

/**
 * Sums up a battle for each hero. What a relic does counts for nobody, nor do the statuses at the
 * start of rounds, of which the record does not say who has caused them.
 */
export function heroDeeds({ carobjs, rounds }: CombatRecord): HeroDeeds[] {
  const heroes = new Map<number, HeroDeeds>();
  for (const { tmpid, cardpos: index, isplayerteam: left, cardid, cardlev } of carobjs) {
    const nothing = { dmg: 0, heal: 0, suffer: 0 };
    if (index !== -1) heroes.set(tmpid, { tmpid, index, left, cardid, cardlev, ...nothing });
  }
  const count = (source: HeroDeeds, { tmpid, changehp }: EffectRecord) => {
    if (changehp > 0) {
      source.heal += changehp;
      return;
    }
    const target = heroes.get(tmpid);
    source.dmg -= changehp;
    if (target) target.suffer -= changehp;
  };
  for (const { tmpid, castskills } of rounds.flatMap(({ allaction }) => allaction?.actions ?? [])) {
    const actor = heroes.get(tmpid);
    if (!actor) continue;
    for (const { maineffect, specialeffects } of castskills?.targets ?? []) {
      if (maineffect) count(actor, maineffect);
      for (const effect of specialeffects) {
        // That of a guard is the friend before whom he stands.
        const isGuard = effect.effecttype === ResolveEffType.SHARE_PAIN;
        const source = isGuard ? actor : heroes.get(effect.attackertmpid);
        if (source) count(source, effect);
      }
    }
  }
  return [...heroes.values()];
}

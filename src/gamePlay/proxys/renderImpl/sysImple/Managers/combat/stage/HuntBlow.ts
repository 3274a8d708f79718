/*
 * Turns one skill into a timed sequence of moves, motions, effects and wounds between two stages
 * of the battle view. The plan gets its moments from huntTimes and hangs the steps on the combat
 * timer under the caller. The foe's life is divided into parts while planning, not when the hit
 * lands, so the foe must carry its unit by then.
 */
import { combatTimer, combatTweener, type Sprite } from '#engine';
import { MyMath } from '#src/game/bry/render/sysTools/utils/MyMath';
import { StrTools } from '#src/game/bry/render/sysTools/utils/StrTools';
import { MotionCfg } from '#src/gamePlay/proxys/avatarImpl/animation/MotionCfg';
import { CretVK } from '#src/gamePlay/proxys/logicImpl/materias/CretVK';
import type { zhandou1UI } from '#src/gamePlay/ui/combat/zhandou1UI';
import { effectsIn, playMissile, playSkillEffect } from '../action/skillEffects';
import type { CombatStage } from '../field/CombatStage';
import type { SkillInfo } from '../tpl/SkillTpl';
import { LayerType } from '../type/LayerType';
import { dropLoot } from './HuntLoot';
import { type HuntTimes, huntTimes } from './huntTimes';

/** Where missiles leave the hunter and where they are aimed, above the feet. */
const hand = -70;
const chest = -80;

/**
 * Shares of damage count in ten-thousandths of the foe's life, so 2500 takes a quarter.
 */
const wholeShare = 10_000;

/** One hunter strikes one foe down. */
export class HuntBlow {
  constructor(
    private readonly view: zhandou1UI,
    private readonly hunter: CombatStage,
    private readonly foe: CombatStage,
    private readonly skill: SkillInfo,
  ) {}

  /** Plans the blow in time of the battle; the caller's calls end with the scene. */
  plan(caller: object, start: number, flight: number): HuntTimes {
    const { castMotion } = this.skill;
    // A cast motion of '0' means none and takes no time; a hunter without a model counts as 0 too.
    const cast = castMotion === '0' ? 0 : (this.hunter.model?.doll.getMotionT(castMotion) ?? 0);
    const lengths = { move: this.hunter.moveTime(this.skill), cast };
    const times = huntTimes(this.skill, lengths, start, flight);
    const run = (at: number | undefined, step: () => void) => {
      // A step whose time is undefined is left out of this blow.
      if (at !== undefined) combatTimer.once(at, caller, step, [], false);
    };
    run(times.moveTo, () => this.hunter.move2Target(this.foe, this.skill));
    run(times.cast, () => this.cast());
    run(times.moveBack, () => this.hunter.moveBack());
    run(times.fire, () => this.fire());
    run(times.hit, () => this.beat());
    // The parts count from the hit, so one with a delay of 0 falls together with the hit's
    // effects.
    for (const { at, life } of this.parts()) run(times.hit + at, () => this.wound(life));
    return times;
  }

  private cast(): void {
    const { castMotion, castEff, skCast } = this.skill;
    if (castMotion !== '0') this.hunter.model?.gotoAndPlay(false, castMotion, true);
    this.showEffects(this.hunter, castEff, !!skCast);
  }

  private fire(): void {
    const { flyEff, flyEndOffLen, flyT, skFly } = this.skill;
    const layer = this.view.boxHighEffLayer;
    const from = this.hunter.modelStage.toNode(layer, 0, hand);
    const to = this.foe.modelStage.toNode(layer, 0, chest);
    const angle = MyMath.getRadianByTwoPoint(from, to);
    // The flight ends flyEndOffLen short of the chest, along the line of flight: straight to the
    // right from 100 to 500 with 50 to spare, it ends at 450.
    const x = to.x - Math.cos(angle) * flyEndOffLen;
    const y = to.y - Math.sin(angle) * flyEndOffLen;
    for (const item of effectsIn(flyEff)) {
      const missile = playMissile(layer, item, !!skFly);
      if (!missile) continue;
      missile.pos(from.x, from.y);
      missile.rotation = MyMath.getAngleByTwoPoint(from, to);
      combatTweener.to(missile, { x, y }, flyT, { end: () => missile.destroy() });
    }
  }

  private beat(): void {
    this.showEffects(this.foe, this.skill.beatEff, !!this.skill.skBeaten, true);
  }

  /** The parts of the damage: when each comes after the hit, and the life that it leaves. */
  private parts(): { at: number; life: number }[] {
    const delays = StrTools.splitAsInt(this.skill.dmgDelay, '|');
    const shares = StrTools.splitAsInt(this.skill.dotDmgs, '|');
    const whole = this.foe.cret?.curHP ?? 0;
    let at = 0;
    let life = whole;
    return delays.map((delay, index) => {
      // Delays add up and shares are taken from the whole life, not from what is left: with life
      // 100, delays 0|200|300 and shares 3000|3000|4000 give 70 at 0, 40 at 200 and 0 at 500.
      at += delay;
      life -= Math.floor((whole * (shares[index] ?? 0)) / wholeShare);
      // The last part leaves 0 whatever the shares add up to, so rounding cannot keep the foe
      // alive.
      return { at, life: index === delays.length - 1 ? 0 : life };
    });
  }

  private wound(life: number): void {
    const { foe } = this;
    foe.model?.gotoAndPlay(false, MotionCfg.BEATEN, true);
    foe.cret?.sv(CretVK.CUR_HP, life);
    foe.refreshHPNFury();
    // Each part of the damage drops loot anew, so a blow in three parts drops it three times.
    dropLoot(foe.root);
  }

  /**
   * Effects that a unit does not carry itself lie under or over all of them. Those of a hit look the
   * other way, as in a battle.
   */
  private showEffects(unit: CombatStage, cell: string, isSkeleton: boolean, isHit = false): void {
    const layers: { readonly [layer: number]: Sprite | undefined } = {
      [LayerType.UNDER_MODEL]: this.view.boxLowEffLayer,
      [LayerType.ABOVE_ALL]: this.view.boxHighEffLayer,
    };
    for (const item of effectsIn(cell)) {
      const layer = layers[item.layer];
      // A layer that is not listed above puts the effect into the unit's own stage.
      const box = layer ?? unit.modelStage;
      const { x, y } = unit.modelStage.toNode(box, 0, 0);
      const pivotX = isHit ? -item.pivotX : item.pivotX;
      const effect = playSkillEffect(box, { ...item, pivotX }, isSkeleton)?.pos(x, y);
      // Only effects inside the unit's own stage are flipped here; in the shared layers just the
      // pivot is mirrored.
      if (effect && isHit && !layer) effect.scaleX = -1;
    }
  }
}

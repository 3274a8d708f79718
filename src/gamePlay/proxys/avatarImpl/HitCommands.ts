/*
 * Turns hit records and changes of hit points into what figures do and into the words that are
 * shown. A hit runs through flinch, word, an empty step for skill effects, and throw back. Only
 * the flinch and the throw look up the target, so the word is asked for even when no role is
 * found. Changes of hit points and healing drinks share one path to their words.
 */
import { BalanceType } from '../logicImpl/types/BalanceType';
import { MonsterType } from '../logicImpl/types/MonsterType';
import type { HitRecord } from './flyWord/FlyWordManager';
import { type HealthChange, showHealthWord, showHit } from './flyWord/showHit';
import { RoleCommands } from './RoleCommands';
import { MonsterRole } from './role/MonsterRole';

/** What is to be seen of blows, and of hit points that come and go. */
export class HitCommands extends RoleCommands {
  roleBeaten(hit: HitRecord): void {
    this.beatenPlay(hit);
    this.beatenWord(hit);
    this.showSkillSpEffect(hit);
    this.showBeatenBackOff(hit);
  }

  /** Monsters flinch. */
  beatenPlay({ targetTmpId, balanceType }: HitRecord): void {
    const target = this.getRole(targetTmpId);
    const mirrored = MonsterType.isMirrored(target?.data.templateInfo?.type);
    const { DAMAGE, CRIT } = BalanceType;
    // Compared as a whole, not bit by bit: damage or critical damage counts, but any further flag
    // in the value means no flinch.
    const struck = balanceType === DAMAGE || balanceType === (DAMAGE | CRIT);
    if (struck && target instanceof MonsterRole && !mirrored) target.toBeaten();
  }

  beatenWord(hit: HitRecord): void {
    showHit(hit);
  }

  /** What a skill does besides shows in its own effects. */
  showSkillSpEffect(_hit: HitRecord): void {}

  /** A deadly blow throws a monster back. */
  showBeatenBackOff(hit: HitRecord): void {
    const target = this.getRole(hit.targetTmpId);
    // A record that leaves the remaining hit points out counts as 1, so the blow is not deadly.
    const { targetResHp = 1 } = hit;
    if (targetResHp <= 0 && target instanceof MonsterRole) target.showBeatenBackOff(hit);
  }

  roleHpChange(body: HealthChange): void {
    const { dwTmpId, dwCurHP, dwMaxHP, bFlyWordOnly } = body;
    // With bFlyWordOnly the role's own hit points stay as they are and only the word appears.
    if (!bFlyWordOnly) this.getRole(dwTmpId)?.hpChange(dwCurHP, dwMaxHP);
    this.flyWordBy0234(body);
  }

  flyWordBy0234(body: HealthChange): void {
    showHealthWord(body);
  }

  drinkDrugWord({ drinkInfos }: { drinkInfos: { dwTmpId: number; recoverHP: number }[] }): void {
    // The zeros go along with the word only; no role's hpChange is called here.
    const change = { dwCurHP: 0, dwMaxHP: 0, balanceType: BalanceType.HEAL };
    for (const { dwTmpId, recoverHP } of drinkInfos) {
      if (recoverHP > 0) this.flyWordBy0234({ ...change, dwTmpId, pzHP: recoverHP });
    }
  }

  masterHpChange({ dwCurHP, dwMaxHP }: { dwCurHP: number; dwMaxHP: number }): void {
    this.master?.hpChange(dwCurHP, dwMaxHP);
  }

  masterMpChange({ dwCurMP, dwMaxMP }: { dwCurMP: number; dwMaxMP: number }): void {
    this.master?.mpChange(dwCurMP, dwMaxMP);
  }
}

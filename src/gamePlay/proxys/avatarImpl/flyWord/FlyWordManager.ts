import type { Point } from '#engine';
import type { MapLocation } from '#src/gamePlay/proxys/logicImpl/materias/CretValues';
import { ModelRoot } from '#src/gamePlay/proxys/logicImpl/materias/ModelRoot';
import { BalanceType } from '#src/gamePlay/proxys/logicImpl/types/BalanceType';
import { AvatarScene } from '../AvatarScene';
import type { RoleBase } from '../role/RoleBase';
import { RoleType } from '../role/RoleType';
import type { FlyWord } from './FlyWord';
import { FlyWord1 } from './FlyWord1';
import { FlyWord2 } from './FlyWord2';
import { FlyWord3 } from './FlyWord3';

/** The result of a hit on the map. */
export interface HitRecord {
  /** Who has struck, and who was struck. */
  playerTmpId?: number;
  targetTmpId: number;
  /** Bits of `BalanceType`. */
  balanceType: number;
  targetDamage: number;
  mpchanged?: number;
  /** Of a fairy, whose blows are small. */
  fromFairy?: boolean;
  targetResHp?: number;
  targetMaxHp?: number;
  targetResMp?: number;
  targetMaxMp?: number;
  /** What the blow has cost the one who has struck. */
  playerDamage?: number;
  /** Bits of `SpEffect`, the cell to which the blow has thrown the target, and where it is drawn to. */
  btSpEffect?: number;
  location?: MapLocation;
  castEndPos?: Point | null;
}

export const flyFonts = {
  beaten: 'num_fight_beiji',
  healed: 'num_shengming',
  rage: 'num_fight_heji',
  /** Followed by the job of the attacker. */
  dealt: 'num_fight_class',
};

/** Above the feet of a target, where words on it pop up. */
const popHeight = 110;

/** The marks of special blows, the most telling first. */
const marks: readonly [type: number, mark: string][] = [
  [BalanceType.DETER, 'V'],
  [BalanceType.DEATH_BLOW, 'Z'],
  [BalanceType.CRIT, 'B'],
];

/** Chooses the words for hits. */
export class FlyWordManager {
  static flyWord(hit: HitRecord): void {
    const { avatarList, avatarLayer } = AvatarScene.current;
    const target = avatarList.get(hit.targetTmpId);
    const source = avatarList.get(hit.playerTmpId ?? -1) ?? null;
    const word = target && wordFor(hit, source, target);
    if (word) avatarLayer.addChild(word);
  }

  /** Whether it is the player's own role, or the pet of it. */
  static checkIsSelfPlayer(role: RoleBase | null): boolean {
    const cret = role?.data.cret;
    if (!role || !cret) return false;
    const { data } = ModelRoot;
    if (cret.tmpID === 0 || data.isMyRole(cret.tmpID!)) return true;
    return FlyWordManager.checkIsPet(role) && data.isMyRole(cret.feature?.dwMasterTmpID ?? -1);
  }

  static checkIsOtherPlayer(role: RoleBase | null): boolean {
    return role !== null && !FlyWordManager.checkIsSelfPlayer(role);
  }

  static checkIsPlayer(role: RoleBase | null): boolean {
    return FlyWordManager.checkIsSelfPlayer(role) || FlyWordManager.checkIsOtherPlayer(role);
  }

  static checkIsMonster(role: RoleBase | null): boolean {
    return role?.roleType === RoleType.MONSTER;
  }

  static checkIsPet(role: RoleBase | null): boolean {
    return role?.roleType === RoleType.PET;
  }

  /** The job of a role, by which its numbers look. */
  static getClass(role: RoleBase): number {
    return FlyWordManager.checkIsPet(role) ? 2 : (role.data.cret?.feature?.Feature.job ?? 0);
  }
}

export function popPoint({ x, y }: Point): Point {
  return { x, y: y - popHeight };
}

function wordFor(hit: HitRecord, source: RoleBase | null, target: RoleBase): FlyWord | null {
  const { balanceType, targetDamage, mpchanged = 0 } = hit;
  const own = FlyWordManager.checkIsSelfPlayer(target);
  const amount = Math.abs(targetDamage);
  if (BalanceType.isType(balanceType, BalanceType.DAMAGE)) {
    if (!own) return dealtWord(hit, source, target);
    const lost = amount || Math.abs(mpchanged);
    return lost ? new FlyWord2(target, `${lost}`, flyFonts.beaten) : null;
  }
  if (BalanceType.isType(balanceType, BalanceType.DODGE)) {
    return new FlyWord2(target, 'S', flyFonts.beaten);
  }
  if (BalanceType.isType(balanceType, BalanceType.HEAL)) {
    return own ? new FlyWord2(target, `+${amount}`, flyFonts.healed) : null;
  }
  if (!source || !BalanceType.isType(balanceType, BalanceType.RAGE)) return null;
  return new FlyWord3(target, `NQ${amount}`, flyFonts.rage, source);
}

/** Damage that the own side has done. */
function dealtWord(hit: HitRecord, source: RoleBase | null, target: RoleBase): FlyWord | null {
  const { balanceType, targetDamage, fromFairy } = hit;
  if (!source || targetDamage <= 0 || !FlyWordManager.checkIsSelfPlayer(source)) return null;
  const [, mark = ''] = marks.find(([type]) => BalanceType.isType(balanceType, type)) ?? [];
  const scale = mark ? 1.2 : fromFairy ? 0.5 : 1;
  const font = flyFonts.dealt + FlyWordManager.getClass(source);
  return new FlyWord1(source, popPoint(target), `${mark}${targetDamage}`, font, scale);
}

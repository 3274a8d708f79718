import { BalanceType } from '#src/gamePlay/proxys/logicImpl/types/BalanceType';
import { AvatarScene } from '../AvatarScene';
import { FlyWord1 } from './FlyWord1';
import { FlyWord2 } from './FlyWord2';
import { FlyWordManager, flyFonts, type HitRecord, popPoint } from './FlyWordManager';

/** A change of the hit points of any role, and what it came from. */
export interface HealthChange {
  dwTmpId: number;
  dwCurHP: number;
  dwMaxHP: number;
  /** The bar stays as it is. */
  bFlyWordOnly?: boolean;
  /** The amount. */
  pzHP?: number;
  /** A `BalanceType`. */
  balanceType: number;
}

/** Lasting harm: its name and its font. */
const harms: { readonly [balanceType: number]: readonly [name: string, font: string] } = {
  [BalanceType.BURN]: ['灼烧', 'num_zhandou1'],
  [BalanceType.POISON]: ['中毒', 'num_zhongdu'],
  [BalanceType.REFLECT]: ['荆棘', 'num_zhongdu'],
};

const gains: { readonly [balanceType: number]: readonly [name: string, font: string] } = {
  [BalanceType.LIFE_STEAL]: ['吸血', 'num_xixue'],
  [BalanceType.HEAL]: ['+', flyFonts.healed],
};

/** Shows on a role what a hit has left it, and the word of the hit. */
export function showHit(hit: HitRecord): void {
  const target = AvatarScene.current.getRole(hit.targetTmpId);
  if (!target) return;
  const { maxHP = 0 } = target.data.cret ?? {};
  target.hpChange(hit.targetResHp ?? 0, hit.targetMaxHp || maxHP);
  if (hit.targetResMp !== undefined) target.mpChange(hit.targetResMp);
  FlyWordManager.flyWord(hit);
}

/** The word of a change of hit points; what is neither harm nor gain by itself is a hit. */
export function showHealthWord(body: HealthChange): void {
  const { dwTmpId, dwCurHP, dwMaxHP, pzHP, balanceType } = body;
  const role = AvatarScene.current.getRole(dwTmpId);
  if (!role || !pzHP) return;
  const { avatarLayer } = AvatarScene.current;
  const harm = harms[balanceType];
  const gain = gains[balanceType];
  if (harm) {
    const [name, font] = harm;
    avatarLayer.addChild(new FlyWord1(null, popPoint(role), name + pzHP, font));
  } else if (gain) {
    const [name, font] = gain;
    avatarLayer.addChild(new FlyWord2(role, name + pzHP, font));
  } else {
    const hit = { targetTmpId: dwTmpId, targetDamage: pzHP, balanceType };
    showHit({ ...hit, targetResHp: dwCurHP, targetMaxHp: dwMaxHP });
  }
}

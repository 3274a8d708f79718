import { Ease, pool, type Sprite, timer, tweener } from '#engine';
import { IconApe } from '#src/game/bry/render/sysTools/comp/IconApe';
import { MyMath } from '#src/game/bry/render/sysTools/utils/MyMath';
import { constantOf } from '#src/game/resource/pattern/resource/templates/constantOf';
import { TplTable } from '#src/game/resource/pattern/resource/templates/TplTable';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import { SysRef } from '../../../SysRef';
import { itemOf } from '../../item/itemOf';

const poolName = 'HuntLoot';

/** The constant that names the items, and how many of them each hit brings. */
const lootConstant = 305;

const dropHeight = 200;
const spread = 80;
const dropTime = 600;

/** From the drop to the way into the chest, and how long that is. */
const lieTime = 2000;
const flyTime = 1000;

/** Lets things fall from a struck foe, and fly into the chest. */
export function dropLoot(foe: Sprite): void {
  const chest = SysRef.combatInfoManager.view?.imgHuntTreasure;
  const cell = TplTable.getTbl(TplType.GAME_PLAY).getTplInfo(lootConstant)?.desc ?? '';
  const icons = cell.split('_').flatMap((id) => itemOf(Number(id)).baseInfo?.icon ?? []);
  if (!chest || icons.length === 0) return;
  for (let index = 0; index < constantOf(lootConstant); index++) {
    drop(foe, chest, icons[MyMath.getRandomInt(0, icons.length - 1)]!);
  }
}

function drop(foe: Sprite, chest: Sprite, name: string): void {
  const icon = pool.take(poolName, () => new IconApe());
  const from = foe.toNode(chest, MyMath.getRandomInt(-spread, spread - 1), -dropHeight);
  const ground = foe.toNode(chest, 0, 0).y;
  icon.anchorX = 0.5;
  icon.anchorY = 0.5;
  icon.resID = `${name}.png`;
  chest.addChild(icon).pos(from.x, from.y).scale(0.5);
  tweener.to(icon, { y: ground }, dropTime, { ease: Ease.bounceOut });
  timer.once(lieTime, icon, flyIn);
}

function flyIn(this: IconApe): void {
  const { width, height } = this.parent!;
  const end = () => pool.give(poolName, this);
  tweener.to(this, { x: width / 2, y: height / 2 }, flyTime, { ease: Ease.circIn, end });
}

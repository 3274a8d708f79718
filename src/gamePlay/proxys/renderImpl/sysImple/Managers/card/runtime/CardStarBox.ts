import type { Label, List, Sprite } from '#engine';
import { Cell } from '#src/game/bry/render/sysTools/comp/Cell';
import type { IconApe } from '#src/game/bry/render/sysTools/comp/IconApe';
import { doors } from '../../../doors';
import { QualityType } from '../../item/QualityType';
import { showStars } from '../cardBase/showStars';
import { CardStarBag } from '../shared/CardStarBag';
import type { StarPool } from '../shared/StarPool';
import { CardCamp } from '../type/CardCamp';

interface Controls {
  imgQua: IconApe;
  imgIcon: IconApe;
  imgCamp: IconApe;
  /** The level of the chosen hero, of several the highest. */
  labLev: Label;
  labName: Label;
  labCnt: Label;
  listStar: List;
  imgTip: Sprite;
}

/** Stands for heroes of any name. */
const anybody = 'headicon_m.png';

/** One pool of what a star costs; a tap opens what fits into it. */
export class CardStarBox extends Cell<StarPool, Controls> {
  override built(): void {
    super.built();
    this.on('click', this, this.onClick);
  }

  onClick(): void {
    const pool = this.dataSource;
    if (pool?.item) doors.showItemTip?.(pool.item);
    else if (pool) CardStarBag.getMe().showMe(pool);
  }

  protected override showRecord(pool: StarPool): void {
    const { imgCamp, labLev, labName, labCnt, listStar, imgTip } = this.controls;
    const { camp, star, count, curCount, level, hero, item } = pool;
    this.showIcon(pool);
    imgCamp.visible = !item && camp !== CardCamp.ALL;
    imgCamp.resID = CardCamp.getGridFlagRes(camp);
    labLev.text = level ? `${level}级` : '';
    labName.text = hero?.name ?? item?.baseInfo?.name ?? nameOf(camp, star);
    labCnt.text = `${curCount}/${count}`;
    showStars(listStar, item ? 0 : star);
    imgTip.visible = pool.tip && curCount < count;
  }

  /** The frame of heroes of a camp follows their star. */
  private showIcon({ hero, item, star }: StarPool): void {
    const { imgQua, imgIcon } = this.controls;
    const icon = hero?.icon ?? item?.baseInfo?.icon;
    imgQua.resID = item
      ? QualityType.getGridBg(item.baseInfo?.quality ?? 0)
      : QualityType.getHeadIcon(hero?.quality ?? star);
    imgIcon.resID = icon ? `${icon}.png` : anybody;
  }
}

function nameOf(camp: number, star: number): string {
  return `${CardCamp.getName2(camp)}${camp === CardCamp.ALL ? '' : '系'}${star}星卡牌`;
}

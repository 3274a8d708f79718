import type { Label, List, Sprite } from '#engine';
import { Cell } from '#src/game/bry/render/sysTools/comp/Cell';
import type { IconApe } from '#src/game/bry/render/sysTools/comp/IconApe';
import { QualityType } from '../../item/QualityType';
import { showStars } from '../cardBase/showStars';
import { CardStarBag, type StarBagRow } from '../shared/CardStarBag';
import { CardCamp } from '../type/CardCamp';

interface Controls {
  imgQua: IconApe;
  imgHead: IconApe;
  imgType: IconApe;
  labLev: Label;
  labName: Label;
  star: List;
  imgSelect: Sprite;
}

/** A hero, or an item that stands for one, that can be ticked for a star. */
export class CardBagBox extends Cell<StarBagRow, Controls> {
  override built(): void {
    super.built();
    this.on('click', this, this.tick);
  }

  protected override showRecord({ card, unit, free, ticked }: StarBagRow): void {
    const { imgQua, imgHead, imgType, labLev, labName, star, imgSelect } = this.controls;
    const icon = card?.Tpl.icon ?? unit?.baseInfo?.icon;
    imgQua.resID = QualityType.getHeadIcon(card?.Quality ?? unit?.baseInfo?.quality ?? 0);
    imgHead.resID = icon ? `${icon}.png` : '';
    imgType.visible = !!card;
    imgType.resID = card ? CardCamp.getFlagRes(card.Camp) : '';
    labLev.text = card?.Level ?? '';
    labName.text = card?.Name ?? unit?.baseInfo?.name;
    showStars(star, card?.Star ?? 0);
    imgSelect.visible = ticked;
    this.gray = !free;
  }

  private tick(): void {
    if (this.dataSource) CardStarBag.getMe().toggle(this.dataSource);
  }
}

import type { Label, List, ProgressBar, Sprite } from '#engine';
import { Cell } from '#src/game/bry/render/sysTools/comp/Cell';
import type { IconApe } from '#src/game/bry/render/sysTools/comp/IconApe';
import { iconFile } from '#src/game/bry/render/sysTools/utils/iconFile';
import { openDoor } from '../../openManager';
import { CardTool } from '../card/cardBase/CardTool';
import { showStars } from '../card/cardBase/showStars';
import { CardCamp } from '../card/type/CardCamp';
import { QualityType } from '../item/QualityType';
import { CardInfo } from './CardInfo';
import type { ShownHero } from './ShownHero';

/** A hero in a line-up. */
export interface Partner extends ShownHero {
  /** Where the record has no level of its own. */
  lev?: number;
  /** Hit points that are left. */
  hp?: number;
  /** A tap opens the popup of the hero. */
  click?: boolean;
  /** A tap opens the screen of the template. */
  tips?: boolean;
}

interface Controls {
  imgQuality: IconApe;
  imgHead: IconApe;
  imgType: IconApe;
  labLev: Label;
  star: List;
  progHP?: ProgressBar;
  /** Darkens the fallen. */
  imask?: Sprite;
}

const emptyFrame = 'headicon.png';

/** The head of a hero in a line-up; a place without a hero stays empty. */
export class PartnerItem extends Cell<Partner, Controls> {
  override built(): void {
    super.built();
    this.on('click', this, this.showHero);
  }

  protected override showRecord(partner: Partner): void {
    const { imgQuality, imgHead, imgType, labLev, star, progHP, imask } = this.controls;
    const { tpl, onlyId, display, lev, hp = 0 } = partner;
    imgQuality.resID = QualityType.getHeadIcon(tpl.quality);
    imgHead.resID = iconFile(tpl);
    imgType.resID = CardCamp.getGridFlagRes(tpl.camp);
    labLev.text = onlyId ? (display?.cardlev ?? (lev || '')) : (lev ?? tpl.level);
    showStars(star, tpl.star);
    if (progHP) progHP.value = onlyId ? hp : 1;
    if (imask) imask.visible = !!onlyId && hp === 0;
  }

  protected override showNothing(): void {
    const { imgQuality, imgHead, imgType, labLev, star } = this.controls;
    imgQuality.resID = emptyFrame;
    imgHead.resID = imgType.resID = undefined;
    labLev.text = '';
    showStars(star, 0);
  }

  private showHero(): void {
    const partner = this.dataSource;
    if (partner?.click) CardInfo.getMe().showCard(partner);
    else if (partner?.tips) openDoor('openHero', CardTool.genCard(partner.tpl.id));
  }
}

import type { Label, List, Picture } from '#engine';
import { Cell } from '#src/game/bry/render/sysTools/comp/Cell';
import type { EditorImg } from '#src/game/bry/render/sysTools/comp/EditorImg';
import { ResLoader } from '#src/game/resource/loader/ResLoader';
import type { ItemRecord } from '#src/gamePlay/proxys/logicImpl/materias/ItemRecord';
import { openDoor } from '../../openManager';
import { showStars } from '../card/cardBase/showStars';
import { EquipType } from '../item/EquipType';
import { QualityType } from '../item/QualityType';
import { TipsWrapper } from '../tips/TipsWrapper';
import { CardInfo } from './CardInfo';
import type { Gear } from './heroGear';

interface Controls {
  ctn: Picture;
  imgIcon: EditorImg;
  /** The gem in the piece. */
  gem: EditorImg;
  star: List;
  /** What belongs into the empty place. */
  labIndex: Label;
}

const names: { readonly [slot: number]: string } = {
  [EquipType.WEP]: '武器',
  [EquipType.ARMOR]: '衣服',
  [EquipType.BOOTS]: '鞋子',
  [EquipType.HELM]: '头盔',
  [EquipType.JEWEL]: '异宝',
  [EquipType.RUNE]: '符文1',
  [EquipType.RUNE2]: '符文2',
};

/** Something that somebody else's hero wears; a tap explains it. */
export class PartnerEquipBox extends Cell<Gear, Controls> {
  override built(): void {
    super.built();
    this.on('click', this, this.explain);
  }

  private explain(): void {
    const { index = 0, item, cardid } = this.dataSource ?? {};
    if (!item) return;
    if (index < EquipType.JEWEL) openDoor('showOthersEquip', item, wornByShown);
    else if (index === EquipType.JEWEL) openDoor('showJewelTip', item, false, false, cardid);
    else TipsWrapper.getMe().showTips(item);
  }

  protected override showRecord({ index, item }: Gear): void {
    const { ctn, imgIcon, gem, star, labIndex } = this.controls;
    const row = item?.baseInfo;
    const ground = row ? QualityType.getGridBg(row.quality) : 'slot.png';
    ctn.skin = ResLoader.getFullResUrl('uiACBase', ground);
    showPicture(imgIcon, row?.icon);
    showPicture(gem, item?.gemTpl?.icon);
    labIndex.text = row ? '' : names[index];
    showStars(star, item?.equipInfo?.star ?? 0);
  }
}

function wornByShown(slot: number): ItemRecord | null {
  return CardInfo.getMe().getEquip(slot);
}

/** An image without a picture would show that it waits for one. */
function showPicture(image: EditorImg, icon: string | undefined): void {
  image.visible = icon !== undefined;
  if (icon !== undefined) image.resID = `${icon}.png`;
}

import { Ease, type Label, type List, tweener } from '#engine';
import { Cell } from '#src/game/bry/render/sysTools/comp/Cell';
import type { IconApe } from '#src/game/bry/render/sysTools/comp/IconApe';
import { TplTable } from '#src/game/resource/pattern/resource/templates/TplTable';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import { showStars } from '../card/cardBase/showStars';
import { CardCamp } from '../card/type/CardCamp';
import type { GotItem } from '../item/ItemGetBox';
import { QualityType } from '../item/QualityType';

interface RetControls {
  ctn: IconApe;
  icon: IconApe;
  camp: IconApe;
  count: Label;
  star: List;
  name: Label;
}

/** The cell of a hero, a fragment or another thing that a summon has brought. */
export class SummonRetBox extends Cell<GotItem, RetControls> {
  protected override showRecord(item: GotItem): void {
    const { ctn, icon, camp, count, star, name } = this.controls;
    const { baseInfo, dwCount = 1 } = item;
    const hero = TplTable.getTbl(TplType.CARD).findTplInfo(baseInfo!.cardID);
    const fragment = TplTable.getTbl(TplType.FRAGMENT).findTplInfo(item.dwBaseId);
    ctn.resID = QualityType.getHeadIcon(baseInfo!.quality);
    icon.resID = `${baseInfo!.icon}.png`;
    camp.resID = CardCamp.getGridFlagRes(fragment?.camp ?? hero?.camp ?? CardCamp.ALL);
    showStars(star, fragment?.starNum ?? hero?.star ?? 0);
    name.text = baseInfo!.name;
    name.color = QualityType.getColor(baseInfo!.quality);
    count.text = dwCount > 1 ? dwCount : '';
    if (!item.aniPlay) return;
    item.aniPlay = false;
    this.scale(1.2);
    tweener.to<SummonRetBox>(this, { scaleX: 1, scaleY: 1 }, 100, {
      ease: Ease.backIn,
      replace: true,
    });
  }
}

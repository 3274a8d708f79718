import type { Label, List } from '#engine';
import { Cell } from '#src/game/bry/render/sysTools/comp/Cell';
import type { IconApe } from '#src/game/bry/render/sysTools/comp/IconApe';
import { doors } from '../../doors';
import { showStars } from '../card/cardBase/showStars';
import { CardCamp } from '../card/type/CardCamp';
import { itemOf } from '../item/itemOf';
import { QualityType } from '../item/QualityType';

/** Something that can be drawn. */
export interface Chance {
  dwBaseId: number;
  dwCount: number;
  tpl: { star: number; camp: number; oppo: number };
  /** The chance is in thousandths of a percent instead of hundredths. */
  summon?: boolean;
}

interface ChanceControls {
  ctn: IconApe;
  icon: IconApe;
  camp: IconApe;
  count?: Label;
  star: List;
  oppo: Label;
}

/** The cell of a list of what can be drawn; a tap explains the item. */
export class ChanceGrid extends Cell<Chance, ChanceControls> {
  override built(): void {
    super.built();
    this.on('click', this, this.explain);
  }

  protected override showRecord({ dwBaseId, dwCount, tpl, summon }: Chance): void {
    const { ctn, icon, camp, count, star, oppo } = this.controls;
    const { baseInfo } = itemOf(dwBaseId);
    icon.resID = baseInfo && `${baseInfo.icon}.png`;
    ctn.resID = baseInfo && QualityType.getHeadIcon(baseInfo.quality);
    camp.resID = CardCamp.getFlagRes(tpl.camp);
    showStars(star, tpl.star);
    oppo.text = `${tpl.oppo / (summon ? 1000 : 100)}%`;
    if (count) count.text = baseInfo?.isPatch ? `碎片×${dwCount}` : '';
  }

  private explain(): void {
    if (this.dataSource) doors.showItemTip?.(itemOf(this.dataSource.dwBaseId));
  }
}

import { guoguanzhanjiang2UI } from '#src/gamePlay/ui/chlgBook/guoguanzhanjiang2UI';
import type { Partner } from '../arena/PartnerItem';
import { guardsIn } from '../card/cardBase/guardsIn';
import { CardFormatType } from '../card/format/CardFormatType';
import { TipsBase } from '../tips/TipsBase';

/** Who fights beside a boss, place by place. */
export class ChlgBookFmtTip extends TipsBase<number, guoguanzhanjiang2UI> {
  constructor() {
    super(guoguanzhanjiang2UI);
  }

  override initPanel(): void {
    this.place({ free: true });
  }

  override renderInfo(): void {
    const guards = guardsIn(this._info);
    const places = Array.from({ length: CardFormatType.MAX_NUM }, (_, place): Partner | null => {
      const guard = guards.find((one) => one.place === place);
      return guard ? { tpl: guard.tpl, tips: true } : null;
    });
    this.view.listCards.array = places;
  }
}

import type { Label, Picture } from '#engine';
import { Cell } from '#src/game/bry/render/sysTools/comp/Cell';
import { ResLoader } from '#src/game/resource/loader/ResLoader';
import { RankType } from '../rank/RankType';
import type { TopRow } from './EndlessPracticeManager';

/** One of the first three of the endless trial; the place may be free. */
export class EndlessTopCell extends Cell<
  TopRow,
  { imgRank: Picture; labName: Label; labFloor: Label }
> {
  protected override showRecord({ rank, name, floor }: TopRow): void {
    const { imgRank, labName, labFloor } = this.controls;
    imgRank.skin = ResLoader.getFullResUrl('uiACBase', RankType.getRankIcon(rank));
    labName.text = name || '虚位以待';
    labFloor.text = name ? `${floor}关` : '--';
  }
}

import { TplTable } from '#src/game/resource/pattern/resource/templates/TplTable';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import { guildboss2UI } from '#src/gamePlay/ui/clan/guildboss2UI';
import { ItemTool } from '../../item/ItemTool';
import { bandsOf } from '../../rank/shared/bands';
import { TipsBase } from '../../tips/TipsBase';

/** What the damage to the boss of a chapter is rewarded with, by places. */
export class ClanBossRwdTip extends TipsBase<number, guildboss2UI> {
  constructor() {
    super(guildboss2UI, 'guild.json');
  }

  override initPanel(): void {
    this.place({ free: true });
  }

  override renderInfo(): void {
    const rows = TplTable.getTbl(TplType.CLAN_BOSS_RWD).getTplUnits({ chapter: this._info });
    this.view.listRwd.array = bandsOf(
      rows,
      ({ rank }) => rank,
      ({ rwds }) => ItemTool.splitAsItems(rwds),
    );
  }
}

import { StrTools } from '#src/game/bry/render/sysTools/utils/StrTools';
import { guildboss1UI } from '#src/gamePlay/ui/clan/guildboss1UI';
import { FeatureTool } from '../../feature/shared/FeatureTool';
import { showRanks } from '../../rank/shared/showRanks';
import { TipsBase } from '../../tips/TipsBase';

/** Everybody who has hurt a boss. */
export class ClanBossDmgTip extends TipsBase<
  readonly netData.stClanBossDamageDB_rank[],
  guildboss1UI
> {
  constructor() {
    super(guildboss1UI, 'guild.json');
  }

  override initPanel(): void {
    this.place({ free: true });
  }

  override renderInfo(): void {
    const rows = this._info.map((one, index) => ({
      rank: index + 1,
      name: one.szname,
      value: StrTools.getCurrencyStr(one.damage),
      note: `${one.lev}级`,
      head: FeatureTool.getIcon(one.headId, one.sex),
      body: one.bodyId,
      guid: one.ownerId,
    }));
    showRanks(this.view, rows, '--');
  }
}

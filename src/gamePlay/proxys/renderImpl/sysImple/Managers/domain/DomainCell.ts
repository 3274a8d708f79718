import type { Label, List, Picture, Sprite } from '#engine';
import { Cell } from '#src/game/bry/render/sysTools/comp/Cell';
import type { IconApe } from '#src/game/bry/render/sysTools/comp/IconApe';
import { iconFile } from '#src/game/bry/render/sysTools/utils/iconFile';
import { MyLogicData } from '#src/game/bry/render/sysTools/utils/MyLogicData';
import { FeatureTool } from '../feature/shared/FeatureTool';
import { itemOf } from '../item/itemOf';
import type { MapPlace } from './cells';
import { DomainListPanel } from './DomainListPanel';
import { EarningTime } from './EarningTime';

interface Controls {
  domainName: Label;
  noHost: Sprite;
  boxPlayer: Sprite;
  imgHead: IconApe;
  playerName: Label;
  imgState: Picture;
  time: Label;
  listRwd: List;
}

const states = { safe: 'ui/baseUI/1st1.png', open: 'ui/baseUI/2nd1.png' };

/** A cell on the map of its area. */
export class DomainCell extends Cell<MapPlace, Controls> {
  private readonly earning = new EarningTime((text) => {
    this.controls.time.text = text;
  });

  override built(): void {
    super.built();
    this.on('click', this, this.choose);
  }

  protected override showRecord({ row, holder }: MapPlace): void {
    const { domainName, noHost, boxPlayer, listRwd } = this.controls;
    this.visible = true;
    domainName.text = row.name;
    noHost.visible = !holder;
    boxPlayer.visible = !!holder;
    listRwd.array = (holder?.itemids ?? []).map((id) => {
      return { imgItem: { resID: iconFile(itemOf(id).baseInfo) } };
    });
    if (holder) this.showHolder(holder);
    this.earning.start(holder?.snatchstarttime ?? 0, row.max);
  }

  /** The tables lack the place. */
  protected override showNothing(): void {
    this.visible = false;
    this.earning.stop();
  }

  private showHolder(holder: netData.pbTerritoryCellSimpleInfo): void {
    const { imgHead, playerName, imgState } = this.controls;
    const isSafe = holder.protectendtime > MyLogicData.data.serverNow;
    imgHead.resID = FeatureTool.getIcon(holder.headid);
    playerName.text = holder.playername;
    imgState.skin = isSafe ? states.safe : states.open;
  }

  private choose(): void {
    if (this.dataSource) DomainListPanel.getMe().choose(this.dataSource);
  }
}

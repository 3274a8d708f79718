import type { Label, Picture, Sprite } from '#engine';
import { Cell } from '#src/game/bry/render/sysTools/comp/Cell';
import { pictureFile } from '#src/game/bry/render/sysTools/utils/pictureFile';
import { ResGetTools } from '#src/game/bry/render/sysTools/utils/ResGetTools';
import { ResLoader } from '#src/game/resource/loader/ResLoader';
import type { PortBorderInfo } from './PortBorderTpl';

export interface BorderRow {
  row: PortBorderInfo;
  /** Whether the player can wear it now. */
  active: boolean;
  worn: boolean;
}

interface Controls {
  imgBorder: Picture;
  imgUsedTip: Sprite;
  labName: Label;
}

/** A border in the list: grey without its effect until the player has it. */
export class BorderCell extends Cell<BorderRow, Controls> {
  private effect: Sprite | null = null;
  private playing = '0';

  protected override showRecord({ row, active, worn }: BorderRow): void {
    const { imgBorder, imgUsedTip, labName } = this.controls;
    imgBorder.skin = ResLoader.getFullResUrl('icon', pictureFile(row.pic));
    imgUsedTip.visible = worn;
    labName.text = row.name;
    imgBorder.gray = !active;
    this.play(active ? row.eff : '0');
  }

  private play(id: string): void {
    if (id === this.playing) return;
    this.effect?.destroy();
    this.effect = ResGetTools.playSkEffect(this.controls.imgBorder, id, 'texiao', true);
    this.playing = id;
  }
}

import type { Label, Sprite } from '#engine';
import { Cell } from '#src/game/bry/render/sysTools/comp/Cell';
import type { IconApe } from '#src/game/bry/render/sysTools/comp/IconApe';
import { pictureFile } from '#src/game/bry/render/sysTools/utils/pictureFile';
import { type HeroSkin, isOpen } from './HeroSkin';

interface Controls {
  ctn: IconApe;
  skinname: Label;
  lock: Sprite;
  /** Marks the worn one. */
  goted: Sprite;
}

/** A skin in the list of a hero's skins. */
export class CardSkinBox extends Cell<HeroSkin, Controls> {
  protected override showRecord(skin: HeroSkin): void {
    const { ctn, skinname, lock, goted } = this.controls;
    const { row, card, used } = skin;
    const open = isOpen(skin);
    ctn.resID = pictureFile(row?.res ?? card.Tpl.pic2);
    ctn.gray = !open;
    skinname.text = row?.name ?? card.Name;
    lock.visible = !open;
    goted.visible = used;
  }
}

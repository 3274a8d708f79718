import type { Picture, RichLabel } from '#engine';
import { Cell } from '#src/game/bry/render/sysTools/comp/Cell';
import { HTMLColor } from '#src/game/bry/render/sysTools/utils/HTMLColor';
import { RTTool } from '#src/game/bry/render/sysTools/utils/RTTool';
import { ResLoader } from '#src/game/resource/loader/ResLoader';
import type { RedBag } from './RedBags';

interface Controls {
  iconLight: Picture;
  iconDark: Picture;
  labSender: RichLabel;
}

type Pictures = { readonly [kind: number]: string | undefined };

const picture = (name = '') => name && ResLoader.getFullResUrl('uiAtlasClip', 'guild', name);

/** A red bag, or a kind of them; dark when the player has had his part. */
export class ClanRBBox extends Cell<{ id: number } & Partial<RedBag>, Controls> {
  private static readonly IMG_LIGHT: Pictures = {
    1: 'hongbao.png',
    2: 'hongbao1.png',
    3: 'hongbao2.png',
  };
  private static readonly IMG_DARK: Pictures = {
    1: 'hongbaoan.png',
    2: 'hongbaoan1.png',
    3: 'hongbaoan2.png',
  };

  protected override showRecord({ id, canGet, delivername }: { id: number } & Partial<RedBag>) {
    const { iconLight, iconDark, labSender } = this.controls;
    iconLight.skin = picture(ClanRBBox.IMG_LIGHT[id]);
    iconDark.skin = picture(ClanRBBox.IMG_DARK[id]);
    iconLight.visible = true;
    iconDark.visible = canGet === false;
    const from = `${RTTool.cStr('来自', HTMLColor.WORD_RICE, 18)}<br/>`;
    const sender = RTTool.cStr(delivername ?? '', HTMLColor.NORMAL_YELLOW, 18);
    labSender.innerHTML = canGet ? RTTool.pStr(from + sender, 'center') : '';
  }

  /** The carousel has room before the first kind and after the last. */
  protected override showNothing(): void {
    const { iconLight, iconDark, labSender } = this.controls;
    iconLight.visible = iconDark.visible = false;
    labSender.innerHTML = '';
  }
}

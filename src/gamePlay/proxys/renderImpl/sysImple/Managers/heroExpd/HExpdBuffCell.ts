import type { Label, Picture, RichLabel } from '#engine';
import { Cell } from '#src/game/bry/render/sysTools/comp/Cell';
import { StrTools } from '#src/game/bry/render/sysTools/utils/StrTools';
import { ResLoader } from '#src/game/resource/loader/ResLoader';
import { textColor } from '#src/gamePlay/ui/kit/theme';
import { CardCamp } from '../card/type/CardCamp';
import { CardJob } from '../card/type/CardJob';
import type { HExpdBuffInfo } from './HExpdBuffTpl';

interface Controls {
  imgIcon: Picture;
  imgQua: Picture;
  imgTarget: Picture;
  labName: Label;
  labDesc: RichLabel;
}

const all = 0;

/** Jobs follow everybody, then come camps. */
const firstJob = 1;
const firstCamp = 5;

/** A buff of the expedition. */
export class HExpdBuffCell extends Cell<HExpdBuffInfo, Controls> {
  protected override showRecord({ icon, quality, targetType, name, desc }: HExpdBuffInfo): void {
    const { imgIcon, imgQua, imgTarget, labName, labDesc } = this.controls;
    imgIcon.skin = ResLoader.getFullResUrl('uiAtlasClip', 'yuanzheng', icon);
    imgQua.skin = ResLoader.getFullResUrl('uiAtlasClip', 'yuanzheng', `img_pinzhi${quality}.png`);
    const sign = signOf(targetType);
    imgTarget.skin = sign && ResLoader.getFullResUrl('uiACBase', sign);
    labName.text = name;
    labDesc.innerHTML = StrTools.formatHTML(desc, textColor.onPaper);
  }
}

function signOf(target: number): string {
  if (target === all) return 'img_quanbu.png';
  return target < firstCamp
    ? CardJob.getIcon(target - firstJob)
    : CardCamp.getFlagRes(target - firstCamp);
}

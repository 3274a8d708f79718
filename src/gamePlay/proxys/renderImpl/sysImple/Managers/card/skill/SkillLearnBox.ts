import type { Label, Sprite } from '#engine';
import { Cell } from '#src/game/bry/render/sysTools/comp/Cell';
import type { IconApe } from '#src/game/bry/render/sysTools/comp/IconApe';
import type { SkillInfo } from '../../combat/tpl/SkillTpl';
import { QualityType } from '../../item/QualityType';
import type { CardSkillInfo } from '../tpl/CardSkillTpl';

/** A unique skill that a hero could learn. */
export interface SkillOffer {
  row: CardSkillInfo;
  skill: SkillInfo;
  /** The player has what it costs. */
  learn: boolean;
  /** It suits the hero. */
  rec: boolean;
  /** The hero knows it already. */
  gray: boolean;
}

interface Controls {
  quality: IconApe;
  icon: IconApe;
  state: Sprite;
  tip: Sprite;
  name: Label;
}

export class SkillLearnBox extends Cell<SkillOffer, Controls> {
  protected override showRecord({ skill, learn, rec, gray }: SkillOffer): void {
    const { controls } = this;
    controls.quality.resID = QualityType.getGridBg(skill.quality);
    controls.icon.resID = skill.resID;
    controls.name.text = skill.name;
    controls.name.color = QualityType.getColor(skill.quality);
    controls.state.visible = rec;
    controls.tip.visible = learn && !gray;
    this.gray = gray;
  }
}

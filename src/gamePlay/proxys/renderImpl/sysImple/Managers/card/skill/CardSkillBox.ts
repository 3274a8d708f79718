/*
 * Draws one unique-skill slot and hands a tap on it to `CardSkill`, which decides what opens.
 */
import type { Label, Sprite } from '#engine';
import { Cell } from '#src/game/bry/render/sysTools/comp/Cell';
import type { IconApe } from '#src/game/bry/render/sysTools/comp/IconApe';
import { skillOfLevel } from '../cardBase/heroSkills';
import { CardSkill } from './CardSkill';
import type { SkillSlot } from './SkillSlot';

interface Controls {
  imgLock: Sprite;
  labTip: Label;
  ctn: IconApe;
  add: Sprite;
}

/** A hero's place for a unique skill. */
export class CardSkillBox extends Cell<SkillSlot, Controls> {
  override built(): void {
    super.built();
    this.on('click', this, this.choose);
  }

  protected override showRecord({ lock, star, info }: SkillSlot): void {
    const { imgLock, labTip, ctn, add } = this.controls;
    // A locked slot shows no skill even when `info` is set. An open slot shows the add sign
    // without `info`; with `info` but no row for its level, it shows neither sign nor icon.
    const skill = !lock && info ? skillOfLevel(info.skillid, info.lev) : null;
    imgLock.visible = lock;
    add.visible = !lock && !info;
    ctn.visible = !!skill;
    ctn.resID = skill?.resID;
    labTip.text = lock ? `${star}星开启` : skill ? `${skill.name} ${skill.level}级` : '';
  }

  private choose(): void {
    if (this.dataSource) CardSkill.getMe().choose(this.dataSource);
  }
}

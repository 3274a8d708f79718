import type { AttrEntry } from '#src/game/resource/pattern/resource/templates/attrStrings';
import { AttrType } from '../../attr/AttrType';
import { Card, type ShownSkill } from './Card';

/** A monster that is shown like a hero. */
export class MonsCard extends Card {
  override get Name(): string {
    return this.tpl.name;
  }

  override get showSkills(): ShownSkill[] {
    return this.skillsOf(this.tpl.skills).map((skill) => ({ ...skill, act: true }));
  }

  protected override attrsOf(): readonly AttrEntry[] {
    return AttrType.splitAsPair(this.tpl.attrs, '|', '_');
  }
}

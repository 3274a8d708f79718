import type { Label, List } from '#engine';
import { Cell } from '#src/game/bry/render/sysTools/comp/Cell';
import type { AttrEntry } from '#src/game/resource/pattern/resource/templates/attrStrings';

/** What the team has from a level of a relic's skill on. */
interface Milestone {
  text: string;
  reached: boolean;
  attrs?: AttrEntry[];
}

export class MilestoneCell extends Cell<Milestone, { desc: Label; attrs?: List }> {
  protected override showRecord({ text, reached, attrs }: Milestone): void {
    const { controls } = this;
    controls.desc.text = text;
    if (controls.attrs) controls.attrs.array = attrs ?? null;
    this.gray = !reached;
  }
}

/*
 * Fills a cell with the icon, bracketed name and description of one effect.
 */
import type { Label, RichLabel } from '#engine';
import { Cell } from '#src/game/bry/render/sysTools/comp/Cell';
import type { IconApe } from '#src/game/bry/render/sysTools/comp/IconApe';
import { StrTools } from '#src/game/bry/render/sysTools/utils/StrTools';

interface Buff {
  icon: string;
  name: string;
  /** In the markup of the tables. */
  desc: string;
}

/** An effect that a skill gives. */
export class BuffBox extends Cell<Buff, { icon: IconApe; name: Label; desc: RichLabel }> {
  protected override showRecord(buff: Buff): void {
    const { icon, name, desc } = this.controls;
    icon.resID = buff.icon;
    name.text = `【${buff.name}】`;
    // The description goes through `formatHTML` and into `innerHTML`, since it carries markup; the
    // name is set as plain text.
    desc.innerHTML = StrTools.formatHTML(buff.desc);
  }
}

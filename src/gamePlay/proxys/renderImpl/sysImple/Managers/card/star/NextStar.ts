import type { AttrEntry } from '#src/game/resource/pattern/resource/templates/attrStrings';
import { AttrType } from '../../attr/AttrType';
import { Card } from '../cardBase/Card';
import { CardTool } from '../cardBase/CardTool';

/** An owned hero as it will be with its next star, in what it wears now. */
export class NextStar extends Card {
  constructor(
    private readonly now: Card,
    cardid: number,
  ) {
    super({ cardid, lev: now.Level, insqua: now.Insqua });
  }

  protected override attrsOf(): readonly AttrEntry[] {
    return AttrType.getCurrAttr(CardTool.getAttrsAs(this.now, this.Tpl));
  }
}

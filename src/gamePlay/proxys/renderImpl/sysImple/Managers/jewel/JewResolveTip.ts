/*
 * Lists the items that a jewel gives back, as icons and as a line of names, and asks the server to
 * take the jewel apart once the button is tapped.
 */
import { RTTool } from '#src/game/bry/render/sysTools/utils/RTTool';
import type { ItemRecord } from '#src/gamePlay/proxys/logicImpl/materias/ItemRecord';
import { fenjietips1UI } from '#src/gamePlay/ui/jewel/fenjietips1UI';
import { textColor } from '#src/gamePlay/ui/kit/theme';
import { ItemTool } from '../item/ItemTool';
import { QualityType } from '../item/QualityType';
import { TipsBase } from '../tips/TipsBase';
import { fillMiddle } from './fillMiddle';
import { JewelCmd } from './JewelCmd';
import { jewelOf } from './shared/jewelAttrs';

/** Tells what comes back for a jewel before it is taken apart. */
export class JewResolveTip extends TipsBase<ItemRecord, fenjietips1UI> {
  constructor() {
    super(fenjietips1UI);
  }

  override initPanel(): void {
    this.place({ free: true });
    this.onClick({ btnResolve: this.resolve });
  }

  override renderInfo(): void {
    const { listItems, htmltem } = this.view;
    // Without a jewel row or anything to give back the text is empty, which makes an empty list
    // and an empty line.
    const items = ItemTool.splitAsItems(jewelOf(this._info)?.backItem ?? '');
    fillMiddle(listItems, items);
    htmltem.innerHTML = items.map(nameOf).join(RTTool.cStr('、', textColor.sentence));
  }

  private resolve(): void {
    // Names this very jewel by its own id rather than its kind, so the tip must be opened with one
    // from the bag.
    this.sendRpcNotice(JewelCmd.REQ_RESOLVE, { itemids: [this._info.i64Id!] });
    this.closeMe();
  }
}

function nameOf({ baseInfo, dwCount }: ItemRecord): string {
  // An item that the tables lack still gets its part of the line: an empty name with its count, in
  // the colour of quality 0.
  const { name = '', quality = 0 } = baseInfo ?? {};
  return RTTool.cStr(`${name}*${dwCount}`, QualityType.getColor(quality));
}

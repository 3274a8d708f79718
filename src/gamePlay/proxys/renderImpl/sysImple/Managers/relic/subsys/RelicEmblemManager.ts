/*
 * Lets the player choose how many emblems to put into one relic and sends that count as a single
 * growth request. Each render takes the price item and the attributes from the emblem row of the
 * relic's present level, then bounds the chooser by what `reachOf` allows. The same reach decides
 * whether the counter is shown, or instead a text that tells why no more can be added.
 */
import { StrTools } from '#src/game/bry/render/sysTools/utils/StrTools';
import { TplTable } from '#src/game/resource/pattern/resource/templates/TplTable';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import { shengyinUI } from '#src/gamePlay/ui/relic/shengyinUI';
import { SysRef } from '../../../SysRef';
import { AttrType } from '../../attr/AttrType';
import { Price } from '../../price/Price';
import { CountChooser } from '../../tips/CountChooser';
import { TipsBase } from '../../tips/TipsBase';
import { growthRow } from '../growthRow';
import type { Relic } from '../Relics';
import type { RelicInfo } from '../RelicTpl';
import { RelicSys } from './RelicSys';

const mostAtOnce = 99;

/** The text for a relic whose level is too low. */
const levelTooLow = 3;

interface RelicInWindow {
  info: Relic;
  tpl: RelicInfo;
}

/** Puts emblems into a relic, several at once. */
export class RelicEmblemManager extends TipsBase<RelicInWindow, shengyinUI> {
  private chooser!: CountChooser;
  private owned = 0;

  constructor() {
    super(shengyinUI, 'shenqi.json');
  }

  /** How many levels the player wants to add. */
  get num(): number {
    return this.chooser.count;
  }

  set num(count: number) {
    this.chooser.count = count;
  }

  override initPanel(): void {
    const { btnAdd, btnSub: btnReduce, btnMax, barNum: sliderNum } = this.view;
    this.place({ free: true });
    this.onClick({ btnUse: this.use });
    this.chooser = new CountChooser({ btnAdd, btnReduce, btnMax, sliderNum }, (count) => {
      this.view.labUseNum.text = `${count}/${this.owned}`;
    });
  }

  override renderInfo(): void {
    const { view } = this;
    const { info, tpl } = this._info;
    const row = growthRow(TplType.RELIC_EMBLEM, tpl.id, info.sylev)!;
    const price = Price.itemIn(row.cost)!;
    const reach = reachOf(info);
    // The tightest of three limits wins: with 120 emblems owned, level 12 and a reach of 30, it is
    // min(120, 99, 18) = 18.
    const most = Math.min(price.owned, mostAtOnce, reach - info.sylev);
    // Has to come before `begin`, because the chooser's callback reads this field when it writes
    // the label.
    this.owned = price.owned;
    view.imgIcon.dataSource = price.item;
    view.labNum.text = `${info.sylev}/${reach}`;
    view.listAttr.array = AttrType.splitAsPair(row.attrs, '|', '_');
    view.barNum.interactive = most > 1;
    view.labUseNum.visible = price.owned > 0;
    // The difference to the reach can be negative, so the chooser gets at least 0, and `use` sends
    // nothing for 0.
    this.chooser.begin(Math.max(0, most));
    this.showGate(info, reach);
  }

  private showGate(relic: Relic, reach: number): void {
    const { boxNum, btnUse, labDesc } = this.view;
    const open = reach > relic.sylev;
    boxNum.visible = open;
    btnUse.disabled = !open;
    labDesc.visible = !open;
    if (open) return;
    const rows = emblemRows(relic);
    // The first row in table order that asks for more than the relic has, so the text names the
    // nearest missing level only if the rows ascend.
    const next = rows.find(({ relicLev }) => relicLev > relic.lev);
    labDesc.text =
      next && reach < rows.at(-1)!.level
        ? StrTools.getLocalText(levelTooLow, [next.relicLev])
        : '已达版本最高等级';
  }

  private use(): void {
    if (this.num > 0) SysRef.relicManager.reqGrow(RelicSys.EMBLEM, this.num);
  }
}

const emblemRows = ({ index }: Relic) =>
  TplTable.getTbl(TplType.RELIC_EMBLEM).getTplUnits({ relicID: index });

/** The emblem level that the relic's own level allows. */
export function reachOf(relic: Relic): number {
  const rows = emblemRows(relic);
  // A row holds the demand for the level after it, hence the 1 added below: if the last row met is
  // level 4, the reach is 5. The cap keeps the final row from pointing past the table. If no row
  // is met the reach is 0. Needs at least one row for the relic, in ascending order.
  const allowed = rows.filter(({ relicLev }) => relicLev <= relic.lev).at(-1);
  return Math.min(allowed ? allowed.level + 1 : 0, rows.at(-1)!.level);
}

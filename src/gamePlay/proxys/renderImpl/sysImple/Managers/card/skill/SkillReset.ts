/*
 * Asks for confirmation before a unique skill is forgotten. `showPanel` stores the row and the
 * slot and opens the panel, `afterOpen` draws the price and the returned item from that row, and
 * the confirming button sends the request and closes.
 */
import { tianfuchongzhiUI } from '#src/gamePlay/ui/card/tianfuchongzhiUI';
import { ManagerBase } from '../../ManagerBase';
import { Price } from '../../price/Price';
import { showPrice } from '../../price/showPrice';
import { currentHero } from '../cardBase/currentHero';
import { CardCmd } from '../cmd/CardCmd';
import type { CardSkillInfo } from '../tpl/CardSkillTpl';

/** Asks whether the shown hero is to forget a unique skill. */
export class SkillReset extends ManagerBase<tianfuchongzhiUI> {
  private row!: CardSkillInfo;
  private pos = 0;

  constructor() {
    super(tianfuchongzhiUI, 'yingxiong.json');
  }

  /** The row of the skill at its present level, and its slot. */
  showPanel(row: CardSkillInfo, pos: number): void {
    // Stored before opening, because `afterOpen` reads the row.
    this.row = row;
    this.pos = pos;
    this.openMe();
  }

  override initPanel(): void {
    this.place({ free: true });
    this.onClick({ btnCancel: this.closeMe, btnSure: this.reqReset });
  }

  override afterOpen(): void {
    const back = Price.itemIn(this.row.itemReturn);
    const { imgWealth, labPrice, labReturn } = this.view;
    showPrice(Price.coinIn(this.row.srcCost), labPrice, imgWealth, { onlyNeeded: true });
    // Without an item to give back the text is cleared, so nothing remains from an earlier skill.
    labReturn.text = back ? `${back.name}*${back.amount}` : '';
  }

  private reqReset(): void {
    // The slot identifies the skill; the row serves only for display.
    this.sendRpcNotice(CardCmd.REQ_SKILL_RESET, {
      cardonlyid: currentHero.id,
      pos: this.pos,
      thecode: 0,
    });
    this.closeMe();
  }
}

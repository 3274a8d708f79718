/*
 * Lists the unique skills and sends the request to learn the selected one into a slot of the hero
 * in `currentHero`. `showMe` stores the slot and opens the panel; each listing builds and sorts
 * the offers anew and selects one in the list, whose change event leads through `select` to the
 * details. `refresh` closes the panel once the slot is filled, and otherwise lists again while
 * holding on to the selected skill by its id.
 */
import { SendMsgTools } from '#src/game/bry/render/sysTools/utils/SendMsgTools';
import { StrTools } from '#src/game/bry/render/sysTools/utils/StrTools';
import { TplTable } from '#src/game/resource/pattern/resource/templates/TplTable';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import { tianfulingwuUI } from '#src/gamePlay/ui/card/tianfulingwuUI';
import { QualityType } from '../../item/QualityType';
import { ManagerBase } from '../../ManagerBase';
import type { Card } from '../cardBase/Card';
import { currentHero } from '../cardBase/currentHero';
import { skillOfLevel } from '../cardBase/heroSkills';
import { CardCmd } from '../cmd/CardCmd';
import type { SkillOffer } from './SkillLearnBox';
import { canPay, pricesOf, skillIn } from './SkillSlot';

/** The unique skills that the shown hero can learn. */
export class SkillLearn extends ManagerBase<tianfulingwuUI> {
  /** The row that was selected last and that the hero does not know. */
  private selected = -1;
  private pos = 0;

  constructor() {
    super(tianfulingwuUI, 'yingxiong.json');
  }

  /** For a slot of the shown hero. */
  showMe(pos: number): void {
    this.pos = pos;
    this.openMe();
  }

  override initPanel(): void {
    this.place({ free: true });
    this.onClick({ btnLearn: this.reqLearn });
    // The details are filled only by way of this event, so `listOffers` relies on it for the row
    // that it selects itself.
    this.view.listSkill.on('change', this, this.select);
  }

  override afterOpen(): void {
    this.listOffers();
  }

  /** The player may have more or less by now, and the hero may know the skill. */
  refresh(): void {
    if (!this.isOpen) return;
    if (currentHero.card?.disposed || skillIn(this.pos)) this.closeMe();
    else this.listOffers(this.offer?.row.id);
  }

  /** Chooses that skill again, or the first that the hero does not know. */
  private listOffers(chosen?: number): void {
    const { card } = currentHero;
    if (!card) return;
    const { listSkill } = this.view;
    const offers = offersFor(card);
    const unknown = offers.filter(({ gray }) => !gray);
    const next = unknown.find(({ row }) => row.id === chosen) ?? unknown[0];
    // Both indices are dropped before the new array comes in, because sorting may have moved the
    // offers: what was row 2 may now be another skill.
    this.selected = -1;
    listSkill.selectedIndex = -1;
    listSkill.array = offers;
    // When the hero knows every offer, nothing is selected and `reqLearn` finds no offer to send.
    listSkill.selectedIndex = next ? offers.indexOf(next) : -1;
  }

  private get offer(): SkillOffer | null {
    return (this.view.listSkill.array?.[this.selected] as SkillOffer | undefined) ?? null;
  }

  private select(): void {
    const { listSkill } = this.view;
    const chosen = listSkill.array?.[listSkill.selectedIndex] as SkillOffer | undefined;
    if (!chosen) return;
    if (chosen.gray) {
      SendMsgTools.message('已领悟该技能');
      // Goes back to the earlier row. `selected` never points at a known skill, so if this raises
      // the event again, it ends in `showOffer` or, for -1, at the check for a missing offer.
      listSkill.selectedIndex = this.selected;
      return;
    }
    this.selected = listSkill.selectedIndex;
    this.showOffer(chosen);
  }

  private showOffer({ row, skill }: SkillOffer): void {
    const { view } = this;
    view.imgQuality.resID = QualityType.getGridBg(skill.quality);
    view.imgIcon.resID = skill.resID;
    view.labName.text = skill.name;
    view.labName.color = QualityType.getColor(skill.quality);
    view.htmlDesc.innerHTML = StrTools.formatHTML(skill.effDesc);
    view.listCost.array = pricesOf(row);
  }

  private reqLearn(): void {
    const { offer } = this;
    if (!offer) return;
    // Worked out again at the tap, since `learn` in the offer dates from the last listing.
    if (!canPay(offer.row)) {
      SendMsgTools.message('升级道具不足');
      this.closeMe();
      return;
    }
    const request = {
      cardonlyid: currentHero.id,
      pos: this.pos,
      skillid: offer.row.id,
      thecode: 0,
    };
    this.sendRpcNotice(CardCmd.REQ_SKILL_LEARN, request);
  }
}

/** First what the player can pay, of that first what suits the hero; what it knows comes last. */
function offersFor({ tskill, Tpl }: Card): SkillOffer[] {
  // Covers all slots of the hero, so a skill in the other slot is gray here too.
  const known = new Set(tskill.map(({ skillid }) => skillid));
  const offers = new Map<number, SkillOffer>();
  for (const row of TplTable.getTbl(TplType.CARD_SKILL).getTplUnits()) {
    const skill = skillOfLevel(row.id, row.lev);
    // The table may hold several rows for one id. The first one with a skill makes the offer and
    // sets its level and cost; the later ones are passed over.
    if (!skill || offers.has(row.id)) continue;
    const rec = Tpl.skill?.includes(String(row.id)) ?? false;
    offers.set(row.id, { row, skill, rec, learn: canPay(row), gray: known.has(row.id) });
  }
  // Payable and suitable gives 0, payable alone 2, and not payable 4 + 2 = 6 whether it suits or
  // not. A known skill adds 1, which puts it behind the unknown ones of its own group. Equal ranks
  // go by id.
  const rank = ({ learn, rec, gray }: SkillOffer) =>
    (learn ? 0 : 4) + (learn && rec ? 0 : 2) + Number(gray);
  return [...offers.values()].sort((a, b) => rank(a) - rank(b) || a.row.id - b.row.id);
}

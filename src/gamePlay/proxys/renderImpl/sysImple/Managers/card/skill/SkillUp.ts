/*
 * Shows a known unique skill beside its next level and sends the request to raise it. `showMe`
 * stores the skill and opens the panel, and `afterOpen` draws everything from that stored skill.
 * `refresh` replaces it with the present one of the same slot and draws again, or closes when the
 * slot is empty. Forgetting is left to `SkillReset`.
 */
import type { Label, RichLabel } from '#engine';
import type { IconApe } from '#src/game/bry/render/sysTools/comp/IconApe';
import { SendMsgTools } from '#src/game/bry/render/sysTools/utils/SendMsgTools';
import { StrTools } from '#src/game/bry/render/sysTools/utils/StrTools';
import { tianfujinengUI } from '#src/gamePlay/ui/card/tianfujinengUI';
import { QualityType } from '../../item/QualityType';
import { ManagerBase } from '../../ManagerBase';
import { currentHero } from '../cardBase/currentHero';
import { skillOfLevel } from '../cardBase/heroSkills';
import { CardCmd } from '../cmd/CardCmd';
import { SkillReset } from './SkillReset';
import { canPay, pricesOf, skillAt, skillIn } from './SkillSlot';

/** A unique skill that the shown hero knows: its next level, and a way to forget it. */
export class SkillUp extends ManagerBase<tianfujinengUI> {
  private skill!: netData.stJueXueInfo;

  constructor() {
    super(tianfujinengUI, 'yingxiong.json');
  }

  showMe(skill: netData.stJueXueInfo): void {
    this.skill = skill;
    this.openMe();
  }

  override initPanel(): void {
    this.place({ free: true });
    this.onClick({ btnUp: this.reqUp, btnReset: this.reset });
  }

  override afterOpen(): void {
    const { view } = this;
    const { skillid, lev } = this.skill;
    // The cost of a rise stands in the row of the level to be reached: going from 3 to 4 is paid
    // by row 4. At the highest level there is no such row, which hides the second half and
    // disables the button.
    const next = skillAt(skillid, lev + 1);
    showLevel(skillid, lev, view.imgIcon1, view.labName1, view.htmlDesc1);
    if (next) showLevel(skillid, lev + 1, view.imgIcon2, view.labName2, view.htmlDesc2);
    view.box2.visible = view.labCost.visible = view.listCost.visible = !!next;
    view.labMax.visible = !next;
    view.btnUp.disabled = !next;
    view.listCost.array = next ? pricesOf(next) : [];
  }

  /** By now the skill may have another level, or be forgotten. */
  refresh(): void {
    if (!this.isOpen) return;
    // Looked up by slot and not by skill id, so another skill in the same slot takes the place of
    // the old one.
    const now = skillIn(this.skill.pos);
    if (!now) {
      this.closeMe();
      return;
    }
    this.skill = now;
    this.afterOpen();
  }

  private reqUp(): void {
    const { skillid, lev, pos } = this.skill;
    const next = skillAt(skillid, lev + 1);
    // The cost is checked again at the tap, as the player's items may have changed since the panel
    // was drawn. The panel closes after a refusal as well as after a request.
    if (next && canPay(next)) {
      this.sendRpcNotice(CardCmd.REQ_SKILL_UP, { cardonlyid: currentHero.id, pos, thecode: 0 });
    } else {
      SendMsgTools.message('升级道具不足');
    }
    this.closeMe();
  }

  private reset(): void {
    const { skillid, lev, pos } = this.skill;
    // Here it is the row of the present level that counts, unlike in `reqUp`, since it holds the
    // price and the return for forgetting.
    const row = skillAt(skillid, lev);
    if (row) SkillReset.getMe().showPanel(row, pos);
  }
}

function showLevel(id: number, level: number, icon: IconApe, name: Label, text: RichLabel): void {
  const row = skillOfLevel(id, level);
  icon.resID = row?.resID;
  name.text = row ? `${row.name} ${level}级` : '';
  name.color = QualityType.getColor(row?.quality ?? 0);
  text.innerHTML = StrTools.formatHTML(row?.effDesc ?? '');
}

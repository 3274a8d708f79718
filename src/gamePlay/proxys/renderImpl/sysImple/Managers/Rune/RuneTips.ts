import { SendMsgTools } from '#src/game/bry/render/sysTools/utils/SendMsgTools';
import { TplTable } from '#src/game/resource/pattern/resource/templates/TplTable';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import { fuwentipsUI } from '#src/gamePlay/ui/kit/fuwentipsUI';
import { SysRef } from '../../SysRef';
import { MessageBox } from '../messageBox/MessageBox';
import { showTipHead } from '../tips/showTipHead';
import { TipsBase } from '../tips/TipsBase';
import { RuneBagPanel } from './RuneBagPanel';
import { RuneChangePanel } from './RuneChangePanel';
import { RuneCmd } from './RuneCmd';
import { RuneSkillPanel } from './RuneSkillPanel';
import type { RuneItem } from './shared/Rune';
import type { RuneSlot } from './shared/RuneSlot';

/** Height of the buttons in one line, and in two. */
const oneLine = 115;
const twoLines = 183;

/** The tip of a rune: of the one in a hero's slot, or of any other by its item. */
export class RuneTips extends TipsBase<RuneSlot | RuneItem, fuwentipsUI> {
  constructor() {
    super(fuwentipsUI, '', false);
  }

  override initPanel(): void {
    const { labType, labCPName, labSkillType } = this.view;
    this.place({ free: true });
    labType.text = '英雄符文';
    labCPName.text = '评分: ';
    labSkillType.text = '符文技能';
    this.onClick({
      btnMelt: () => (this.slot ? this.takeOff(this.slot) : this.melt()),
      btnAct: () => (this.slot ? RuneBagPanel.getMe().open(this.slot) : this.reRoll()),
      btnRoll: () => {
        this.reRoll();
        this.closeMe();
      },
      btnSkill: () => RuneSkillPanel.getMe().openMe(),
    });
  }

  /** The rune may have other lines now. */
  refresh(): void {
    if (this.isOpen) this.afterOpen();
  }

  override renderInfo(): void {
    const { view, item } = this;
    showTipHead(view, item);
    view.labCP.text = TplTable.getTbl(TplType.FRUIT).getTplInfo(item.dwBaseId)?.score ?? 0;
    this.showAbilities();
    this.refreshBtn();
  }

  /** Only what lies in the player's own bag, or in the slot of a hero, can be worked on. */
  private refreshBtn(): void {
    const { boxAct, btnMelt, btnAct, btnRoll } = this.view;
    const worn = this.slot !== null;
    boxAct.visible = worn || SysRef.runeManager.runeBag.some(({ data }) => data === this.item);
    btnMelt.label = worn ? '卸 下' : '分 解';
    btnAct.label = worn ? '更 换' : '洗 练';
    btnAct.skin = `ui/baseUI/${worn ? 'sbtn_blue.png' : 'sbtn_red.png'}`;
    btnRoll.visible = worn;
    boxAct.height = worn ? twoLines : oneLine;
  }

  private showAbilities(): void {
    const { boxAttr, listAttr, boxSkill, listSkill } = this.view;
    const { attrs, skills } = this.item;
    listAttr.array = attrs;
    listSkill.array = skills;
    boxAttr.visible = attrs.length > 0;
    boxSkill.visible = skills.length > 0;
  }

  /** The hero's slot that the tip was opened for. */
  private get slot(): RuneSlot | null {
    return 'index' in this._info ? this._info : null;
  }

  private get item(): RuneItem {
    return 'index' in this._info ? this._info.info!.data : this._info;
  }

  private takeOff({ card }: RuneSlot): void {
    const { onlyid: amuletonlyid } = this.item;
    this.sendRpcNotice(RuneCmd.REQ_DROP_RUNE, { amuletonlyid, cardonlyid: card!.OnlyID });
    this.closeMe();
  }

  private melt(): void {
    MessageBox.showMsg('是否分解', () => SendMsgTools.message('制作ing'));
  }

  private reRoll(): void {
    RuneChangePanel.getMe().showMe(this.item, this.slot?.card);
  }
}

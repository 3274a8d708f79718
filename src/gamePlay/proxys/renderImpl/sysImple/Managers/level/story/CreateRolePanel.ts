import { BRYRender } from '#src/game/bry/render/BRYRender';
import { SendMsgTools } from '#src/game/bry/render/sysTools/utils/SendMsgTools';
import { StrTools } from '#src/game/bry/render/sysTools/utils/StrTools';
import { LoaderNotice } from '#src/game/resource/loader/LoaderNotice';
import { TplTable } from '#src/game/resource/pattern/resource/templates/TplTable';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import { ModelType } from '#src/gamePlay/proxys/logicImpl/types/ModelType';
import { SexType } from '#src/gamePlay/proxys/logicImpl/types/SexType';
import { denglu1UI } from '#src/gamePlay/ui/level/denglu1UI';
import { PfApi } from '#src/pf/PfApi';
import { SysRef } from '../../../SysRef';
import { ManagerBase } from '../../ManagerBase';

const model = '200043';

/** Row of the string table with the words of the figure. */
const greeting = 25;

const mostBytes = 30;
const widestName = '一二三四五';

/** Asks a new player for the sex and the name of the role. */
export class CreateRolePanel extends ManagerBase<denglu1UI> {
  private sex = -1;
  private maxWidth = 0;

  /** The name is the player's own: another sex does not change it. */
  private typed = false;

  constructor() {
    super(denglu1UI, 'denglu.json');
  }

  override initPanel(): void {
    const { view } = this;
    this.place({ strict4Close: true });
    this.onClick({
      btnDice: this.rollName,
      btnMale: () => this.selectSex(SexType.MALE),
      btnFemale: () => this.selectSex(SexType.FEMALE),
      btnConfirm: this.confirm,
    });
    const figure = ModelType.getPanelFigure(model);
    if (figure) view.boxModel.addChild(figure);
    view.labDesc.style.align = 'center';
    const row = TplTable.getTbl(TplType.STRING).getTplInfo(greeting);
    view.labDesc.innerHTML = StrTools.formatHTML(row?.content ?? '');
    this.maxWidth = view.inputName.measure(widestName);
    view.inputName.on('input', this, this.nameTyped);
    this.selectSex(SexType.MALE);
  }

  override afterClose(): void {
    SysRef.funEntranceManager?.hideMe(SysRef.stageField, false);
  }

  /** Another name for one from the dice that somebody has; the player changes his own himself. */
  replaceName(): void {
    if (this.isOpen && !this.typed) this.rollName();
  }

  private selectSex(sex: number): void {
    if (sex === this.sex) return;
    this.sex = sex;
    const { btnFemale, btnMale } = this.view;
    for (const button of [btnFemale, btnMale]) {
      button.selected = button === (sex === SexType.FEMALE ? btnFemale : btnMale);
      button.gray = !button.selected;
    }
    if (!this.typed) this.rollName();
  }

  private rollName(): void {
    this.typed = false;
    const query: { sex: number; self: boolean; szName?: string } = { sex: this.sex, self: true };
    BRYRender.resourceLoader.handleLogicCommand(LoaderNotice.GET_RANDOM_NAME, query);
    this.view.inputName.text = query.szName;
  }

  private nameTyped(): void {
    this.typed = true;
    if (this.isTooLong()) SendMsgTools.message('角色名超过最大长度');
  }

  private isTooLong(): boolean {
    const { inputName } = this.view;
    const bytes = new TextEncoder().encode(inputName.text).length;
    return bytes > mostBytes || inputName.measure(inputName.text) > this.maxWidth;
  }

  private confirm(): void {
    const name = this.view.inputName.text;
    if (name === '') SendMsgTools.message('名字不能为空');
    else if (this.isTooLong()) SendMsgTools.message('角色名过长');
    else PfApi.getMe().checkContentSensitive(name, (found) => this.nameChecked(name, found));
  }

  private nameChecked(roleName: string, sensitive: boolean): void {
    if (sensitive) SendMsgTools.message('名称中含有敏感词');
    else BRYRender.bryLogin.createAvatar({ sex: this.sex, roleName });
  }
}

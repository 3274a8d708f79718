import { TimerCountMode } from '#src/game/bry/render/sysTools/utils/timer/TimerCountMode';
import { TimerServer } from '#src/game/bry/render/sysTools/utils/timer/TimerServer';
import type { ItemRecord } from '#src/gamePlay/proxys/logicImpl/materias/ItemRecord';
import { guildskill2UI } from '#src/gamePlay/ui/clan/guildskill2UI';
import { CardJob } from '../../card/type/CardJob';
import { ItemTool } from '../../item/ItemTool';
import { TipsBase } from '../../tips/TipsBase';
import { ClanSkillCmd } from './ClanSkillCmd';
import type { ClanSkillInfo } from './ClanSkillTpl';

interface Reset {
  /** The last thing that was learnt. */
  tpl: ClanSkillInfo;
  /** The price, 0 for that of the row. */
  reset: number;
  /** What comes back, if that is not in the row. */
  back?: ItemRecord[];
}

const opttype = 1;

/** Milliseconds that the player has to think about it. */
const patience = 5000;

/** Asks whether what was learnt for a job is to be forgotten. */
export class SkillResetTip extends TipsBase<Reset, guildskill2UI> {
  private readonly timer = new TimerServer(TimerCountMode.COUNT_DOWN, true, '确定重置[ss]s');

  constructor() {
    super(guildskill2UI, 'guild.json');
  }

  override initPanel(): void {
    this.place({ free: true });
    this.onClick({ btnCancel: this.closeMe, btnDone: this.reset });
    this.timer.timerListener = (left: number, text) => {
      const { btnDone } = this.view;
      btnDone.disabled = left > 0;
      btnDone.label = left > 0 ? text : '重置';
      if (left === 0) this.timer.stopCount();
    };
  }

  override renderInfo(): void {
    const { view } = this;
    const { tpl, reset, back = ItemTool.splitAsItems(tpl.resetBack) } = this._info;
    view.labJob.text = `${CardJob.getName(tpl.type)}职业`;
    view.labCost.text = reset || Number(tpl.resetCost.split('_')[1] ?? 0);
    view.listBack.array = back;
    this.timer.startCount(patience);
  }

  private reset(): void {
    const { acton, type } = this._info.tpl;
    const what = { clanskilltype: acton, jobtype: type, skillid: 0 };
    this.sendRpcNotice(ClanSkillCmd.REQ_UP, { ...what, opttype });
    this.closeMe();
  }
}

import type { AttrEntry } from '#src/game/resource/pattern/resource/templates/attrStrings';
import { TplTable } from '#src/game/resource/pattern/resource/templates/TplTable';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import { guild10UI } from '#src/gamePlay/ui/clan/guild10UI';
import { SysRef } from '../../../SysRef';
import { AttrType } from '../../attr/AttrType';
import { CardAttrs } from '../../card/cardBase/CardAttrs';
import { ItemTool } from '../../item/ItemTool';
import { ManagerBase } from '../../ManagerBase';
import { ClanCmd } from '../ClanCmd';
import { passesGate } from '../gate';
import { MyClanData } from '../MyClanData';
import { ClanActRwdPanel } from './ClanActRwdPanel';
import { type ClanActUpInfo, ClanActUpTpl } from './ClanActUpTpl';
import { ClanTaskCmd } from './ClanTaskCmd';
import { ClanTaskTpl } from './ClanTaskTpl';
import { clanTasks } from './clanTasks';

/** The tasks for the clan, and what the player's activity there gives to all heroes. */
export class ClanTaskManager extends ManagerBase<guild10UI> {
  private progress: ReadonlyMap<number, number> = new Map();
  private level = 0;
  private points = 0;

  constructor() {
    super(guild10UI, 'guild.json');
  }

  override initManager(): void {
    this.registerTplParser(TplType.CLAN_TASK, ClanTaskTpl);
    this.registerTplParser(TplType.CLAN_ACT_UP, ClanActUpTpl);
    this.hear(ClanTaskCmd.MSG_TASK_INFO, this.updateInfo);
    this.onNotice(ClanCmd.CLAN_UPDATED, () => CardAttrs.attrsChanged());
    CardAttrs.bindAttrByJob(this.getAttrs, this);
  }

  override beforeOpen(): boolean {
    return passesGate();
  }

  override initPanel(): void {
    this.place({ friend: SysRef.clanManager });
    this.onClick({
      labPreview: () => ClanActRwdPanel.getMe().openMe(),
    });
  }

  override afterOpen(): void {
    this.renderPanel();
  }

  /** Only members have the bonus. */
  private getAttrs(): AttrEntry[] {
    return MyClanData.ClanName ? attrsOf(rowOf(this.level)) : [];
  }

  private updateInfo({ log, val }: netData.stSyncGuildTaskData): void {
    this.progress = new Map(log.map(({ itemid, itemcount }) => [itemid, itemcount]));
    this.level = val?.itemid ?? 0;
    this.points = val?.itemcount ?? 0;
    CardAttrs.attrsChanged();
    if (this.isOpen) this.renderPanel();
  }

  private renderPanel(): void {
    const { view, level, points } = this;
    const next = rowOf(level + 1);
    const attrs = attrsOf(rowOf(level)).map((attr) => ({ ...attr, nextValue: attr.value }));
    AttrType.makeUpgradeAttrArr(attrs, AttrType.splitAsObj(next?.attrs, '|', '_'));
    view.labLev.text = `${level}级`;
    view.listAttr1.array = attrs.sort((a, b) => a.type - b.type);
    view.labProgress.text = next ? `${points}/${next.cost}` : '已达到上限';
    view.barProgress.value = next ? points / next.cost : 1;
    view.listRwd.array = next ? ItemTool.splitAsItems(next.rwds) : [];
    view.labEff.text = next ? `活跃等级${next.lev}级可领` : '';
    const { tasks, earned } = clanTasks(this.progress);
    view.labAct.text = earned;
    view.listTask.array = tasks;
  }
}

/** Level 0 has none, nor is there one after the last. */
function rowOf(level: number): ClanActUpInfo | null {
  return TplTable.getTbl(TplType.CLAN_ACT_UP).findTplInfo(level);
}

function attrsOf(row: ClanActUpInfo | null): AttrEntry[] {
  return AttrType.splitAsPair(row?.attrs, '|', '_');
}

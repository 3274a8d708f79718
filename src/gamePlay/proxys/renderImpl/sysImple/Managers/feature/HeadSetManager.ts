import { MyLogicData } from '#src/game/bry/render/sysTools/utils/MyLogicData';
import { SendMsgTools } from '#src/game/bry/render/sysTools/utils/SendMsgTools';
import { StrTools } from '#src/game/bry/render/sysTools/utils/StrTools';
import { UINotice } from '#src/game/bry/render/UINotice';
import { TplTable } from '#src/game/resource/pattern/resource/templates/TplTable';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import { SexType } from '#src/gamePlay/proxys/logicImpl/types/SexType';
import { changeappearance1UI } from '#src/gamePlay/ui/feature/changeappearance1UI';
import { SysRef } from '../../SysRef';
import { ManagerBase } from '../ManagerBase';
import { type FeatureInfo, FeatureTpl } from './FeatureTpl';
import { hasHero, heroOf, inOrder, type LookChoice } from './LookChoice';

/** The page of portraits. */
export class HeadSetManager extends ManagerBase<changeappearance1UI> {
  private selected = 0;

  constructor() {
    super(changeappearance1UI, 'xingxiang.json');
  }

  override initManager(): void {
    this.registerTplParser(TplType.Feature, FeatureTpl);
    this.onCall(UINotice.AVATAR_FEATURE_CHANGE, this.refresh);
    if (!SysRef.featureManager) return;
    this.bePageOf(SysRef.featureManager, 'tabFeature', 0, 'boxContent');
  }

  override initPanel(): void {
    const { listHead } = this.view;
    this.place({ free: true });
    listHead.on('change', this, this.checkChoice);
    this.onClick({ btnChange: this.change });
  }

  override afterOpen(): void {
    const { listHead } = this.view;
    const rows = listed(TplTable.getTbl(TplType.Feature).getTplUnits());
    listHead.array = inOrder(rows.map(choiceOf));
    this.selected = 0;
    listHead.selectedIndex = 0;
    listHead.scrollTo(0);
  }

  private refresh(): void {
    if (!this.view) return;
    const { listHead } = this.view;
    listHead.array = (listHead.array ?? []).map((choice) => choice && choiceOf(choice.row));
  }

  /** Locked ones cannot be selected. */
  private checkChoice(): void {
    const { listHead } = this.view;
    const choice = listHead.array?.[listHead.selectedIndex];
    if (!choice) return;
    if (choice.open) {
      this.selected = listHead.selectedIndex;
      return;
    }
    const { reqVIP } = choice.row;
    SendMsgTools.message(
      reqVIP ? `达到${StrTools.getVIPStr(reqVIP)}可解锁` : `获得${choice.hero?.name ?? ''}可解锁`,
    );
    listHead.selectedIndex = this.selected;
  }

  private change(): void {
    const { listHead } = this.view;
    const choice = listHead.array?.[listHead.selectedIndex];
    if (!choice) SendMsgTools.message('未选择头像');
    else if (!choice.open) SendMsgTools.message('未解锁该头像');
    else {
      SysRef.roleInfoManager.changeSetting('headId', choice.row.id);
      this.closeMe();
    }
  }
}

/** Each hero stands for one portrait, and so does the player; those for VIP levels are all there. */
function listed(rows: readonly FeatureInfo[]): FeatureInfo[] {
  const taken = new Set<number>();
  const ofOthers = SexType.toLook(MyLogicData.sex ? SexType.FEMALE : SexType.MALE);
  return rows.filter(({ id, head, reqVIP, req: [sign] }) => {
    if (id === ofOthers || head === '0' || (!reqVIP && taken.has(sign))) return false;
    taken.add(sign);
    return true;
  });
}

function choiceOf(row: FeatureInfo): LookChoice {
  return {
    row,
    hero: heroOf(row),
    icon: `${row.head}.png`,
    worn: MyLogicData.role.feature?.head === row.id,
    open: row.free || (row.reqVIP ? MyLogicData.VipLev >= row.reqVIP : hasHero(row)),
  };
}

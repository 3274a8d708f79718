import { clock, looseEquals, type PointerInfo } from '#engine';
import { LoginInfo } from '#src/game/bry/login/business/LoginInfo';
import { MyLogicData } from '#src/game/bry/render/sysTools/utils/MyLogicData';
import { SendMsgTools } from '#src/game/bry/render/sysTools/utils/SendMsgTools';
import { StrTools } from '#src/game/bry/render/sysTools/utils/StrTools';
import { constantOf } from '#src/game/resource/pattern/resource/templates/constantOf';
import { chaofanduanwei1UI } from '#src/gamePlay/ui/kingsRoad/chaofanduanwei1UI';
import { SysRef } from '../../../SysRef';
import { ChatType } from '../../chat/ChatType';
import { FeatureTool } from '../../feature/shared/FeatureTool';
import { FunID } from '../../funcOpen/FunID';
import { ManagerBase } from '../../ManagerBase';
import { KingsRoadCmd } from './KingsRoadCmd';
import { KROperType } from './KROperType';
import { ShownSeason } from './ShownSeason';
import { tierOf } from './tierProgress';

type Record = netData.stDwrPlayInfoDetail;

const oneSeason = 1;

/** What a player has reached in a season, or in all of them; the own result can be shared. */
export class KRSeasonRstPanel extends ManagerBase<chaofanduanwei1UI> {
  private target: netData.Id = 0;
  private season!: ShownSeason;

  /** The earliest time of the next share. */
  private nextShare = 0;

  constructor() {
    super(chaofanduanwei1UI, 'chaofanduanwei.json');
  }

  override initManager(): void {
    this.hear(KingsRoadCmd.INFO_SEASON_RST, ({ info }) => this.show(info));
  }

  /** Without an id it is the player's own result. */
  showRstOfTar(tarID: netData.Id = 0): void {
    this.target = looseEquals(tarID, 0) ? LoginInfo.loginOnlyID : tarID;
    this.openMe();
  }

  override beforeOpen(): boolean {
    return SysRef.funcopenManager.panelCanOpen(FunID.KINGS_ROAD);
  }

  override initPanel(): void {
    const { view } = this;
    this.place({ free: true });
    this.season = new ShownSeason(view, SysRef.krManager.curSeason, () => this.ask());
    this.onClick({
      btnShare: this.toggleChannels,
      btnShare1: () => this.shareRst(ChatType.CS),
      btnShare2: () => this.shareRst(ChatType.WORLD),
      btnShare3: () => this.shareRst(ChatType.GUILD),
    });
    view.boxShare.visible = false;
    view.tabRstType.selectedIndex = oneSeason;
    view.tabRstType.on('change', this, this.changeTab);
  }

  override afterOpen(): void {
    this.view.btnShare.visible = this.isOwn;
    this.season.show();
    this.ask();
  }

  override afterClose(): void {
    this.view.boxShare.visible = false;
  }

  override mouse_click(_info: PointerInfo): void {
    this.view.boxShare.visible = false;
  }

  private get isOwn(): boolean {
    return looseEquals(this.target, LoginInfo.loginOnlyID);
  }

  private get ofOneSeason(): boolean {
    return this.view.tabRstType.selectedIndex === oneSeason;
  }

  private changeTab(): void {
    this.season.setVisible(this.ofOneSeason);
    this.ask();
  }

  private ask(): void {
    const operation = this.isOwn ? KROperType.SEASON_RST : KROperType.GET_SHARE_RST;
    const season = this.ofOneSeason ? this.season.number : 0;
    SysRef.krManager.sendOper(operation, season, this.target);
  }

  // ---- the result ----

  /** There is none of whoever has not fought. */
  private show(info: Record | null): void {
    const { view } = this;
    if (!view) return;
    const { PlayCount = 0, winCount = 0 } = info ?? {};
    view.labLev.text = tierOf(info?.DwId ?? 0)?.name ?? '无';
    view.labPoints.text = info?.dwVal ?? 0;
    view.labTopLev.text = tierOf(info?.maxDwId ?? 0)?.name ?? '无';
    view.labTopPoints.text = info?.maxDwVal ?? 0;
    view.labRank.text = info?.nRank ?? 0;
    view.labWinT.text = winCount;
    view.labWinRate.text = `${PlayCount > 0 ? Math.floor((winCount * 100) / PlayCount) : 0}%`;
    view.labComboWin.text = info?.maxWins ?? 0;
    view.labTopDmg.text = StrTools.getCurrencyStr(Number(info?.maxDamage ?? 0));
    this.showBestFoe(info);
  }

  private showBestFoe(info: Record | null): void {
    const { boxBestFoe, labNoFoeTip, imgFoePort, imgFoePortBorder, ...labels } = this.view;
    const known = Boolean(info?.dstName);
    boxBestFoe.visible = known;
    labNoFoeTip.visible = !known;
    if (!info || !known) return;
    imgFoePort.resID = FeatureTool.getIcon(info.dstHeadId);
    FeatureTool.setCosPortBorder(imgFoePortBorder, info.dstHeadFrame);
    labels.labFoeLev.text = info.dstLev;
    labels.labFoeCP.text = StrTools.getShortStr(info.dstScoreVal);
    labels.labFoeName.text = SysRef.othersManager.getPlatformName(info.dstName);
  }

  // ---- sharing ----

  private toggleChannels(): void {
    const { boxShare, btnShare1, btnShare2, btnShare3 } = this.view;
    const isOpen = (channel: number) => SysRef.chatManager.checkChannel(channel);
    boxShare.visible = !boxShare.visible;
    btnShare1.gray = !isOpen(ChatType.CS);
    btnShare2.gray = !isOpen(ChatType.WORLD);
    btnShare3.gray = !isOpen(ChatType.GUILD) || MyLogicData.guildName === '';
  }

  private shareRst(channel: number): void {
    const pause = constantOf(324);
    if (clock.now < this.nextShare) {
      SendMsgTools.message(`分享功能冷却中，每次分享需间隔${pause}秒`);
    } else if (channel === ChatType.GUILD && MyLogicData.guildName === '') {
      SendMsgTools.message('未加入公会');
    } else if (SysRef.chatManager.checkChannel(channel, true)) {
      SysRef.krManager.sendOper(KROperType.SHARE_SEASON_RST, channel);
      this.nextShare = clock.now + pause * 1000;
    }
    this.view.boxShare.visible = false;
  }
}

import { BRYRender } from '#src/game/bry/render/BRYRender';
import { ResLoader } from '#src/game/resource/loader/ResLoader';
import { TplTable } from '#src/game/resource/pattern/resource/templates/TplTable';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import { zhandou1UI } from '#src/gamePlay/ui/combat/zhandou1UI';
import { SysRef } from '../../../SysRef';
import { CardCmd } from '../../card/cmd/CardCmd';
import { CardFormatType } from '../../card/format/CardFormatType';
import { ManagerBase } from '../../ManagerBase';
import { MapSwitchTool } from '../../Others/MapSwitchTool';
import { CombatCmd } from '../CombatCmd';
import { AutoHuntingTpl, type StageInfo } from './AutoHuntingTpl';
import { HuntScene } from './HuntScene';
import { InsMonTpl } from './InsMonTpl';
import { StageNoobRwdTpl } from './StageNoobRwdTpl';
import { StagePreload } from './StagePreload';

/** New players do not wait for the bosses up to this stage. */
const lastLoadedAhead = 30;

/** The idle adventure: on which stage it is, and the scene in which the party hunts on. */
export class AutoHuntingManager extends ManagerBase<zhandou1UI> {
  private _stageID = -1;
  private _stageTpl: StageInfo | null = null;
  private scene: HuntScene | null = null;
  private readonly preload = new StagePreload();

  constructor() {
    super(zhandou1UI);
  }

  /** The stage where the party hunts, -1 before the server has told it. */
  get stageID(): number {
    return this._stageID;
  }

  override initManager(): void {
    this.registerTplParser(TplType.AUTO_HUTING, AutoHuntingTpl);
    this.registerTplParser(TplType.INS_MON, InsMonTpl);
    this.registerTplParser(TplType.STAGE_NOOB_RWD, StageNoobRwdTpl);
    this.hear(CombatCmd.UPDATE_HUNT_INFO, this.takeInfo);
  }

  override initPanel(): void {
    this.place({ uiStage: BRYRender.myMain, fixUI: true });
    this.scene = new HuntScene(this.view);
    this.renderField();
    this.onCall(CardCmd.FORMAT_REFRESH, this.restartAutoHunting);
  }

  override afterOpen(): void {
    const hud = SysRef.combatInfoManager;
    if (hud.autoHunting) return;
    this.view.parent?.setChildIndex(this.view, 0);
    hud.autoHunting = true;
    this.restartAutoHunting();
    MapSwitchTool.handleMapChange();
  }

  override afterClose(): void {
    const hud = SysRef.combatInfoManager;
    this.scene?.clean();
    if (!hud.autoHunting) return;
    hud.autoHunting = false;
    MapSwitchTool.handleMapChange();
  }

  restartAutoHunting(): void {
    if (!this.isOpen) return;
    const party = SysRef.cardFormatManager.getCardsOfType(CardFormatType.HUNT);
    this.scene!.restart(party, this._stageTpl?.monIDs ?? []);
  }

  private takeInfo({ curroundindex, finishedroundindex }: netData.pbAdventureInfo): void {
    if (curroundindex === this._stageID) return;
    const stages = TplTable.getTbl(TplType.AUTO_HUTING);
    const isFirst = this._stageID === -1;
    this._stageID = curroundindex;
    this._stageTpl = stages.getTplInfo(curroundindex);
    const guide = isFirst ? 0 : stages.getTplInfo(finishedroundindex)?.finishGuideID;
    if (guide) SysRef.guideManager.pushGuide(guide);
    if (this._stageTpl && curroundindex <= lastLoadedAhead) this.preload.loadBoss(this._stageTpl);
    this.renderField();
    this.restartAutoHunting();
    SysRef.fundManager?.refreshData();
  }

  private renderField(): void {
    const { view, _stageTpl } = this;
    if (!view || !_stageTpl) return;
    const { mapRes } = _stageTpl;
    view.imgField.skin = ResLoader.getFullResUrl('map', mapRes, `${mapRes}.jpg`);
  }
}

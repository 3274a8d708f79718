import { Button, create, timer, tweener } from '#engine';
import { LogicNotice } from '#src/game/bry/logic/LogicNotice';
import { BRYRender } from '#src/game/bry/render/BRYRender';
import { TplTable } from '#src/game/resource/pattern/resource/templates/TplTable';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import { AvatarProxy } from '#src/gamePlay/proxys/avatarImpl/AvatarProxy';
import { AvatarHideType } from '#src/gamePlay/proxys/avatarImpl/publics/AvatarHideType';
import { ManagerBase } from '../ManagerBase';
import { PlotAction } from './PlotAction';
import { PlotActors } from './PlotActors';
import { PlotCommand } from './PlotCommand';
import { type PlotInfo, PlotTpl } from './PlotTpl';
import { openPlotDoors } from './plotDoors';

declare module '#src/game/bry/render/NoticeBodies' {
  interface NoticeBodies {
    /** Plays a cut-scene. */
    [PlotCommand.PLAY_PLOT_CG]: { btCGID: number };
  }
}

const stepTime = 30;
const endTime = 1000;
const fadeTime = 2000;
const leftOut = -1;

/** Plays cut-scenes on the map: rows that begin at their times, one after the other. */
export class PlotManager extends ManagerBase {
  private readonly actors = new PlotActors();
  private _plotMode = false;
  private _actions: PlotInfo[] = [];
  private _cgSTime = 0;
  private _quitCGBtn: Button | null = null;

  override initManager(): void {
    this.registerTplParser(TplType.PLOT, PlotTpl);
    this.onNotice(PlotCommand.PLAY_PLOT_CG, this.playPlot);
    openPlotDoors();
  }

  /** The actor that the camera follows; null while no cut-scene plays. */
  get focusActorID(): number | null {
    return this._plotMode ? this.actors.focusActorID : null;
  }

  get plotMode(): boolean {
    return this._plotMode;
  }

  /** Rows that still play are replaced; their actors stay until the end. */
  playActions(rows: readonly PlotInfo[]): void {
    timer.clear(this, this.terminatePlot);
    this._actions = [...rows];
    this._cgSTime = timer.now;
    this.enterPlotMode();
    timer.loop(stepTime, this, this.startActions);
  }

  /** Ends the cut-scene now. */
  terminatePlot(): void {
    timer.clearAll(this);
    this._actions = [];
    this.actors.dispose();
    this.quitPlotMode();
  }

  /** Leaves only the actors to see, and a way out. */
  enterPlotMode(): void {
    if (this._plotMode) return;
    this._plotMode = true;
    const { myFloat, myMain, myStage } = BRYRender;
    this._quitCGBtn = myFloat.addChild(create(Button));
    this._quitCGBtn.label = '跳过剧情';
    this._quitCGBtn.on('click', this, this.terminatePlot);
    this.placeButton();
    myStage.on('resize', this, this.placeButton);
    myMain.visible = false;
    BRYRender.logicLeader.handleMapCommand(LogicNotice.LOGIC_CHANGE_BEHAVE, null);
    hideOthers(true);
    myStage.alpha = 0;
    tweener.to(myStage, { alpha: 1 }, fadeTime);
  }

  quitPlotMode(): void {
    if (!this._plotMode) return;
    this._plotMode = false;
    const { myMain, myStage } = BRYRender;
    myStage.off('resize', this, this.placeButton);
    this._quitCGBtn?.destroy();
    this._quitCGBtn = null;
    myMain.visible = true;
    myMain.input = 'on';
    hideOthers(false);
  }

  private playPlot({ btCGID }: { btCGID: number }): void {
    const rows = TplTable.getTbl(TplType.PLOT).findTplInfo(btCGID);
    if (rows) this.playActions(rows);
  }

  /** A row whose time has not come holds back all behind it. */
  private startActions(): void {
    const time = timer.now - this._cgSTime;
    while (this._actions[0] && time > this._actions[0].startTime) {
      const row = this._actions.shift()!;
      if (row.startTime !== leftOut) new PlotAction(this.actors, row).checkStartAction();
    }
    if (this._actions.length > 0) return;
    timer.clear(this, this.startActions);
    timer.once(endTime, this, this.terminatePlot);
  }

  private placeButton(): void {
    const { width, height } = BRYRender.myStage;
    this._quitCGBtn?.pos(width - 200, height - 93);
  }
}

function hideOthers(bHide: boolean): void {
  AvatarProxy.getInstance()?.hideSomething({ type: AvatarHideType.HIDE_DRAMA, bHide });
}

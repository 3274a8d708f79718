import { TimerCountMode } from '#src/game/bry/render/sysTools/utils/timer/TimerCountMode';
import { TimerServer } from '#src/game/bry/render/sysTools/utils/timer/TimerServer';
import { UINotice } from '#src/game/bry/render/UINotice';
import { TplTable } from '#src/game/resource/pattern/resource/templates/TplTable';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import type { LevelUp, ValueChange } from '#src/gamePlay/proxys/logicImpl/calls';
import { ManagerBase } from '../ManagerBase';
import { Guide } from './Guide';
import { GuideTpl } from './GuideTpl';
import { LevChange } from './LevChange';
import { LittleFairy } from './LittleFairy';
import { openLevelDoors } from './levelDoors';
import { SysTipBubble } from './SysTipBubble';
import { StorySumTpl } from './story/StorySumTpl';

const tickTime = 100;

/** Runs the guides of the tutorial, one after another, in the order in which they were asked for. */
export class GuideManager extends ManagerBase {
  private readonly queue: Guide[] = [];
  private running: Guide | null = null;
  private _ledTo = 0;
  private readonly clock = new TimerServer(TimerCountMode.SYS_TIME, false, '');

  override initManager(): void {
    openLevelDoors();
    LevChange.getMe();
    this.onCall(UINotice.MASTER_LEVEL_CHANGE, this.levelChanged);
    this.registerTplParser(TplType.GUIDE, GuideTpl);
    this.registerTplParser(TplType.STORY_SUM, StorySumTpl);
    this.clock.timerListener = () => this.tick();
  }

  get curGuide(): Guide | null {
    return this.running;
  }

  /** The highest level whose guides have begun at the server's word. */
  get ledTo(): number {
    return this._ledTo;
  }

  /** Ends the guide that runs; the new one follows those that wait already. 0 is none. */
  pushGuide(guideID: number): void {
    this.pushGuides([guideID]);
  }

  /** The same for a player who has just come: the guide goes on from where he has left it. */
  resumeGuide(guideID: number): void {
    this.pushGuides([guideID], true);
  }

  /** Ends the guide of that number if it runs, or else takes it out of the queue. */
  removeGuide(guideID: number): void {
    if (this.running?.guideID === guideID) {
      this.running.terminate();
      return;
    }
    const others = this.queue.filter((guide) => guide.guideID !== guideID);
    this.queue.splice(0, this.queue.length, ...others);
  }

  terminateCurGuide(): void {
    this.running?.terminate();
  }

  /** The player has tapped a panel that speaks. */
  checkPassSpeakProg(): void {
    this.running?.curProg?.checkFinishSpeakByClick();
  }

  /** The call also comes with a changed value, which does not tell the old level. */
  private levelChanged(change: LevelUp | ValueChange): void {
    if (!('dwLevel' in change) || change.oldLev === undefined) return;
    const { dwLevel, oldLev } = change;
    const levels = TplTable.getTbl(TplType.EXP);
    const ids: number[] = [];
    for (let level = oldLev + 1; level <= dwLevel; level++) {
      ids.push(levels.getTplInfo(level)?.guideID ?? 0);
    }
    this._ledTo = dwLevel;
    this.pushGuides(ids);
  }

  /** All are in the queue before the first one begins, so that none of them ends another. */
  private pushGuides(ids: readonly number[], isResumed = false): void {
    const guides = ids.filter((id) => id).map((id) => new Guide(id, isResumed));
    if (guides.length === 0) return;
    this.terminateCurGuide();
    this.queue.push(...guides);
    if (this.clock.running) return;
    this.clock.startCount(0, 0, tickTime);
    SysTipBubble.getMe().visible = false;
  }

  /** A guide that is over is dropped in a tick of its own. */
  private tick(): void {
    this.running ??= this.queue.shift() ?? null;
    if (!this.running) this.rest();
    else if (this.running.finished) this.running = null;
    else this.running.checkProg();
  }

  private rest(): void {
    this.clock.stopCount();
    LittleFairy.getMe().hide();
    SysTipBubble.getMe().visible = true;
  }
}

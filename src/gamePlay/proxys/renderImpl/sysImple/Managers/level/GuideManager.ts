import { BRYRender } from '#src/game/bry/render/BRYRender';
import { TimerCountMode } from '#src/game/bry/render/sysTools/utils/timer/TimerCountMode';
import { TimerServer } from '#src/game/bry/render/sysTools/utils/timer/TimerServer';
import { UINotice } from '#src/game/bry/render/UINotice';
import { TplTable } from '#src/game/resource/pattern/resource/templates/TplTable';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import type { LevelUp, ValueChange } from '#src/gamePlay/proxys/logicImpl/calls';
import { ManagerBase } from '../ManagerBase';
import { TownQueue } from '../Others/TownQueue';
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

  /** The highest level whose guides have begun, or wait. */
  private ledTo = 0;
  private readonly clock = new TimerServer(TimerCountMode.SYS_TIME, false, '');

  override initManager(): void {
    openLevelDoors();
    LevChange.getMe();
    this.onCall(UINotice.MASTER_LEVEL_CHANGE, this.levelChanged);
    this.onCall('playInterrupted', this.stepLost);
    this.registerTplParser(TplType.GUIDE, GuideTpl);
    this.registerTplParser(TplType.STORY_SUM, StorySumTpl);
    this.clock.timerListener = () => this.tick();
  }

  get curGuide(): Guide | null {
    return this.running;
  }

  /** Whether the player can do nothing but what a step wants. */
  get isHolding(): boolean {
    const step = this.running?.curProg;
    return !!step && step.isForce && step.waitingOper;
  }

  /** Whether guides run or wait, also between two of them. */
  get isGuiding(): boolean {
    return this.clock.running;
  }

  /**
   * Leads to what the levels after the old one have opened. Each guide begins in the town, and leaves the
   * player time for where it has led to. The server may tell of a level in two ways.
   */
  leadTo(level: number, oldLevel: number): void {
    const levels = TplTable.getTbl(TplType.EXP);
    for (let next = Math.max(oldLevel, this.ledTo) + 1; next <= level; next++) {
      const guide = levels.getTplInfo(next)?.guideID;
      if (!guide) continue;
      TownQueue.add(`guide ${next}`, () => {
        this.pushGuide(guide);
        return null;
      });
    }
    this.ledTo = Math.max(this.ledTo, level);
  }

  /** Ends the guide that runs; the new one follows those that wait already. 0 is none. */
  pushGuide(guideID: number): void {
    this.push(guideID);
  }

  /** The same for a player who has just come: the guide goes on from where he has left it. */
  resumeGuide(guideID: number): void {
    this.push(guideID, true);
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
    this.leadTo(change.dwLevel, change.oldLev);
  }

  /** What the player was led to do may not have been done: the guide goes on from what he has. */
  private stepLost(): void {
    const { running } = this;
    if (!running || running.finished) return;
    const isLost = BRYRender.net.hasLostDeeds || running.isUnanswered;
    if (isLost) this.resumeGuide(running.guideID);
  }

  private push(guideID: number, isResumed = false): void {
    if (!guideID) return;
    this.terminateCurGuide();
    this.queue.push(new Guide(guideID, isResumed));
    if (this.clock.running) return;
    this.clock.startCount(0, 0, tickTime);
    SysTipBubble.getMe().visible = false;
  }

  /**
   * A guide that is over is dropped in a tick of its own. The next one would take away a window that has
   * opened by itself: it waits until the player has closed that.
   */
  private tick(): void {
    if (!this.running && this.queue.length > 0 && TownQueue.isShowing) return;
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

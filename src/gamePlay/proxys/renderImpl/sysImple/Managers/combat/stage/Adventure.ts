import { MyLogicData } from '#src/game/bry/render/sysTools/utils/MyLogicData';
import { SendMsgTools } from '#src/game/bry/render/sysTools/utils/SendMsgTools';
import { TplTable } from '#src/game/resource/pattern/resource/templates/TplTable';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import { SysRef } from '../../../SysRef';
import { MessageBox } from '../../messageBox/MessageBox';
import { TownQueue } from '../../Others/TownQueue';
import type { StageInfo } from './AutoHuntingTpl';
import { HuntEarnings, type Rate } from './HuntEarnings';

/** Where the party is in the adventure: its stage, the boss there, and how long it has hunted. */
export class Adventure {
  readonly earnings = new HuntEarnings();
  private info: netData.pbAdventureInfo | null = null;
  private _stage: StageInfo | null = null;

  /** The player has been told that the earnings have reached their limit. */
  private toldFull = false;

  /** The player has yet to be told that the party has come to another chapter. */
  private isChapterNew = false;

  /** None before the server has told of it. */
  get stage(): StageInfo | null {
    return this._stage;
  }

  take(info: netData.pbAdventureInfo): void {
    this.info = info;
    this.enter(info.curroundindex);
    this.tellChapter();
    if (this.hunted >= this.earnings.maxHuntT) this.tellFull();
  }

  /** Milliseconds since what was earned has been taken. */
  get hunted(): number {
    return this.info ? (now() - this.info.starttick) * 1000 : 0;
  }

  /** What the party earns in a minute. */
  perMinute(rate: Rate): number {
    return this.earnings.perMinute(this._stage, rate);
  }

  /** Not before the battle is over that leads there: the server settles it as soon as the player leaves it. */
  tellChapter(): void {
    const { combatChlgManager, stageField } = SysRef;
    if (!this.isChapterNew || combatChlgManager.ownBattles.has(stageField)) return;
    this.isChapterNew = false;
    SendMsgTools.message('已解锁下一章');
  }

  // ---- the boss ----

  /** There is no further stage. */
  get isBeaten(): boolean {
    return this.info?.curroundindex === this.info?.finishedroundindex;
  }

  /** Whether the player has the level for the boss. */
  get isStrong(): boolean {
    return !!this._stage && MyLogicData.getLevel() >= this._stage.bossChlgLev;
  }

  /** Milliseconds until the boss can be challenged again. */
  get rest(): number {
    return this.info && !this.isBeaten ? Math.max(0, this.info.elitetick - now()) * 1000 : 0;
  }

  /** Whether the server would let the boss be challenged now. */
  get canChallenge(): boolean {
    return this.isStrong && !this.isBeaten && this.rest === 0;
  }

  // ---- changes ----

  private enter(id: number): void {
    const last = this._stage;
    if (last?.id === id) return;
    this._stage = TplTable.getTbl(TplType.AUTO_HUTING).getTplInfo(id);
    if (last && this._stage && this._stage.chapterID > last.chapterID) this.isChapterNew = true;
  }

  private tellFull(): void {
    if (this.toldFull) return;
    TownQueue.add(this, () => {
      if (this.hunted < this.earnings.maxHuntT) return null;
      this.toldFull = true;
      return MessageBox.showMsg('您的挂机收益已达上限，请前往冒险界面领取', () =>
        SysRef.funEntranceManager.changeUI2CombatMode(),
      );
    });
  }
}

function now(): number {
  return MyLogicData.data.serverNow;
}

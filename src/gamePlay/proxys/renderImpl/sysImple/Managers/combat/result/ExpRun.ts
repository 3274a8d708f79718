import { type Label, type ProgressBar, timer, tweener } from '#engine';
import { MyLogicData } from '#src/game/bry/render/sysTools/utils/MyLogicData';
import { TplTable } from '#src/game/resource/pattern/resource/templates/TplTable';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import { type ExpTweenSeg, expSegments } from './expSegments';

interface Controls {
  readonly labLev: Label;
  readonly labExp: Label;
  readonly progExp: ProgressBar;
}

/** A level takes this long, however much it needs. */
const segmentTime = 1000;

/** The bar of the player's experience, which runs through all levels that are gained. */
export class ExpRun {
  private _curExp = 0;
  private _maxExp = 0;

  constructor(private readonly controls: Controls) {}

  /** The experience that the bar shows now. */
  get curExp(): number {
    return this._curExp;
  }

  set curExp(value: number) {
    this._curExp = value;
    this.controls.labExp.text = `${Math.floor(value)}/${this._maxExp}`;
    this.controls.progExp.value = value / this._maxExp;
  }

  /** From the level and the experience that the player had before; without a gain it stands. */
  start(level: number, exp: number, gain: number): void {
    this.stop();
    if (gain === 0) {
      this.showPresent();
      return;
    }
    expSegments(level, exp, gain).forEach((segment, index) => {
      timer.once(index * segmentTime, this, this.run, [segment], false);
    });
  }

  stop(): void {
    timer.clear(this, this.run);
    tweener.clearAll(this);
  }

  private showPresent(): void {
    const level = MyLogicData.getLevel();
    const maxExp = TplTable.getTbl(TplType.EXP).getTplInfo(level)?.lvlUpExp ?? 0;
    this.show(level, maxExp, MyLogicData.data.wealth.curExp);
  }

  private show(level: number, maxExp: number, exp: number): void {
    this.controls.labLev.text = `LV${level}`;
    this._maxExp = maxExp;
    this.curExp = exp;
  }

  private run({ level, startExp, endExp, maxExp }: ExpTweenSeg): void {
    this.show(level, maxExp, startExp);
    tweener.to<Pick<ExpRun, 'curExp'>>(this, { curExp: endExp }, segmentTime, { replace: true });
  }
}

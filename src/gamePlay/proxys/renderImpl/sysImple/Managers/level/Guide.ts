import { beforeDraw } from '#engine';
import { TplTable } from '#src/game/resource/pattern/resource/templates/TplTable';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import { GuideProg } from './GuideProg';
import { GuideShield } from './GuideShield';
import { GuideSpeakPanel } from './GuideSpeakPanel';
import type { GuideStep } from './GuideTpl';
import { LittleFairy } from './LittleFairy';

/** One run through the steps of a guide. */
export class Guide {
  private readonly steps: GuideStep[];
  private prog: GuideProg | null = null;
  private over = false;

  constructor(readonly guideID: number) {
    const rows = TplTable.getTbl(TplType.GUIDE).getTplInfo(guideID) ?? [];
    this.steps = [...rows].sort((a, b) => a.prog - b.prog);
  }

  /** The step that runs. */
  get curProg(): GuideProg | null {
    return this.prog;
  }

  get finished(): boolean {
    return this.over;
  }

  /** A guide that is over leaves nothing on the screen. */
  set finished(value: boolean) {
    if (!value || this.over) return;
    this.over = true;
    GuideSpeakPanel.getMe().closeMe();
    if (this.prog) GuideShield.getMe().checkRemoveShield(this.prog);
    const fairy = LittleFairy.getMe();
    beforeDraw.call(fairy, fairy.stopHilightTarget);
  }

  terminate(): void {
    this.finished = true;
  }

  /** One tick of the tutorial. A step that is over is dropped in a tick of its own. */
  checkProg(): void {
    this.prog ??= this.nextProg();
    if (!this.prog) this.finished = true;
    else if (this.prog.finished) this.prog = null;
    else this.prog.checkExe();
  }

  private nextProg(): GuideProg | null {
    const step = this.steps.shift();
    return step ? new GuideProg(this, step) : null;
  }
}

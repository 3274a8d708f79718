/*
 * Shows a reward box by its state, and lets the same state decide what a tap does: a message, a
 * preview or the request for the rewards. A ready box hops on a repeating timer, and each hop is a
 * chain of three tweens. `stand` ends both and puts the picture back to rest, so it has to run
 * before a new loop starts and when the box leaves the display.
 */
import { type Label, type Picture, type PointerInfo, timer, tweener } from '#engine';
import { Cell } from '#src/game/bry/render/sysTools/comp/Cell';
import { SendMsgTools } from '#src/game/bry/render/sysTools/utils/SendMsgTools';
import { ResLoader } from '#src/game/resource/loader/ResLoader';
import type { ItemRecord } from '#src/gamePlay/proxys/logicImpl/materias/ItemRecord';
import type { ClaimState } from './ClaimCell';

/** Rewards that so many points open. */
export interface Step {
  points: number;
  rewards: readonly ItemRecord[];
  state: ClaimState;
  /** Asks the server for the rewards. */
  take: () => void;
}

interface ShownStep extends Step {
  preview: (box: StepBox) => void;
}

interface Controls {
  btnRwd: Picture;
  imgTipRwd: Picture;
  /** The points that open the box. */
  labCnt: Label;
}

const rest = { y: 110, height: 90 };
const stretched = { height: 92 };
const risen = { y: 100, height: 100 };
const stepTime = 200;
/**
 * Longer than a whole hop of 3 × 200 = 600, so one has landed before the next begins.
 */
const hopEvery = 1000;

/** A box over a bar of points; it hops while it waits to be opened. */
export class StepBox extends Cell<ShownStep, Controls> {
  override built(): void {
    super.built();
    this.controls.btnRwd.on('click', this, this.openOrPreview);
    this.on('undisplay', this, this.stand);
  }

  protected override showRecord({ points, state }: ShownStep): void {
    const { btnRwd, imgTipRwd, labCnt } = this.controls;
    const picture = state === 'taken' ? 'img_box1.png' : 'img_box.png';
    btnRwd.skin = ResLoader.getFullResUrl('uiACBase', picture);
    imgTipRwd.visible = state === 'ready';
    labCnt.text = points;
    // Ends the hopping of the record before; a box that has just been taken would otherwise go on.
    this.stand();
    if (state === 'ready') timer.loop(hopEvery, this, this.hop);
  }

  private stand(): void {
    const { btnRwd } = this.controls;
    timer.clear(this, this.hop);
    tweener.clearAll(btnRwd);
    // A hop may have been cut off midway, so place and height are set outright.
    Object.assign(btnRwd, rest);
  }

  private hop(): void {
    const { btnRwd } = this.controls;
    const land = () => tweener.to(btnRwd, rest, stepTime);
    const rise = () => tweener.to(btnRwd, risen, stepTime, { end: land });
    // The height grows from 90 to 92, then the box rises to 100 at height 100, then it falls back
    // to `rest`; each tween starts from the end of the one before.
    tweener.to(btnRwd, stretched, stepTime, { end: rise });
  }

  private openOrPreview(info: PointerInfo): void {
    const { state, take, preview } = this.dataSource!;
    // A tap on anything else hides the preview.
    info.stop();
    if (state === 'taken') SendMsgTools.message('已领取过该奖励');
    else if (state === 'open') preview(this);
    else take();
  }
}

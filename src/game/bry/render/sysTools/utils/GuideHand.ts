/*
 * A looping timer sets the finger transparent at an offset, a tween brings it to the origin while
 * it fades in, and its end plays the tap effect and hides the finger shortly after.
 */
import { Box, create, timer, tweener } from '#engine';
import { Image } from '#src/customUI/Image';
import { ResGetTools } from './ResGetTools';

/**
 * Must stay above the 500 ms of travel plus the 100 ms until the lift, or rounds would overlap.
 */
const tapInterval = 700;
const way = { x: 214, y: -123 };

/** A finger that comes and taps its place, again and again, until it is disposed of. */
export class GuideHand extends Box {
  private readonly _hand = create(Image, 'ui/baseUI/finger.png');

  override setUp(): void {
    super.setUp();
    this._hand.anchorY = 0.5;
    this.addChild(this._hand);
    timer.loop(tapInterval, this, this.tap);
  }

  dispose(): void {
    timer.clearAll(this);
  }

  private tap(): void {
    this._hand.pos(way.x, way.y);
    this._hand.alpha = 0;
    const end = () => this.touch();
    tweener.to(this._hand, { x: 0, y: 0, alpha: 1 }, 500, { replace: true, end });
  }

  private touch(): void {
    ResGetTools.playEffect(this, '40000', 'start', false, 0, false);
    timer.once(100, this, this.lift);
  }

  private lift(): void {
    this._hand.alpha = 0;
  }
}

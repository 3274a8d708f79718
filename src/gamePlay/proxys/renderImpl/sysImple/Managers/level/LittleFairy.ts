import { create, Ease, type Point, Sprite, timer, tweener } from '#engine';
import { Image } from '#src/customUI/Image';
import { BRYRender } from '#src/game/bry/render/BRYRender';
import { UITools } from '#src/game/bry/render/sysTools/utils/UITools';
import { doors } from '../../doors';

const flightTime = 500;

/** One way of the finger: away from the point, or back to it. */
const strokeTime = 500;

const ease = Ease.circInOut;

/**
 * The finger of the tutorial. It flies to a control, taps it once a second and stays with it when
 * it moves. Its zero point is where it points.
 */
export class LittleFairy extends Sprite {
  private static me: LittleFairy | null = null;

  private readonly ring = create(Image, 'ui/baseUI/img_guangquan.png');
  private readonly finger = create(Image, 'ui/baseUI/img_finger.png');

  /** A screen that is thrown away takes the finger along if it was the last to have it. */
  static getMe(): LittleFairy {
    if (!LittleFairy.me || LittleFairy.me.destroyed) LittleFairy.me = create(LittleFairy);
    return LittleFairy.me;
  }

  override setUp(): void {
    super.setUp();
    this.input = 'off';
    this.ring.anchorX = 0.5;
    this.ring.anchorY = 0.5;
    this.ring.alpha = 0;
    this.addChild(this.ring);
    this.addChild(this.finger);
  }

  /** Flies to the middle of a target, moved by the offset, and lives in `attachObj` from then on. */
  hilightTarget(attachObj: Sprite, target: Sprite, offX: number, offY: number): void {
    if (!target.stage) return;
    this.enter(attachObj);
    this.rest();
    this.turn(target);
    this.fly(target, { x: offX, y: offY });
  }

  stopHilightTarget(): void {
    this.rest();
    this.removeSelf();
  }

  hide(): void {
    this.stopHilightTarget();
  }

  /** Leaves the word to the assistant. */
  fly2CenterNSpeak(words: string, speakerName: string, speakerPort: string): void {
    doors.assistantSays?.(words, speakerName, speakerPort);
  }

  private enter(container: Sprite): void {
    if (this.parent) {
      UITools.changeLayer(this, container);
      return;
    }
    const { width, height } = BRYRender.myStage;
    const { x, y } = container.fromStage(width / 2, height / 2);
    container.addChild(this).pos(x, y);
  }

  /** Comes from the right and from below unless there is no room at the edge of the screen. */
  private turn(target: Sprite): void {
    const { width, height } = BRYRender.myTips;
    const { x, y } = target.toNode(BRYRender.myTips, target.width / 2, target.height / 2);
    this.scaleX = x + 2 * this.finger.width > width ? -1 : 1;
    this.scaleY = y + 2 * this.finger.height > height ? -1 : 1;
  }

  /** Ends all that moves. */
  private rest(): void {
    timer.clear(this, this.approach);
    for (const part of [this, this.ring, this.finger]) tweener.clearAll(part);
    this.ring.alpha = 0;
  }

  /** The target may be on its way too, as a building is when the town scrolls to it. */
  private fly(target: Sprite, offset: Point): void {
    const from = { x: this.x, y: this.y };
    const step = (done: number) => this.approach(target, offset, from, done);
    const end = () => this.land(target, offset);
    tweener.to(this, {}, flightTime, { ease, step, end });
  }

  private land(target: Sprite, offset: Point): void {
    timer.frameLoop(1, this, this.approach, [target, offset]);
    this.lift();
  }

  /** Goes a part of the way from a point to the target, or all of it. */
  private approach(target: Sprite, offset: Point, from: Point = this, done = 1): void {
    if (!target.stage || !this.parent) return;
    const x = Math.floor(target.width / 2) + offset.x;
    const y = Math.floor(target.height / 2) + offset.y;
    const place = target.toNode(this.parent, x, y);
    this.pos(from.x + (place.x - from.x) * done, from.y + (place.y - from.y) * done);
  }

  /** The finger leaves the point, and light spreads from there. */
  private lift(): void {
    const { ring, finger } = this;
    ring.alpha = 1;
    ring.scale(0.3);
    tweener.to(ring, { scaleX: 1.25, scaleY: 1.25 }, 300, { ease });
    tweener.to(ring, { alpha: 0 }, 200, { ease, delay: 300 });
    const away = { x: finger.width, y: finger.height, scaleX: 1.1, scaleY: 1.1 };
    tweener.to(finger, away, strokeTime, { ease, end: () => this.touch() });
  }

  private touch(): void {
    const back = { x: 0, y: 0, scaleX: 1, scaleY: 1 };
    tweener.to(this.finger, back, strokeTime, { ease, end: () => this.lift() });
  }
}

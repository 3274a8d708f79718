import { create, type Point, type PointerInfo, Sprite, timer, tweener } from '#engine';
import { Image } from '#src/customUI/Image';
import { ScaleButton } from '#src/customUI/ScaleButton';
import { BRYRender } from '#src/game/bry/render/BRYRender';
import { SysRef } from '../../SysRef';
import { canBePressed } from './canBePressed';
import type { GuideProg } from './GuideProg';

const darkness = '#18171b';

/** How much wider and higher than the target the hole is. */
const holeMargin = 72;

/** The skip button's place at the upper right edge of the screen. */
const skipEdge = 20;

/** The dark comes softly: one step often follows another. */
const fadeTime = 300;

/**
 * Darkens the screen around the one control that a forced step lets the player press, and takes
 * all other presses. The step that has raised it owns it.
 */
export class GuideShield extends Sprite {
  private static me: GuideShield | null = null;

  private readonly shade = new Sprite();
  private readonly hole = create(Image, 'ui/baseUI/img_zhezhao.png');

  /** Lie above, below, left and right of the target. */
  private readonly catchers = [new Sprite(), new Sprite(), new Sprite(), new Sprite()] as const;

  private readonly btnSkip = create(ScaleButton, 'ui/baseUI/sbtn_tiaoguo.png');
  private owner: GuideProg | null = null;
  private target: Sprite | null = null;

  /** Where the target was in the last frame. */
  private middle: Point = { x: 0, y: 0 };

  static getMe(): GuideShield {
    GuideShield.me ??= create(GuideShield);
    return GuideShield.me;
  }

  override setUp(): void {
    super.setUp();
    this.shade.alpha = 0.8;
    this.hole.sizeGrid = '89,89,89,89';
    this.btnSkip.top = skipEdge;
    this.btnSkip.right = skipEdge;
    this.btnSkip.on('click', this, this.quitClick);
    for (const part of [this.shade, this.hole]) part.input = 'off';
    for (const catcher of this.catchers) catcher.input = 'on';
    for (const part of [this.shade, this.hole, ...this.catchers, this.btnSkip]) this.addChild(part);
  }

  /** With a `showSkipT` above 0 the player may leave the guide after that time. */
  raise(owner: GuideProg, target: Sprite, showSkipT: number): void {
    this.owner = owner;
    this.hold(target);
    this.btnSkip.visible = false;
    if (showSkipT > 0) timer.once(showSkipT, this, this.showSkip);
    else timer.clear(this, this.showSkip);
    if (!this.stage) this.alpha = 0;
    tweener.to(this, { alpha: 1 }, fadeTime);
    BRYRender.myTips.addChild(this);
    this.shield4Target(target);
    timer.frameLoop(1, this, this.shield4Target, [target]);
  }

  /** Takes the shield down for the step that owns it. */
  checkRemoveShield(owner: GuideProg): void {
    if (owner !== this.owner) return;
    this.owner = null;
    this.hold(null);
    timer.clearAll(this);
    this.removeSelf();
    this.visible = true;
  }

  /** A list would else scroll on under the finger, and have another row in the hole. */
  private hold(target: Sprite | null): void {
    for (const type of ['down', 'wheel'] as const) {
      this.target?.off(type, this, this.keepFromList);
      target?.on(type, this, this.keepFromList);
    }
    this.target = target;
  }

  private keepFromList(press: PointerInfo): void {
    press.stop();
  }

  /** Leaves the guide, which takes the shield down with it. */
  private quitClick(): void {
    SysRef.guideManager?.terminateCurGuide();
  }

  private showSkip(): void {
    this.btnSkip.visible = true;
  }

  /** Fits the shield to where the target is now. */
  private shield4Target(target: Sprite): void {
    if (!target.stage) return;
    const { width, height } = BRYRender.myTips;
    this.size(width, height);
    const from = target.toNode(this, 0, 0);
    const to = target.toNode(this, target.width, target.height);
    this.placeCatchers(from.x, from.y, to.x, to.y);
    this.checkTarget(target);
    this.openHole(from.x, from.y, to.x, to.y);
    this.placeSkip(from.y, to.x, to.y);
  }

  /**
   * While nobody can press the target, as under a window that has just opened, the player is free to
   * change that. A building on its way to the middle only passes below other buttons, which take no presses
   * meanwhile.
   */
  private checkTarget(target: Sprite): void {
    const last = this.middle;
    this.middle = target.toStage(target.width / 2, target.height / 2);
    const way = Math.hypot(this.middle.x - last.x, this.middle.y - last.y);
    const isFree = canBePressed(target);
    this.visible = way > 1 || isFree;
    if (!isFree) this.placeCatchers(0, 0, 0, 0);
  }

  /** Many windows are closed where the skip button is: it makes room for a target there. */
  private placeSkip(top: number, right: number, bottom: number): void {
    const { btnSkip, width } = this;
    const isInCorner = top < skipEdge + btnSkip.height && right > width - skipEdge - btnSkip.width;
    btnSkip.top = isInCorner ? bottom + holeMargin : skipEdge;
  }

  private placeCatchers(left: number, top: number, right: number, bottom: number): void {
    const { width, height } = this;
    const [above, below, before, behind] = this.catchers;
    above.size(width, Math.max(0, top));
    below.pos(0, bottom).size(width, Math.max(0, height - bottom));
    before.pos(0, top).size(Math.max(0, left), bottom - top);
    behind.pos(right, top).size(Math.max(0, width - right), bottom - top);
  }

  private openHole(left: number, top: number, right: number, bottom: number): void {
    const { hole, width, height } = this;
    hole.width = Math.max(hole.pictureWidth, Math.ceil(right - left) + holeMargin);
    hole.height = Math.max(hole.pictureHeight, Math.ceil(bottom - top) + holeMargin);
    hole.x = Math.floor((left + right - hole.width) / 2);
    hole.y = Math.floor((top + bottom - hole.height) / 2);
    const end = { x: hole.x + hole.width, y: hole.y + hole.height };
    this.shade.drawing
      .clear()
      .rect(0, 0, width, hole.y, darkness)
      .rect(0, end.y, width, height - end.y, darkness)
      .rect(0, hole.y, hole.x, hole.height, darkness)
      .rect(end.x, hole.y, width - end.x, hole.height, darkness);
  }
}

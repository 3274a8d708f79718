import { Box, create, Label, type Point, type Sprite, tweener } from '#engine';
import { Image } from '#src/customUI/Image';
import { KQTween } from '#src/game/bry/render/sysTools/utils/KQTween';
import { textColor } from '#src/gamePlay/ui/kit/theme';

/** How the bubble lies on one side of its target; the numbers are shares of the sizes. */
interface Side {
  /** Where it touches the target. */
  target: Point;
  /** Its own point there, which also has the mouth. */
  bubble: Point;
  /** The way from the target to the bubble. */
  away: Point;
  mouthTurn: number;
}

/** By the numbers of the tables. */
const sides: readonly Side[] = [
  { target: { x: 0.5, y: 1 }, bubble: { x: 0.5, y: 0 }, away: { x: 0, y: 1 }, mouthTurn: -180 },
  { target: { x: 0, y: 0.5 }, bubble: { x: 1, y: 0.5 }, away: { x: -1, y: 0 }, mouthTurn: -90 },
  { target: { x: 0.5, y: 0 }, bubble: { x: 0.5, y: 1 }, away: { x: 0, y: -1 }, mouthTurn: 0 },
  { target: { x: 1, y: 0.5 }, bubble: { x: 0, y: 0.5 }, away: { x: 1, y: 0 }, mouthTurn: 90 },
];

const textWidth = 229;

/** Room around the text, on both sides together. */
const frame = 10;

const bobWay = 10;
const bobTime = 500;

/** A bubble with a text whose mouth points at a control. */
export class TipBubble extends Box {
  private readonly ground = create(Image, 'ui/baseUI/jiugongdi1.png');
  private readonly mouth = create(Image, 'ui/baseUI/jiugongtou1.png');
  private readonly words = new Label();

  override setUp(): void {
    super.setUp();
    this.input = 'off';
    this.ground.sizeGrid = '5,5,5,5,0';
    this.words.wordWrap = true;
    this.words.color = textColor.goodLight;
    this.words.pos(frame / 2, frame / 2);
    for (const part of [this.ground, this.mouth, this.words]) this.addChild(part);
  }

  /** `dir`: 0 below the target, 1 left of it, 2 above it, 3 right of it. */
  tip(
    attachObj: Sprite,
    target: Sprite,
    words: string,
    dir: number,
    upDown = true,
    offX = 0,
    offY = 0,
  ): void {
    const side = sides[dir];
    if (!target.stage || !side) return;
    this.closeTip();
    this.write(words);
    this.placeMouth(side);
    const room = this.mouth.pictureHeight;
    const x = Math.floor(target.width * side.target.x) + side.away.x * room;
    const y = Math.floor(target.height * side.target.y) + side.away.y * room;
    const place = target.toNode(attachObj, x, y);
    attachObj.addChild(this).pos(place.x + offX, place.y + offY);
    if (!upDown) return;
    const end = { x: this.x + side.away.x * bobWay, y: this.y + side.away.y * bobWay };
    KQTween.to(this, end, bobTime);
  }

  closeTip(): void {
    tweener.clearAll(this);
    this.removeSelf();
  }

  private write(text: string): void {
    const { words, ground } = this;
    words.size(textWidth, null);
    words.text = text;
    const width = words.textWidth + frame;
    const height = words.textHeight + frame;
    for (const part of [words, ground, this]) part.size(width, height);
  }

  private placeMouth({ bubble, mouthTurn }: Side): void {
    this.anchorX = bubble.x;
    this.anchorY = bubble.y;
    this.mouth.rotation = mouthTurn;
    this.mouth.pos(Math.floor(this.width * bubble.x), Math.floor(this.height * bubble.y));
  }
}

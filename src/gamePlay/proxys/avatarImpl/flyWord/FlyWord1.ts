import { clock, type Point, timer, tweener } from '#engine';
import { MyMath } from '#src/game/bry/render/sysTools/utils/MyMath';
import { FlyWord } from './FlyWord';

/** How far from its place a word starts at most. */
const startWidth = 10;

/** Scales at the start and at the end of each stage. */
const rates = { start: 3, shrunk: 0.75, grown: 1.2 };

const shrinkTime = 150;
const growTime = 200;
const flightTime = 600;

/** Pops up over the target and flies off in an arc, away from the attacker. */
export class FlyWord1 extends FlyWord {
  private speed = 0;
  private bend = 0;
  private flightStart = 0;
  private readonly startPoint: Point;

  constructor(
    from: Point | null,
    to: Point,
    text: string,
    font: string,
    private readonly customScale = 1,
  ) {
    super(text, font);
    const offset = scatter(from && from.x < to.x);
    this.startPoint = { x: to.x + offset, y: to.y - Math.floor(Math.random() * startWidth) };
    this.pos(this.startPoint.x, this.startPoint.y).scale(rates.start * customScale);
    const fly = () => this.fly(offset < 0 ? -1 : 1);
    this.grow(rates.shrunk, shrinkTime, fly);
  }

  private fly(side: number): void {
    this.speed = side * MyMath.getRandomInt(60, 70);
    this.bend = MyMath.getRandomInt(8, 10);
    this.flightStart = clock.now;
    this.grow(rates.grown, growTime);
    timer.frameLoop(1, this, this.moveOn);
    tweener.to(this, { alpha: 0.5 }, flightTime, { end: () => this.dispose() });
  }

  /** Rises for a third of the flight and falls from then on. */
  private moveOn(): void {
    const { speed, bend, startPoint } = this;
    const way = (speed * (clock.now - this.flightStart)) / 1000;
    const top = (speed * flightTime) / 1000 / 3;
    const drop = (way * way) / (2 * bend) - (top / bend) * way;
    this.pos(startPoint.x + way, startPoint.y + drop);
  }

  private grow(rate: number, time: number, end?: () => void): void {
    const scale = rate * this.customScale;
    tweener.to(this, { scaleX: scale, scaleY: scale }, time, { end });
  }
}

/** A random way to the side: right of an attacker on the left, left of one elsewhere. */
function scatter(fromLeft: boolean | null): number {
  const random = Math.floor(Math.random() * startWidth);
  if (fromLeft === null) return startWidth / 2 - random;
  return fromLeft ? random / 2 + 1 : -random / 2 - 1;
}

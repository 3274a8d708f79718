import {
  clock,
  Picture,
  type Point,
  type Rect,
  type Sprite,
  type TweenValues,
  timer,
} from '#engine';
import { Particle } from './Particle';
import { ParticleEmitType } from './ParticleEmitType';

/** The lowest and the highest value; changed in place. */
export type Range = [low: number, high: number];

/** Places that are tried in search of a visible pixel. */
const mostDraws = 1000;

/**
 * Sends out particles from a display while it runs. Times are milliseconds, speeds pixels per
 * millisecond; angles are degrees, 0 points right and 90 down.
 */
export class ParticleGener {
  private static readonly runningGeners = new Set<ParticleGener>();

  /** Makes the picture of a particle, which keeps it; without it nothing is sent out. */
  resGenMethod: ((particle: Particle) => Sprite) | null = null;

  /** Hears of each particle when it is sent out. */
  emitMethod: ((particle: Particle) => void) | null = null;

  /** Hears of each particle when it begins to die. */
  dieMethod: ((particle: Particle) => void) | null = null;

  /** See `ParticleEmitType`. */
  emitType = ParticleEmitType.POINT;
  emitRect: Rect | null = { x: 0, y: 0, width: 50, height: 50 };
  emitNum = 20;
  readonly emitInterv: Range = [500, 1000];
  liveDura: Range = [1000, 5000];
  dieDura: Range = [500, 1000];
  emitSpeed: Range = [0.01, 0.05];
  emitAngle: Range = [0, 360];

  /** Whether dying particles move on. */
  dieMoving = false;

  /** Values that a particle reaches at the end of its life, and at the end of its dying. */
  liveChangeArgs: TweenValues<Sprite> | null = null;
  dieChangeArgs: TweenValues<Sprite> | null = null;

  /** Acceleration and gravity together; particles share it. */
  readonly combineA: Point = { x: 0, y: 0 };

  private _a: readonly [size: number, angle: number] = [0, 0];
  private _g = 0.001;
  private _emitArea: Sprite | null = null;
  private _emitPixels: Uint8ClampedArray | null = null;
  private _running = false;
  private _nextEmitT = 0;

  /** Where the last particle began. */
  private place: Point = { x: 0, y: 0 };

  constructor(
    public attachObj: Sprite,
    public attachX = 0,
    public attachY = 0,
    /** Receives the particles in the place of the display. */
    public emitObj: Sprite | null = null,
  ) {
    this.combine();
  }

  /** Lets every running emitter send out what is due. */
  static updateInstances(now: number): void {
    for (const gener of ParticleGener.runningGeners) {
      if (now >= gener._nextEmitT) gener.emit(now);
    }
  }

  /** Size and direction of the acceleration. */
  get a(): readonly [size: number, angle: number] {
    return this._a;
  }

  set a(value: readonly [size: number, angle: number]) {
    this._a = value;
    this.combine();
  }

  /** Pull downwards. */
  get g(): number {
    return this._g;
  }

  set g(value: number) {
    this._g = value;
    this.combine();
  }

  /** Particles begin on the visible pixels of this display. */
  get emitArea(): Sprite | null {
    return this._emitArea;
  }

  set emitArea(value: Sprite | null) {
    if (value === this._emitArea) return;
    this._emitArea = value;
    this._emitPixels = value instanceof Picture ? value.pixels() : null;
  }

  start(): void {
    if (this._running) return;
    this._running = true;
    timer.clear(this, this.start);
    this.emit(clock.now);
    ParticleGener.runningGeners.add(this);
  }

  /** Particles that are on their way live on. */
  stop(): void {
    this._running = false;
    ParticleGener.runningGeners.delete(this);
  }

  /** Stops, and starts again after some time. */
  suspend(time: number): void {
    this.stop();
    timer.once(time, this, this.start);
  }

  private combine(): void {
    const acceleration = vectorOf(...this._a);
    this.combineA.x = acceleration.x;
    this.combineA.y = acceleration.y + this._g;
  }

  private emit(now: number): void {
    this._nextEmitT = now + randomIn(this.emitInterv);
    if (!this.resGenMethod) return;
    for (let sent = 0; sent < this.emitNum; sent++) {
      if (this.findPlace()) this.sendOut(this.resGenMethod);
    }
  }

  private sendOut(makePicture: (particle: Particle) => Sprite): void {
    const particle = Particle.genInstance();
    particle.gener = this;
    particle.pos(this.place.x, this.place.y);
    const angle = randomIn(this.emitAngle);
    particle.v = vectorOf(randomIn(this.emitSpeed), angle);
    particle.a = this.combineA;
    particle.liveDura = randomIntIn(this.liveDura);
    particle.dieDura = randomIntIn(this.dieDura);
    this.container.addChild(particle);
    particle.res ??= makePicture(particle);
    particle.emit();
  }

  private get container(): Sprite {
    return this.emitObj ?? this.attachObj;
  }

  /** Chooses where the next particle begins; false when there is no place for it. */
  private findPlace(): boolean {
    const { emitRect, _emitArea: area } = this;
    if (this.emitType === ParticleEmitType.POINT) {
      this.take(this.attachObj, { x: this.attachX, y: this.attachY });
    } else if (this.emitType === ParticleEmitType.CUSTOM && emitRect) {
      const { x, y } = randomPixel(emitRect.width, emitRect.height);
      this.take(this.attachObj, { x: emitRect.x + x, y: emitRect.y + y });
    } else if (this.emitType === ParticleEmitType.CUSTOM_VISIBLE && area?.width && area.height) {
      const pixel = this.visiblePixel(area);
      if (!pixel) return false;
      this.take(area, pixel);
    }
    return true;
  }

  /** Takes a point of a display as the next place. */
  private take(display: Sprite, { x, y }: Point): void {
    const { container } = this;
    this.place = display === container ? { x, y } : display.toNode(container, x, y);
  }

  private visiblePixel({ width, height }: Sprite): Point | null {
    for (let draw = 0; draw < mostDraws; draw++) {
      const pixel = randomPixel(width, height);
      if (!this._emitPixels || this._emitPixels[4 * (pixel.x + pixel.y * width)]) return pixel;
    }
    return null;
  }
}

function vectorOf(size: number, angle: number): Point {
  const radians = (angle * Math.PI) / 180;
  return { x: size * Math.cos(radians), y: size * Math.sin(radians) };
}

function randomIn([low, high]: Range): number {
  return low + Math.random() * (high - low);
}

function randomIntIn([low, high]: Range): number {
  return Math.floor(Math.random() * (high - low + 1) + low);
}

/** A whole pixel from edge to edge. */
function randomPixel(width: number, height: number): Point {
  const x = Math.floor(Math.random() * (width + 1));
  return { x, y: Math.floor(Math.random() * (height + 1)) };
}

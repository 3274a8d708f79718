import { clock, create, type Point, Sprite, type TweenValues, tweener } from '#engine';
import type { ParticleGener } from './ParticleGener';

/** One particle. It keeps its picture, also when it is used again. */
export class Particle extends Sprite {
  private static readonly runningParticles = new Set<Particle>();

  /** The oldest idle one is used first. */
  private static readonly idleParticles: Particle[] = [];

  v: Point = { x: 0, y: 0 };
  a: Point = { x: 0, y: 0 };
  liveDura = 0;
  dieDura = 0;

  private _gener: ParticleGener | null = null;
  private _res: Sprite | null = null;
  private _dying = false;
  private _emitTime = 0;
  private _lastUpdateTime = 0;

  /** What is written back when the particle becomes idle. */
  private _resetArgs: TweenValues<Sprite> = {};

  static genInstance(): Particle {
    return Particle.idleParticles.shift() ?? create(Particle);
  }

  /** Moves every particle on. */
  static updateInstances(now: number): void {
    for (const particle of Particle.runningParticles) particle.update(now);
  }

  constructor() {
    super();
    this.input = 'off';
  }

  get gener(): ParticleGener | null {
    return this._gener;
  }

  /** The values that the emitter will change are those to start with the next time. */
  set gener(value: ParticleGener) {
    if (value === this._gener) return;
    this._gener = value;
    const changed = { ...value.liveChangeArgs, ...value.dieChangeArgs };
    const names = Object.keys(changed) as (keyof Sprite)[];
    this._resetArgs = Object.fromEntries(names.map((name) => [name, Number(this[name])]));
  }

  get res(): Sprite | null {
    return this._res;
  }

  set res(value: Sprite | null) {
    if (value === this._res) return;
    this._res?.removeSelf();
    this._res = value;
    if (value) this.addChild(value);
  }

  emit(): void {
    this._emitTime = clock.now;
    this._lastUpdateTime = clock.now;
    Particle.runningParticles.add(this);
    const { emitMethod, liveChangeArgs } = this._gener!;
    emitMethod?.(this);
    this.change(liveChangeArgs, this.liveDura);
  }

  private update(now: number): void {
    if (this.destroyed) {
      Particle.runningParticles.delete(this);
      return;
    }
    const age = now - this._emitTime;
    const passed = now - this._lastUpdateTime;
    this._lastUpdateTime = now;
    if (!this._dying || this._gener!.dieMoving) this.move(passed);
    if (age >= this.liveDura && !this._dying) this.die();
    if (age >= this.liveDura + this.dieDura) this.rest();
  }

  private move(passed: number): void {
    const { v } = this;
    // The emitter's acceleration counts beside the particle's own, which is the same.
    const a = { x: this.a.x + this._gener!.combineA.x, y: this.a.y + this._gener!.combineA.y };
    this.x += (v.x + a.x * 0.5 * passed) * passed;
    this.y += (v.y + a.y * 0.5 * passed) * passed;
    v.x += a.x * passed;
    v.y += a.y * passed;
  }

  private die(): void {
    this._dying = true;
    const { dieMethod, dieChangeArgs } = this._gener!;
    dieMethod?.(this);
    this.change(dieChangeArgs, this.dieDura);
  }

  private rest(): void {
    this._dying = false;
    Particle.runningParticles.delete(this);
    Particle.idleParticles.push(this);
    tweener.clearAll(this);
    Object.assign(this, this._resetArgs);
    this.removeSelf();
  }

  private change(values: TweenValues<Sprite> | null, time: number): void {
    if (values) tweener.to<Sprite>(this, values, time);
  }
}

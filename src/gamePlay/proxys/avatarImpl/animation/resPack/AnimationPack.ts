import { type Atlas, loader, timer } from '#engine';
import { ResLoader } from '#src/game/resource/loader/ResLoader';
import { MotionPack } from './MotionPack';

/** How long a pack outlives its last user. */
const releaseDelay = 180_000;

const maxFailures = 3;

/** The frames of one animation, for all who show it; each atlas is loaded when it is first drawn. */
export class AnimationPack {
  private static readonly packs = new Map<string, AnimationPack>();
  /** When the last user left a pack. */
  private static readonly left = new Map<AnimationPack, number>();
  private static readonly failures = new Map<string, number>();
  /** One load at a time: all who draw a direction ask for it in every frame until it is there. */
  private static readonly loading = new Set<string>();
  private static isSwept = false;

  count = 0;

  private readonly motions = new Map<string, MotionPack>();

  constructor(readonly mainId: string) {}

  /** Takes one more user, who gives the pack up that it had. */
  static getPack(mainId: string, oldPack: AnimationPack | null = null): AnimationPack {
    AnimationPack.delPack(oldPack);
    const pack = AnimationPack.packs.get(mainId) ?? new AnimationPack(mainId);
    AnimationPack.packs.set(mainId, pack);
    AnimationPack.left.delete(pack);
    pack.count++;
    if (!AnimationPack.isSwept) timer.loop(1000, AnimationPack, AnimationPack.sweep);
    AnimationPack.isSwept = true;
    return pack;
  }

  static delPack(pack: AnimationPack | null): void {
    if (!pack) return;
    pack.count--;
    if (pack.count <= 0) AnimationPack.left.set(pack, timer.now);
  }

  private static sweep(): void {
    for (const [pack, since] of AnimationPack.left) {
      if (timer.now - since < releaseDelay) continue;
      pack.clear();
      AnimationPack.left.delete(pack);
      AnimationPack.packs.delete(pack.mainId);
    }
  }

  /** The frames of a direction may still be on their way. */
  getMotion(name: string, resType: string, dir: number): MotionPack {
    const motion = this.motions.get(name) ?? new MotionPack();
    this.motions.set(name, motion);
    if (motion.frms[dir]) return motion;
    const url = ResLoader.getFullResUrl(resType, this.mainId, `${name}/A${dir}.json`);
    if (url === null) return motion;
    const atlas = loader.get<Atlas>(url);
    if (atlas) this.fill(motion, dir, url, atlas);
    else if (this.mayLoad(url)) this.load(motion, dir, url);
    return motion;
  }

  /** Gives the atlases back. */
  clear(): void {
    for (const { urls } of this.motions.values()) {
      for (const url of urls) if (url) loader.release(url);
    }
  }

  private mayLoad(url: string): boolean {
    if (this.mainId === '' || this.mainId === '0' || AnimationPack.loading.has(url)) return false;
    return (AnimationPack.failures.get(url) ?? 0) < maxFailures;
  }

  private load(motion: MotionPack, dir: number, url: string): void {
    AnimationPack.loading.add(url);
    loader.load<Atlas>(url, { type: 'atlas' }, (found) => {
      AnimationPack.loading.delete(url);
      this.fill(motion, dir, url, found);
    });
  }

  private fill(motion: MotionPack, dir: number, url: string, atlas: Atlas | null): void {
    if (motion.frms[dir]) return;
    if (atlas?.textures.length) {
      motion.urls[dir] = url;
      motion.frms[dir] = atlas.textures;
    } else {
      AnimationPack.failures.set(url, (AnimationPack.failures.get(url) ?? 0) + 1);
    }
  }
}

import { type Atlas, bitmapFonts, chip, loader, type SkeletonTemplate } from '#engine';
import { ResLoader } from '#src/game/resource/loader/ResLoader';
import { AnimationPack } from '#src/gamePlay/proxys/avatarImpl/animation/resPack/AnimationPack';
import { SkTplRef } from '#src/gamePlay/proxys/avatarImpl/animation/resPack/SkTplRef';
import type { ModelID } from '#src/gamePlay/proxys/avatarImpl/role/RoleData';
import { SysRef } from '../../../SysRef';
import { effectsIn } from '../action/skillEffects';
import type { SkillInfo } from '../tpl/SkillTpl';
import type { StatusInfo } from '../tpl/StatusTpl';

/** Loads what a fight will show, each file once, and holds it until it is disposed. */
export class CombatPreload {
  /** Files that are wanted, and those that have come or cannot be had. */
  wanted = 0;
  loaded = 0;

  private readonly skeletons = new Map<string, number>();
  private readonly packs = new Map<string, AnimationPack>();
  private readonly icons = new Set<string>();
  private disposed = false;

  /** `changed` runs with every file, never before this returns. */
  constructor(private readonly changed: () => void = () => {}) {}

  /** The figure of a model, which may end in "-" and the number of a dye. */
  loadModel(model: ModelID): void {
    const [id] = String(model).split('-');
    if (id && id !== '0') this.loadSkeleton('avatar', id, 1);
  }

  /**
   * All that a skill shows. Enemies may have another cast, and each target is hit; without a number of
   * targets there may be any.
   */
  loadSkillEff(row: SkillInfo, ownSide: boolean, targets?: number): void {
    for (const cell of [row.castTalk, row.castSound, row.explodeSound, row.beatSound]) {
      const [name] = cell.split('|');
      if (name && name !== '0') SysRef.soundCtrl?.prepareEffectSound(name);
    }
    const { castEff, foeCastEff, flyEff, explodeEff, beatEff, infectionBeatEff } = row;
    this.loadEffects(ownSide || foeCastEff === '0' ? castEff : foeCastEff, row.skCast);
    if (row.isRange) this.loadEffects(flyEff, row.skFly, targets);
    this.loadEffects(explodeEff, row.skExplode, row.explodeOnTarget ? targets : 1);
    if (row.infectionHit && infectionBeatEff !== '0') {
      const stages = infectionBeatEff.split('|').slice(0, targets).join('|');
      this.loadEffects(stages, row.skBeaten);
    } else {
      this.loadEffects(beatEff, row.skBeaten, targets);
    }
  }

  loadBuffEff({ effID, isFrameEff }: StatusInfo): void {
    for (const id of effID.split('|')) {
      if (id === '' || id === '0') continue;
      if (isFrameEff) this.loadFrames(id);
      else this.loadSkeleton('effect', id, 1);
    }
  }

  dispose(): void {
    this.disposed = true;
    for (const url of this.skeletons.keys()) SkTplRef.releaseTpl(this, url);
    for (const pack of this.packs.values()) AnimationPack.delPack(pack);
  }

  private loadEffects(cell: string, isSkeleton: number, players = 1): void {
    for (const { id } of effectsIn(cell)) {
      if (isSkeleton) this.loadSkeleton('effect', id, players);
      else this.loadFrames(String(id));
    }
  }

  /** The moving parts for that many at once are made ahead, while there is time. */
  protected loadSkeleton(type: 'avatar' | 'effect', id: ModelID, players: number): void {
    const url = ResLoader.getFullResUrl(type, id, `${id}.sk`);
    const before = this.skeletons.get(url) ?? 0;
    const all = type === 'avatar' ? before + players : Math.max(before, players);
    this.skeletons.set(url, all);
    if (before > 0) return;
    this.wanted++;
    SkTplRef.refTpl(this, url, this.skeletonLoaded);
  }

  private skeletonLoaded(template: SkeletonTemplate | null, url: string): void {
    if (this.disposed) return;
    template?.prepare(this.skeletons.get(url)!);
    this.arrived();
  }

  protected loadFrames(id: string): void {
    if (this.packs.has(id)) return;
    const pack = AnimationPack.getPack(id);
    this.packs.set(id, pack);
    if (pack.getMotion('start', 'effect', 0).frms[0]) return;
    this.wanted++;
    const url = ResLoader.getFullResUrl('effect', id, 'start/A0.json');
    loader.load<Atlas>(url, { type: 'atlas' }, (atlas) => {
      if (this.disposed) return;
      if (atlas) chip.bring(atlas.source);
      this.arrived();
    });
  }

  /** The letters of flying numbers, which would be plain text until they have come. */
  protected loadFont(name: string): void {
    if (bitmapFonts.get(name)) return;
    this.wanted++;
    bitmapFonts.load(name, () => this.arrived());
  }

  /** A picture of the icons; "0" is none. */
  protected loadIcon(name: string): void {
    if (name === '' || name === '0' || this.icons.has(name)) return;
    this.icons.add(name);
    this.wanted++;
    loader.load(ResLoader.getFullResUrl('icon', name), { type: 'image' }, () => this.arrived());
  }

  private arrived(): void {
    if (this.disposed) return;
    this.loaded++;
    this.changed();
  }
}

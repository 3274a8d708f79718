import type { Gem } from './shared/Gem';
import { sortGem } from './sortGem';

/** The gem that is to become better, and the two that it takes for that. */
export class GemUpgrade {
  /** What the player can choose from at the moment. */
  shown: Gem[] = [];

  readonly materials: (Gem | null)[] = [null, null];

  private all: Gem[] = [];
  private chosen: Gem | null = null;

  get gem(): Gem | null {
    return this.chosen;
  }

  /** All three, or null while one is missing. */
  get complete(): readonly [Gem, Gem, Gem] | null {
    const [first, second] = this.materials;
    return this.chosen && first && second ? [this.chosen, first, second] : null;
  }

  /** Begins anew with all single gems; those of the highest level stay out. */
  begin(gems: Gem[]): void {
    this.all = sortGem(gems, false, false).filter(({ tpl }) => tpl.upId > 0);
    this.clear();
  }

  /** The bag has changed: what was chosen stays as far as it is still there. */
  renew(gems: Gem[]): void {
    const chosen = [this.chosen, ...this.materials].filter((gem) => gem !== null);
    this.begin(gems);
    const same = (gem: Gem) => alike(gem, this.all)[alike(gem, chosen).indexOf(gem)] ?? [];
    const [gem, ...materials] = chosen.flatMap(same);
    if (!gem || gem.tpl !== chosen[0]!.tpl) return;
    this.choose(gem);
    this.replace(materials);
  }

  /** Chooses nothing. */
  clear(): void {
    for (const gem of this.all) gem.select = false;
    this.chosen = null;
    this.materials.fill(null);
    this.shown = this.all;
  }

  /** From now on only what goes with the gem is shown. Another gem sends the materials away. */
  choose(gem: Gem): void {
    if (gem !== this.chosen) this.clear();
    this.chosen = gem;
    gem.select = true;
    this.shown = this.all.filter((one) => serves(one, gem));
    this.sort();
  }

  /** What may still be chosen as the gem: everything but the materials. */
  get candidates(): Gem[] {
    return this.all.filter((gem) => !this.materials.includes(gem));
  }

  /** Takes a material in or out; false when both places are taken. */
  toggle(gem: Gem): boolean {
    const held = this.materials.indexOf(gem);
    const place = held >= 0 ? held : this.materials.indexOf(null);
    if (place < 0) return false;
    this.materials[place] = held >= 0 ? null : gem;
    gem.select = held < 0;
    this.sort();
    return true;
  }

  /** Makes these the materials; those that were among them keep their places. None change nothing. */
  replace(gems: readonly Gem[]): void {
    if (gems.length === 0) {
      for (const gem of this.materials) if (gem) gem.select = true;
      return;
    }
    const gone = this.materials.filter((gem) => gem && !gems.includes(gem));
    for (const gem of gone) this.toggle(gem!);
    for (const gem of gems) if (!this.materials.includes(gem)) this.toggle(gem);
  }

  /** Takes the first gem for which there are materials, and these; false when there is none. */
  fill(): boolean {
    for (const gem of this.shown) {
      const materials = this.shown.filter((one) => one !== gem && serves(one, gem));
      if (materials.length < this.materials.length) continue;
      this.clear();
      this.choose(gem);
      this.replace(materials.slice(0, this.materials.length));
      return true;
    }
    return false;
  }

  /** The chosen gem stands first. */
  private sort(): void {
    const rank = (gem: Gem) => Number(gem !== this.chosen);
    this.shown = [...this.shown].sort(
      (a, b) => rank(a) - rank(b) || a.tpl.lev - b.tpl.lev || a.tpl.id - b.tpl.id,
    );
  }
}

/** The gems of the same kind and level. */
function alike({ tpl }: Gem, gems: readonly Gem[]): Gem[] {
  return gems.filter((one) => one.tpl.id === tpl.id);
}

/** Whether a gem may be used up to make the other one better. */
function serves({ tpl }: Gem, gem: Gem): boolean {
  return gem.tpl.upItemCost.includes(String(tpl.id));
}

import type { List } from '#engine';
import { TplTable } from '#src/game/resource/pattern/resource/templates/TplTable';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import type { zhandouUI } from '#src/gamePlay/ui/combat/zhandouUI';
import type { RelicCellInfo, RelicGrid } from '../../relic/RelicGrid';
import type { CombatUnit } from '../record/CombatRecord';

/** The relic of one side, with the strength that it gathers for its skill. */
class RelicPlace {
  private gathered = 0;

  constructor(
    readonly left: boolean,
    readonly box: RelicGrid,
    private readonly cells: List,
  ) {}

  get info(): RelicCellInfo | null {
    return this.box.dataSource;
  }

  get energy(): number {
    return this.gathered;
  }

  /** As many cells as it has strength; none without a relic. */
  set energy(value: number) {
    this.gathered = value;
    this.cells.array = this.info ? Array(value).fill(null) : [];
  }

  show(info: RelicCellInfo | null): void {
    const effects = this.box.children.filter((node) => node !== this.box.controls.eff);
    for (const effect of effects) effect.destroy();
    this.box.dataSource = info;
    this.box.visible = info !== null;
    const { cd = 0, startCD = 0 } = info?.skillTpl ?? {};
    this.energy = Math.max(cd - startCD, 0);
  }
}

/** The relics of both sides. */
export class CombatRelics {
  private places: RelicPlace[] = [];

  init({ boxMyRelic, listMyEnergy, boxFoeRelic, listFoeEnergy }: zhandouUI): void {
    this.places = [
      new RelicPlace(true, boxMyRelic, listMyEnergy),
      new RelicPlace(false, boxFoeRelic, listFoeEnergy),
    ];
    this.clear();
  }

  /** The strength of the own relic, and that of the enemies'. */
  get myEnergy(): number {
    return this.places[0]?.energy ?? 0;
  }

  get foeEnergy(): number {
    return this.places[1]?.energy ?? 0;
  }

  place(ins: CombatUnit): void {
    const tpl = TplTable.getTbl(TplType.RELIC).getTplInfo(ins.cardid);
    const skillTpl = tpl ? TplTable.getTbl(TplType.SKILL).getTplInfo(tpl.skill)?.[1] : undefined;
    const place = this.places.find(({ left }) => left === ins.isplayerteam);
    place?.show({ tpl, skillTpl, ins, inScene: true });
  }

  clear(): void {
    for (const place of this.places) place.show(null);
  }

  /** A round begins. */
  gather(): void {
    for (const place of this.places) place.energy++;
  }

  /** Whoever has acted begins anew, if it is a relic. */
  spend(tmpid: number): void {
    const place = this.placeOf(tmpid);
    if (place) place.energy = 0;
  }

  dataOf(tmpid: number): RelicCellInfo | null {
    return this.placeOf(tmpid)?.info ?? null;
  }

  /** Where a relic stands; its figure is the `eff` of the box. */
  boxOf(tmpid: number): RelicGrid | null {
    return this.placeOf(tmpid)?.box ?? null;
  }

  private placeOf(tmpid: number): RelicPlace | undefined {
    return this.places.find(({ info }) => info?.ins?.tmpid === tmpid);
  }
}

import type { List } from '#engine';
import { SendMsgTools } from '#src/game/bry/render/sysTools/utils/SendMsgTools';
import type { FRiftFellowStateCell } from './FRiftFellowStateCell';
import { cells, stands, type Trooper } from './Trooper';

/** The choice of one of the party in a list; the dead cannot be chosen. */
export class TroopChoice {
  /** The last one of the living who was chosen. */
  private last = -1;

  constructor(
    private readonly list: List<FRiftFellowStateCell>,
    private readonly refusal = '',
    private readonly chosen = (_trooper: Trooper) => {},
  ) {
    list.on('change', this, this.choose);
  }

  get trooper(): Trooper | null {
    return this.list.array?.[this.list.selectedIndex] ?? null;
  }

  /** Shows the party; empty cells follow. Whoever has fallen meanwhile is no longer chosen. */
  show(troops: readonly Trooper[]): void {
    this.list.array = Array.from({ length: cells }, (_, index) => troops[index] ?? null);
    if (!stands(troops[this.last])) this.last = -1;
    this.list.selectedIndex = this.last;
  }

  select(index: number): void {
    this.last = -1;
    this.list.selectedIndex = -1;
    this.list.selectedIndex = index;
  }

  private choose(): void {
    const { list, trooper } = this;
    if (list.selectedIndex < 0) return;
    if (stands(trooper)) {
      this.last = list.selectedIndex;
      this.chosen(trooper!);
      return;
    }
    list.selectedIndex = this.last;
    if (this.refusal) SendMsgTools.message(this.refusal);
  }
}

import { Cell } from '#src/game/bry/render/sysTools/comp/Cell';
import type { RaceBox } from './RaceBox';
import type { Unit } from './sides';

const slots = ['box0', 'box1', 'box2', 'box3', 'box4', 'box5'] as const;

/** A line-up by its places. */
export class ChapionRaceBox extends Cell<
  readonly (Unit | null)[],
  Record<(typeof slots)[number], RaceBox>
> {
  protected override showRecord(team: readonly (Unit | null)[]): void {
    for (const [place, slot] of slots.entries()) this.controls[slot].dataSource = team[place];
  }
}

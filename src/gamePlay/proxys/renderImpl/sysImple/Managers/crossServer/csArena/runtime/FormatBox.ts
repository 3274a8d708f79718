/*
 * Shows one team with its number, its power and a row of places, each of them drawn by a
 * `FmtGrid`.
 */
import type { Label, List } from '#engine';
import { Cell } from '#src/game/bry/render/sysTools/comp/Cell';
import { StrTools } from '#src/game/bry/render/sysTools/utils/StrTools';
import { CardFormatType } from '../../../card/format/CardFormatType';
import type { RingTeam } from '../ringTeams';
import type { FmtGrid } from './FmtGrid';

/** One of the three teams of somebody in the ring. */
export class FormatBox extends Cell<RingTeam, { name: Label; cp: Label; cards: List<FmtGrid> }> {
  protected override showRecord({ index, cp, hide, fmts }: RingTeam): void {
    const { controls } = this;
    controls.name.text = `队伍${index}`;
    controls.cp.text = StrTools.getShortStr(cp);
    // The row has the same length for each team: places beyond the last hero get no card, and a
    // hidden team marks all of them as hidden.
    controls.cards.array = Array.from({ length: CardFormatType.MAX_NUM }, (_, place) => ({
      hide,
      card: fmts[place],
    }));
  }
}

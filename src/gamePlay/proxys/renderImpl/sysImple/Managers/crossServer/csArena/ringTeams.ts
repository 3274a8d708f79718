/*
 * Brings the teams of the player himself, of robots and of other players into one shape, so that
 * windows need not know whose they show. Own teams come from the attack line-ups and are never
 * hidden; those of others may be, and then carry neither power nor cards.
 */
import { SysRef } from '../../../SysRef';
import type { Card } from '../../card/cardBase/Card';
import { CardTool } from '../../card/cardBase/CardTool';
import { CardFormatType } from '../../card/format/CardFormatType';
import { DisTool } from '../../Others/DisTool';
import type { CSArenaBotInfo } from './CSArenaBotTpl';
import { defence } from './ringPeople';

/** One of the three teams of somebody. */
export interface RingTeam {
  /** From 1. */
  index: number;
  /**
   * Stays 0 for a hidden team.
   */
  cp: number;
  /** Opponents do not see who stands there. */
  hide: boolean;
  fmts: readonly Card[];
}

/** Robots hide two of their teams up to this rank, and one from there on. */
const bestRanks = 20;

export function ownTeams(): RingTeam[] {
  const { cardFormatManager } = SysRef;
  return cardFormatManager.getDataByType(CardFormatType.CSARENA_ATK).map(({ type }, team) => ({
    index: team + 1,
    cp: cardFormatManager.getCP(type),
    hide: false,
    fmts: cardFormatManager.getCardsOfType(type),
  }));
}

export function teamsOfRobot(
  { cp1, cp2, cp3, fmt1, fmt2, fmt3 }: CSArenaBotInfo,
  rank: number,
): RingTeam[] {
  // Hiding starts at the first team: rank 20 hides teams 1 and 2, rank 21 only team 1, so the
  // third is open at any rank.
  const hidden = rank <= bestRanks ? 2 : 1;
  const powers = [cp1, cp2, cp3];
  return [fmt1, fmt2, fmt3].map((fmt, team) =>
    team < hidden ? hiddenTeam(team) : openTeam(team, powers[team]!, monstersIn(fmt)),
  );
}

export function teamsOfPlayer(display: netData.stDisplayInfo): RingTeam[] {
  return defence.map((type, team) => {
    // A team without an entry counts as open, with power 0.
    const { ishide = false, scoreVal = 0 } = display.formationOnlyIds[type] ?? {};
    const fmts = DisTool.getFormatInfo(display, type);
    return ishide ? hiddenTeam(team) : openTeam(team, scoreVal, fmts);
  });
}

function hiddenTeam(team: number): RingTeam {
  return { index: team + 1, cp: 0, hide: true, fmts: [] };
}

function openTeam(team: number, cp: number, fmts: readonly Card[]): RingTeam {
  return { index: team + 1, cp, hide: false, fmts };
}

/** Every kind once, in the order of the ids. */
function monstersIn(fmt: string): Card[] {
  // `parseInt` stops at the underscore, so "1000002_0" gives 1000002. An empty text gives NaN,
  // which the filter drops.
  const ids = new Set(fmt.split('|').map((pair) => parseInt(pair, 10)));
  return [...ids]
    .filter(Boolean)
    .sort((a, b) => a - b)
    .map((id) => CardTool.genCard(id));
}

import { readInts } from '#src/game/resource/pattern/resource/templates/cells';
import { FightType } from './FightType';

type Briefing = netData.pbFightBriefing;

/** Whether a battle passes a filter of its tab: "0" for all, a number or a range. */
export function passes(video: Briefing, filter: string): boolean {
  const [from = 0, to] = readInts(filter);
  const isEither = (test: (player: netData.pbFightBriefingPlayer) => boolean) =>
    [video.leftPlayer, video.rightPlayer].some((player) => player !== null && test(player));
  const within = (value: number) => value >= from && value <= (to ?? Number.POSITIVE_INFINITY);
  if (from === 0 && to === undefined) return true;
  switch (video.resulttype) {
    case FightType.ARENA:
      // Whoever has no place stands behind all others.
      return to === undefined
        ? isEither(({ racerank }) => racerank === 0 || racerank > from)
        : isEither(({ racerank }) => within(racerank));
    case FightType.CHAPION:
      return video.championleagueperiod === from;
    case FightType.FIGHT:
      return isEither(({ level }) => within(level));
    default:
      return true;
  }
}

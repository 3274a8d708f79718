import { CardFormatType } from '#src/gamePlay/proxys/renderImpl/sysImple/Managers/card/format/CardFormatType';
import { makeRecord, type Side } from '../battle/makeRecord';
import type { Player } from '../Player';
import { partyOf } from '../players/parties';
import { personOf } from '../players/people';
import type { Draft } from '../protocol/Draft';
import { roundOf, top4, top32 } from './schedule';

/** The line-up for championships. */
export const lineUp = CardFormatType.CHAPION;

const instance = 13001;
const places = 6;

/** Nobody has won yet. */
export const open = 2;

/** By what the hall of videos chooses fights of a championship. */
const stages: { readonly [period: number]: number } = { [top4]: 1, [top32]: 2 };

/** Where a fight stands: its round among all, and in the brackets its group and place. */
export interface BoutPlace {
  round: number;
  group: number;
  index: number;
}

/** A fight of a championship, between line-ups as they are when it is drawn. */
export class Bout {
  /** 0 the first one, 1 the second, or `open`. */
  winner = open;

  private readonly sides: readonly [Side, Side];

  constructor(
    readonly id: number,
    readonly place: BoutPlace,
    readonly players: readonly [Player, Player],
  ) {
    const [first, second] = players;
    this.sides = [partyOf(first, lineUp), partyOf(second, lineUp)];
  }

  /** It is fought anew whenever somebody watches it, always with the same course. */
  get record(): netData.pbFightResult {
    const [left, right] = this.sides;
    const { period } = roundOf(this.place.round);
    const record = makeRecord({ instance, left, right, seed: this.id });
    return { ...record, championleagueperiod: stages[period] ?? 0 };
  }

  get message(): Draft<netData.pbClFightSingle> {
    const { group, index: groupindex, round } = this.place;
    const { period, index } = roundOf(round);
    const [attacker, enemy] = this.players.map(personOf) as [Person, Person];
    const [left, right] = this.sides;
    return {
      fightid: this.id,
      winside: this.winner,
      period,
      round: index,
      group,
      groupindex,
      attackername: attacker.name,
      enemyname: enemy.name,
      attackercard: heroesOf(left),
      enemycard: heroesOf(right),
      attackerlevel: attacker.level,
      enemylevel: enemy.level,
      attackersex: attacker.sex,
      enemysex: enemy.sex,
      attackerHeadId: attacker.head,
      attackerBodyId: attacker.body,
      enemyHeadId: enemy.head,
      enemyBodyId: enemy.body,
      attackerheadframe: attacker.border,
      enemyheadframe: enemy.border,
      attackerfightscore: left.score,
      enemyfightscore: right.score,
    };
  }

  has(player: Player): boolean {
    return this.players.includes(player);
  }
}

type Person = ReturnType<typeof personOf>;

/** By their places, 0 where nobody stands. */
function heroesOf({ fighters }: Side): number[] {
  return Array.from(
    { length: places },
    (_, at) => fighters.find(({ place }) => place === at)?.id ?? 0,
  );
}

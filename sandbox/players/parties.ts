import { hero, relic } from '../battle/fighters';
import type { Side } from '../battle/makeRecord';
import type { Player } from '../Player';
import { roleOf } from './roles';
import { level, wealthOf } from './wealth';

interface Party {
  /** Heroes with their places. */
  heroes: (readonly [id: number, place: number, skin?: number])[];
  relic?: number;
}

const three: Party = {
  heroes: [
    [130103, 0],
    [110203, 1],
    [110403, 3],
  ],
};

const five: Party = {
  heroes: [
    [110104, 0],
    [120205, 1, 1202001],
    [110403, 3],
    [140205, 4],
    [120304, 2],
  ],
};

const six: Party = {
  heroes: [
    [110106, 0],
    [160206, 1],
    [120206, 2, 1202001],
    [150406, 3],
    [110306, 4],
    [140206, 5],
  ],
  relic: 1,
};

const parties: { readonly [kind: string]: Party | undefined } = { new: three, rich: six };

/** Who fights for the player: heroes that grow with the role. */
export function partyOf(player: Player): Side {
  const party = parties[player.kind] ?? five;
  const grown = wealthOf(player, level);
  const { szName, dwUserOnlyId, sex } = roleOf(player);
  return {
    name: szName,
    player: Number(dwUserOnlyId),
    sex,
    level: grown,
    fighters: party.heroes.map(([id, place, skin]) => hero(id, grown, place, skin)),
    relic: party.relic ? relic(party.relic, grown) : null,
  };
}

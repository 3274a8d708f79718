import { looseEquals } from '#engine';
import { knownNames } from '#src/game/bry/netconnection/business/knownNames';

export interface Grab {
  /** Second of the server's clock. */
  time: number;
  amount: number;
  sex: number;
  name: string;
}

/** A red bag of the clan, as the windows show it. */
export interface RedBag extends netData.pbClanRedPackSingle {
  /** Its kind. */
  id: number;
  grabList: Grab[];
  /** The player has had no part of it yet. */
  canGet: boolean;
}

/**
 * What stands before a name. No name is long enough to hold a whole second of the clock with all that
 * follows it, so nobody can write a line for somebody else into his own.
 */
const lineStart = /(?:^|;)(\d{10}),(\d+),(\d+),/;

/** Reads who has grabbed what. */
export function readGrabs(text: string): Grab[] {
  const [, ...parts] = text.replace(/;$/, '').split(lineStart);
  return Array.from({ length: parts.length / 4 }, (_, index) => {
    const [time, amount, sex, name = ''] = parts.slice(4 * index, 4 * index + 4);
    const numbers = { time: Number(time), amount: Number(amount), sex: Number(sex) };
    return { ...numbers, name: knownNames.read(name) };
  });
}

function readRedBag(bag: netData.pbClanRedPackSingle, player: string): RedBag {
  const grabList = readGrabs(bag.grabinfo);
  const canGet = !grabList.some(({ name }) => name === player);
  return { ...bag, id: bag.redpackindex, grabList, canGet };
}

/** The list after a message: those that the player can still grab come first, great kinds before others. */
export function updateRedBags(
  known: readonly RedBag[],
  { updatetype, infos }: netData.pbClanRedPackInfo,
  player: string,
): RedBag[] {
  const changed = infos.map((bag) => readRedBag(bag, player));
  const all = updatetype === 0 ? changed : withBag([...known], changed[0]);
  return all.sort((a, b) => Number(b.canGet) - Number(a.canGet) || b.id - a.id);
}

function withBag(all: RedBag[], bag: RedBag | undefined): RedBag[] {
  if (!bag) return all;
  const index = all.findIndex(({ i64onlyid }) => looseEquals(i64onlyid, bag.i64onlyid));
  all.splice(index < 0 ? all.length : index, 1, bag);
  return all;
}

import { looseEquals } from '#engine';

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

/** Reads who has grabbed what; names can have commas too. */
export function readGrabs(text: string): Grab[] {
  return text.split(';').flatMap((piece) => {
    const [time, amount, sex, ...name] = piece.split(',');
    if (name.length === 0) return [];
    return [{ time: Number(time), amount: Number(amount), sex: Number(sex), name: name.join(',') }];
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

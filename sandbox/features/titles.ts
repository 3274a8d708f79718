import { Feature } from '../Feature';
import type { Player } from '../Player';
import { deedListeners } from '../players/deeds';
import { sendScores } from '../players/lineUps';
import { titles } from '../players/titles';
import { level, wealthOf } from '../players/wealth';
import { refuse } from '../Refusal';

/** Kinds of changes. */
const atFirst = 1;
const added = 2;

/** Results of putting a title on. */
const worn = 1;
const takenOff = 2;
const notOwned = 3;
const changed = 4;

/** Titles for levels of the role. */
const forLevels = [
  { id: 1, from: 5 },
  { id: 2, from: 15 },
  { id: 3, from: 30 },
];

function tell(player: Player, ids: Iterable<number>, _uType: number): void {
  const { owned } = titles.of(player);
  player.send('13.1', 'stUpdatePlayerTitleInfos', {
    _Infos: [...ids].map((nPlayerTitleID) => ({
      _uType,
      _ptInfo: { nPlayerTitleID, nPlayerTitleTime: owned.get(nPlayerTitleID) },
    })),
  });
}

function wear(player: Player, { titleId }: netData.stOPCretsTitleShow): void {
  const own = titles.of(player);
  if (!own.owned.has(titleId)) refuse(notOwned);
  const before = own.worn;
  own.worn = before === titleId ? 0 : titleId;
  player.result('13.2', own.worn === 0 ? takenOff : before === 0 ? worn : changed);
  player.send('13.2', 'stOPCretsTitleShow', { titleId: own.worn });
}

deedListeners.push((player, deed) => {
  if (deed !== 'level') return;
  const { owned } = titles.of(player);
  const reached = forLevels.filter(({ from }) => wealthOf(player, level) >= from);
  const fresh = reached.map(({ id }) => id).filter((id) => !owned.has(id));
  if (fresh.length === 0) return;
  for (const id of fresh) owned.set(id, 0);
  tell(player, fresh, added);
  sendScores(player);
});

/** The titles of players. */
export default new Feature()
  .onReady((player) => {
    const { owned, worn } = titles.of(player);
    tell(player, owned.keys(), atFirst);
    player.send('13.2', 'stOPCretsTitleShow', { titleId: worn });
  })
  .on('13.2', 'stOPCretsTitleShow', wear);

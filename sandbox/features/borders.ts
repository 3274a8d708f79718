import { Feature } from '../Feature';
import { PlayerState } from '../PlayerState';
import { seconds } from '../seconds';

const day = 86_400;

/** Borders of portraits, with the second in which each is over, 0 for never. */
const borders = new PlayerState<Map<number, number>>(({ kind }) => {
  if (kind === 'new') return new Map();
  if (kind !== 'rich') return new Map([[1, 0]]);
  return new Map([
    [1, 0],
    [2, seconds() - day],
    [3, 0],
    [4, seconds() + 7 * day],
  ]);
});

export default new Feature().onReady((player) => {
  const infos = [...borders.of(player)].map(([itemid, itemcount]) => ({ itemid, itemcount }));
  player.send('2.69', 'pbHeadFrameSync', { infos });
});

import { PlayerState } from '../PlayerState';
import { roleOf } from './roles';

/** Bits of the switches: effects and music. */
const soundOn = (1 << 4) | (1 << 5);

const home = 3;
const [ofMen, ofWomen] = [1, 2];

/** What players have chosen: sound, where they live, portrait and figure. */
export const settings = new PlayerState<netData.stCretUserConfig>((player) => {
  const look = roleOf(player).sex === 0 ? ofWomen : ofMen;
  return {
    dwUserConfig: soundOn,
    dwTalkConfig: player.kind === 'rich' ? home : 0,
    headId: look,
    bodyId: look,
    headframeid: 0,
  };
});

/** How often the player has changed the role's name. */
export const renames = new PlayerState<{ count: number }>(() => ({ count: 0 }));

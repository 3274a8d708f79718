import type { Player } from '../Player';
import type { Draft } from '../protocol/Draft';

/** What features tell of the player in the base values of the role, such as his login days. */
export const roleValues: ((player: Player) => Draft<netData.stCretCharBase>)[] = [];

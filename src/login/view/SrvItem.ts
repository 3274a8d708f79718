/*
 * Draws one server in a cell of the list, with its name on the button and a picture for its state.
 * The state is a set of bits, and several can be set at once, so a fixed order of precedence picks
 * the picture. The static helpers also serve the login screen, which shows the chosen server the
 * same way.
 */
import type { Button, Picture } from '#engine';
import {
  maintained,
  type ServerRecord,
  serverName,
} from '#src/game/bry/login/business/ServerRecord';
import { Cell } from '#src/game/bry/render/sysTools/comp/Cell';
import { BitTools } from '#src/game/bry/render/sysTools/utils/BitTools';
import { ResLoader } from '#src/game/resource/loader/ResLoader';

/** Cell of a server in the list of servers. */
export class SrvItem extends Cell<ServerRecord, { btnName: Button; imgState: Picture }> {
  // Bits of a server's state.
  /** Recommended: it runs smoothly. */
  static readonly REC = 1;
  static readonly HOT = 2;
  static readonly MAINTAIN = maintained;
  static readonly OFF = 8;

  static readonly getSrvName = serverName;

  /** The picture of a server's state. */
  static getSrvStateRes({ state }: ServerRecord): string {
    return ResLoader.getFullResUrl('uiAtlasClip', 'denglu', stateClip(state));
  }

  protected override showRecord(server: ServerRecord): void {
    this.controls.btnName.label = SrvItem.getSrvName(server);
    this.controls.imgState.skin = SrvItem.getSrvStateRes(server);
  }
}

/**
 * Closed wins over maintenance, and maintenance over recommended: 9 gets art_fu4, 5 gets art_fu3.
 * With none of these bits, as for 0 or 2, it is art_fu2.
 */
function stateClip(state: number): string {
  if (BitTools.isSet(state, SrvItem.OFF)) return 'art_fu4.png';
  if (BitTools.isSet(state, SrvItem.MAINTAIN)) return 'art_fu3.png';
  return BitTools.isSet(state, SrvItem.REC) ? 'art_fu1.png' : 'art_fu2.png';
}

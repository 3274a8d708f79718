import { BRYRender } from '#src/game/bry/render/BRYRender';

/** Tells the logic side what the player's role is to do. */
export function orderLogic(command: string, body: object | null): void {
  BRYRender.logicLeader.handleMapCommand(command, body);
}

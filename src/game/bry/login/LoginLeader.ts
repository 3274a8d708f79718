import { Leader } from '#src/vemo/framework/Leader';

/** Logs the player in. */
export class LoginLeader extends Leader {}

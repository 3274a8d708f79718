import { Sprite } from './Sprite';

/** A plain container of other nodes. */
export class Box extends Sprite {}

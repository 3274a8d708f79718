import { Sprite } from '#engine';

/** A plain layer: what lies in it is placed in stage coordinates. */
export class LayerProxy extends Sprite {}

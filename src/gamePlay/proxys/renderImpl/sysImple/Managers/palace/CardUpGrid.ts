/*
 * Draws one recipe of the list: the finished hero, a bar and a text for how many of the wanted
 * heroes are there, and a mark once ready reaches needed. With 2 of 3 the bar stands at two thirds
 * and the mark stays hidden.
 */
import type { Label, ProgressBar, Sprite } from '#engine';
import { Cell } from '#src/game/bry/render/sysTools/comp/Cell';
import type { FlatCardGrid } from '../card/runtime/FlatCardGrid';
import type { StarRecipe } from './StarRecipe';

interface Controls {
  boxHero: FlatCardGrid;
  prog: ProgressBar;
  num: Label;
  tip1: Sprite;
}

/** A hero that the palace can make. */
export class CardUpGrid extends Cell<StarRecipe, Controls> {
  protected override showRecord({ card, ready, needed }: StarRecipe): void {
    const { boxHero, prog, num, tip1 } = this.controls;
    boxHero.dataSource = card;
    prog.value = ready / needed;
    num.text = `${ready}/${needed}`;
    tip1.visible = ready >= needed;
  }
}

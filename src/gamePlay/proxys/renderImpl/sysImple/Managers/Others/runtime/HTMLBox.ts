/*
 * Puts a record's markup into a label; a record without `gray` clears the grey of the one before.
 */
import type { RichLabel } from '#engine';
import { Cell } from '#src/game/bry/render/sysTools/comp/Cell';

interface Line {
  /** Markup. */
  desc: string;
  gray?: boolean;
}

/** A line of rich text. */
export class HTMLBox extends Cell<Line, { desc: RichLabel }> {
  protected override showRecord({ desc, gray = false }: Line): void {
    this.controls.desc.innerHTML = desc;
    this.gray = gray;
  }
}

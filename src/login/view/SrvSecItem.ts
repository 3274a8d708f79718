import type { Button } from '#engine';
import { Cell } from '#src/game/bry/render/sysTools/comp/Cell';

/** Some servers that follow one another. */
export interface Section {
  /** 1 has the oldest servers. */
  page: number;
  cntPerPage: number;
}

/** Cell of a section in the list of sections. */
export class SrvSecItem extends Cell<Section, { btnSrvSec: Button }> {
  protected override showRecord({ page, cntPerPage }: Section): void {
    this.controls.btnSrvSec.label = `${(page - 1) * cntPerPage + 1}~${page * cntPerPage}服`;
  }
}

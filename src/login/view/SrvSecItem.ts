import { Box } from '#engine';

/** Some servers that follow one another. */
export interface Section {
  /** 1 has the oldest servers. */
  page: number;
  cntPerPage: number;
}

/** Cell of a section in the list of sections. */
export class SrvSecItem extends Box {
  override get dataSource(): unknown {
    return super.dataSource;
  }

  override set dataSource({ page, cntPerPage }: Section) {
    super.dataSource = { btnSrvSec: `${(page - 1) * cntPerPage + 1}~${page * cntPerPage}服` };
  }
}

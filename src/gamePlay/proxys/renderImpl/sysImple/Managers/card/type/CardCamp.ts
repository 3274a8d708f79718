interface Camp {
  fmtName: string;
  name: string;
  /** Number in the names of its signs. */
  sign: number;
  background: string;
}

const camps: readonly Camp[] = [
  { fmtName: '烽火连天', name: '火', sign: 0, background: 'bg_huo.jpg' },
  { fmtName: '滴水穿石', name: '水', sign: 1, background: 'bg_shui.jpg' },
  { fmtName: '风起云涌', name: '风', sign: 2, background: 'bg_feng.jpg' },
  { fmtName: '雷霆万钧', name: '雷', sign: 3, background: 'bg_lei.jpg' },
  { fmtName: '万劫不朽', name: '阴', sign: 5, background: 'bg_yin.jpg' },
  { fmtName: '光芒万丈', name: '阳', sign: 4, background: 'bg_yang.jpg' },
];

/** The camps of heroes. An empty file name stands for no picture. */
export class CardCamp {
  static readonly ALL = -1;
  static readonly FIRE = 0;
  static readonly WATER = 1;
  static readonly WIND = 2;
  static readonly RAIDEN = 3;
  static readonly MOON = 4;
  static readonly SUN = 5;
  static readonly NUM = 6;

  /** The camps in the order of the tabs. */
  static readonly campArr: readonly number[] = [1, 0, 2, 3, 5, 4];

  /** The name of a line-up of the camp. */
  static getFmtName(camp: number): string {
    return camp === CardCamp.ALL ? '融会贯通' : (camps[camp]?.fmtName ?? '');
  }

  static getName2(camp: number): string {
    return camp === CardCamp.ALL ? '任意' : (camps[camp]?.name ?? '');
  }

  static getFlagRes(camp: number): string {
    return camps[camp] ? `img_job${camps[camp].sign}.png` : '';
  }

  /** The small flag on cells. */
  static getGridFlagRes(camp: number): string {
    return camps[camp] ? `head_job${camps[camp].sign}.png` : '';
  }

  static getBgRes(camp: number): string {
    return camps[camp]?.background ?? '';
  }

  /** The picture of each star of a hero with so many. */
  static getResByStar(star: number): string {
    if (star <= 5) return 'img_star.png';
    if (star <= 10) return 'img_star1.png';
    return star <= 15 ? 'img_star2.png' : 'img_moon.png';
  }

  /** How many of them are drawn: after every five they begin anew with a better kind. */
  static getStarNum(star: number): number {
    return star - 5 * (Math.ceil(star / 5) - 1);
  }
}

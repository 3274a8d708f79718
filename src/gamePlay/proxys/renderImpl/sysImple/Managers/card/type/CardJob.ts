const jobs = [
  { name: '坦克', icon: 'img_tan.png' },
  { name: '战士', icon: 'img_zhan.png' },
  { name: '法师', icon: 'img_fa.png' },
  { name: '辅助', icon: 'img_fu.png' },
];

/** The jobs of heroes; icons are pictures of the base UI. */
export class CardJob {
  static readonly TANK = 0;
  static readonly WAR = 1;
  static readonly SOR = 2;
  static readonly PRIEST = 3;
  static readonly MAX_NUM = 4;

  static getName(job: number): string {
    return jobs[job]?.name ?? '';
  }

  static getIcon(job: number): string {
    return jobs[job]?.icon ?? '';
  }
}

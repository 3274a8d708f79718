import { ResLoader } from '#src/game/resource/loader/ResLoader';

const looks = [
  { name: '成员', icon: '', color: '#8c6a45' },
  { name: '副族长', icon: 'biaoqian1.png', color: '#fbefd2' },
  { name: '族长', icon: 'biaoqian2.png', color: '#fbefd2' },
];

/** The jobs in a clan. */
export class ClanJobType {
  static readonly MASS = 0;
  static readonly SUBMASTER = 1;
  static readonly MASTER = 2;

  static getJobName(job: number): string {
    return looks[job]?.name ?? '';
  }

  /** The ribbon of those who lead; none for the others. */
  static getJobIcon(job: number): string {
    const icon = looks[job]?.icon;
    return icon ? ResLoader.getFullResUrl('uiAtlasClip', 'guild', icon) : '';
  }

  /** On that ribbon, or on paper. */
  static getJobColor(job: number): string {
    return looks[job]?.color ?? '';
  }
}

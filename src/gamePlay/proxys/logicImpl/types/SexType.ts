/*
 * Turns the number of a sex into its name, pictures and model through one list, with a fallback
 * for numbers outside it. The methods about the player take the sex from
 * `ModelRoot.data.mainRole`, and the own portrait comes from the appearance table.
 */
import { TplTable } from '#src/game/resource/pattern/resource/templates/TplTable';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import { ModelRoot } from '../materias/ModelRoot';

interface Sex {
  name: string;
  roundPortrait: string;
  portrait: string;
  model: string;
}

/**
 * The position is the value of the constant, so the order must stay `FEMALE`, `MALE`, `ALL`.
 */
const kinds: readonly Sex[] = [
  { name: '女', roundPortrait: 'headicon_f.png', portrait: 'head_mzj.png', model: '100001' },
  { name: '男', roundPortrait: 'headicon_m.png', portrait: 'head_nzj.png', model: '100000' },
  { name: '通用', roundPortrait: '', portrait: '', model: '' },
];

/** The sexes of roles. Portraits are pictures of the icons. */
export class SexType {
  static readonly FEMALE = 0;
  static readonly MALE = 1;
  static readonly ALL = 2;

  static toName(type: number): string {
    return kinds[type]?.name ?? '未知性别';
  }

  static toRoundPort(sexType: number): string {
    return kinds[sexType]?.roundPortrait ?? '';
  }

  static toPortrait(sexType: number): string {
    return kinds[sexType]?.portrait ?? '';
  }

  static toModelId(sexType: number): string {
    return kinds[sexType]?.model ?? '';
  }

  /** The row of the appearance table that shows players who have chosen no look of their own. */
  static toLook(sexType: number): number {
    // `FEMALE` gives row 2; `MALE`, and `ALL` too, give row 1.
    return sexType > SexType.FEMALE ? 1 : 2;
  }

  /**
   * Needs a main role whose `feature` is already there, unlike `getMyIcon`.
   */
  static getMySexIcon(): string {
    return SexType.toPortrait(ModelRoot.data.mainRole.feature!.Feature.sex!);
  }

  /** The player's own portrait. */
  static getMyIcon(): string | undefined {
    const { feature } = ModelRoot.data.mainRole;
    // `||` makes a `head` of 0 count as no choice. Without any `feature` the sex falls back to
    // `FEMALE`, hence row 2.
    const id = feature?.head || SexType.toLook(feature?.Feature.sex ?? SexType.FEMALE);
    const row = TplTable.getTbl(TplType.Feature).getTplInfo(id);
    return row ? `${row.head}.png` : undefined;
  }
}

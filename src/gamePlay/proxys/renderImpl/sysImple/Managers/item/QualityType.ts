/*
 * Keeps one set of colour, name and picture files for each quality, and answers every getter from
 * the set that `lookOf` picks. The five proper qualities come from `looks` by position; no
 * quality, a quality above the highest and any other number each have a set of their own, built
 * upon `nothing`. So a getter gives a string for whatever number comes in, though it may be empty.
 * The getters do not use `this` and can be handed around as plain functions.
 */
import { HTMLColor } from '#src/game/bry/render/sysTools/utils/HTMLColor';

interface Look {
  color: string;
  name: string;
  grid: string;
  bigGrid: string;
  head: string;
  ring: string;
  cardBox: string;
  cardBg: string;
  tipHead: string;
  tipTitle: string;
}

/**
 * Base of the three fallback sets. Its card box is the one of orange, so a card without a proper
 * quality still has a box, though no background.
 */
const nothing: Look = {
  color: HTMLColor.QUALITY_WHITE,
  name: '',
  grid: '',
  bigGrid: '',
  head: '',
  ring: '',
  cardBox: 'cardquality4.png',
  cardBg: '',
  tipHead: '',
  tipTitle: '',
};

/** The pictures whose names count up with the quality, from 1. */
const numbered = (n: number) => ({
  grid: `icon${n}.png`,
  bigGrid: `icon${n}.png`,
  ring: `yicon${n}.png`,
  cardBox: `cardquality${n}.png`,
  cardBg: `cardquality${n}_bg.png`,
});

/**
 * The position is the quality, so the order must follow the constants of `QualityType`, while the
 * picture numbers run one ahead: quality 0 shows icon1.png. The head pictures follow no such count
 * and are written out.
 */
const looks: readonly Look[] = [
  {
    ...numbered(1),
    color: HTMLColor.QUALITY_GREEN,
    name: '绿色',
    head: 'headicon5.png',
    tipHead: 'lvse.png',
    tipTitle: 'lvbiao.png',
  },
  {
    ...numbered(2),
    color: HTMLColor.QUALITY_BLUE,
    name: '蓝色',
    head: 'headicon4.png',
    tipHead: 'lanse.png',
    tipTitle: 'lanbiao.png',
  },
  {
    ...numbered(3),
    color: HTMLColor.QUALITY_PURPLE,
    name: '紫色',
    head: 'headicon3.png',
    tipHead: '',
    tipTitle: '',
  },
  {
    ...numbered(4),
    color: HTMLColor.QUALITY_ORANGE,
    name: '橙色',
    head: 'headicon1.png',
    tipHead: 'chengse.png',
    tipTitle: 'chengbiao.png',
  },
  {
    ...numbered(5),
    color: HTMLColor.QUALITY_RED,
    name: '红色',
    head: 'headicon2.png',
    tipHead: 'hongse.png',
    tipTitle: 'hongbiao.png',
  },
];

/**
 * Shares the head frame of orange, but has no square or ring frame.
 */
const noQuality: Look = { ...nothing, bigGrid: 'icon.png', head: 'headicon1.png' };

/**
 * Looks like red in colour, square, head and ring, but has no name, no big frame and no tip
 * pictures.
 */
const aboveAll: Look = {
  ...nothing,
  color: HTMLColor.QUALITY_RED,
  grid: 'icon5.png',
  head: 'headicon2.png',
  ring: 'yicon5.png',
};

const unknown: Look = { ...nothing, grid: 'icon1.png' };

/**
 * The qualities of items and heroes. Pictures are files of the base UI, those of hero cards files
 * of the icons; an empty name stands for none.
 */
export class QualityType {
  static readonly NONE = -1;
  static readonly GREEN = 0;
  static readonly BLUE = 1;
  static readonly PURPLE = 2;
  static readonly ORANGE = 3;
  static readonly RED = 4;
  static readonly Max = 4;

  /** Colour of an item's or a hero's name. */
  static getColor(quality: number): string {
    return lookOf(quality).color;
  }

  static getName2(quality: number): string {
    return lookOf(quality).name;
  }

  /** The square frame of icon cells. */
  static getGridBg(quality: number): string {
    return lookOf(quality).grid;
  }

  static getBigGridBg(quality: number): string {
    return lookOf(quality).bigGrid;
  }

  /** The frame of hero heads. */
  static getHeadIcon(quality: number): string {
    return lookOf(quality).head;
  }

  /** The ring frame of slots. */
  static getRingQBg(quality: number): string {
    return lookOf(quality).ring;
  }

  static getCardQualityBox(quality: number): string {
    return lookOf(quality).cardBox;
  }

  static getCardQualityBG(quality: number): string {
    return lookOf(quality).cardBg;
  }

  static getTipsHeadRes(quality: number): string {
    return lookOf(quality).tipHead;
  }

  static getTipsTitleRes(quality: number): string {
    return lookOf(quality).tipTitle;
  }
}

/**
 * `NONE` is asked for first, as -1 would otherwise end up with the unknown ones. Quality 7 gives
 * `aboveAll`; -2, 1.5 and NaN are not above `Max` and find no entry, so they give `unknown`.
 */
function lookOf(quality: number): Look {
  if (quality === QualityType.NONE) return noQuality;
  return quality > QualityType.Max ? aboveAll : (looks[quality] ?? unknown);
}

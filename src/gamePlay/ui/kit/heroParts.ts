import { box, custom, image, type List, label, list, type Props } from '#engine';
import type { PartnerItem } from '#src/gamePlay/proxys/renderImpl/sysImple/Managers/arena/PartnerItem';
import type { CardStarBox } from '#src/gamePlay/proxys/renderImpl/sysImple/Managers/card/runtime/CardStarBox';
import type { HeadBox } from '#src/gamePlay/proxys/renderImpl/sysImple/Managers/card/runtime/HeadBox';
import type { SkillGrid } from '#src/gamePlay/proxys/renderImpl/sysImple/Managers/grid/SkillGrid';
import type { CPBox } from '#src/gamePlay/proxys/renderImpl/sysImple/Managers/Others/CPBox';
import { redDot } from './frames';
import { skins } from './skins';
import { fontSize, outlined, textColor } from './theme';

// What the windows about a hero have in common.

/** A row of stars, which `showStars` fills. */
export const starRow = (size: number, place: Props<List> = {}) =>
  list({
    height: size,
    horizontal: true,
    ...place,
    cell: box({ width: size, height: size }, { star: image({ width: size, height: size }) }),
  });

/** The combat power on its plate. */
export const power = (place: Props<CPBox>) =>
  custom(
    'CPBox',
    { width: 250, height: 46, ...place },
    {
      imgCP: image({ ...skins.strip, width: 250, height: 46 }),
      imgCPName: image({ skin: 'ui/baseUI/art_zhanli.png', x: 30, y: 10, width: 56, height: 26 }),
      labCP: label({ x: 98, y: 9, fontSize: fontSize.large, ...outlined }),
    },
  );

/** The head of a hero as its template describes it. */
export const headCell = (place: Props<HeadBox>) =>
  custom(
    'HeadBox',
    { width: 106, height: 136, ...place },
    {
      imgQua: custom('EditorImg', { width: 106, height: 106, baseUI: true }),
      imgIcon: custom('EditorImg', { x: 7, y: 3, width: 92, height: 92 }),
      star: starRow(27, { centerX: 0, y: 108 }),
    },
  );

/** A part of what a star costs. */
export const poolCell = (place: Props<CardStarBox> = {}) =>
  custom(
    'CardStarBox',
    { width: 127, height: 166, input: 'on', ...place },
    {
      imgQua: custom('EditorImg', { x: 10, width: 106, height: 106, baseUI: true }),
      imgIcon: custom('EditorImg', { x: 17, y: 3, width: 92, height: 92 }),
      imgCamp: custom('EditorImg', { x: 8, y: -4, width: 34, height: 43, baseUI: true }),
      labLev: label({ x: 42, y: 6, width: 68, align: 'right', fontSize: 20, ...outlined }),
      listStar: starRow(22, { centerX: 0, y: 84 }),
      labName: label({
        y: 112,
        width: 127,
        align: 'center',
        fontSize: fontSize.small,
        color: textColor.onPaperSoft,
      }),
      labCnt: label({
        y: 136,
        width: 127,
        align: 'center',
        fontSize: fontSize.normal,
        color: textColor.onPaper,
      }),
      imgTip: redDot({ x: 112, y: 8 }),
    },
  );

/** An attribute on its plate; behind the value stands by how much it has just risen. */
export const attributeCell = (width = 342) =>
  custom(
    'AttrCell',
    { width, height: 38 },
    {
      imgBG: image({ ...skins.attribute, width, height: 38 }),
      imgIcon: image({ x: 10, y: 3, width: 32, height: 32 }),
      labName: label({ x: 50, y: 8, fontSize: fontSize.normal, color: textColor.onPaperSoft }),
      labAttr: label({ x: 130, y: 8, fontSize: fontSize.normal, color: textColor.onPaper }),
      labAddAttr: label({ y: 8, fontSize: fontSize.normal, color: textColor.good }),
    },
  );

/** A skill; a tap explains it. */
export const skillCell = (place: Props<SkillGrid> = {}) =>
  custom(
    'SkillGrid',
    { width: 106, height: 106, ...place },
    {
      imgSlot: image({ ...skins.slot, width: 100, height: 100 }),
      icon: custom('EditorImg', { x: 8, y: 8, width: 84, height: 84 }),
      level: label({ x: 40, y: 70, width: 50, align: 'right', fontSize: 20, ...outlined }),
    },
  );

/** Somebody in a line-up: a hero or a monster. */
export const partnerCell = (place: Props<PartnerItem> = {}) =>
  custom(
    'PartnerItem',
    { width: 106, height: 136, input: 'on', ...place },
    {
      imgQuality: custom('EditorImg', { width: 106, height: 106, baseUI: true }),
      imgHead: custom('EditorImg', { x: 7, y: 3, width: 92, height: 92 }),
      imgType: custom('EditorImg', { x: -2, y: -4, width: 34, height: 43, baseUI: true }),
      labLev: label({ x: 40, y: 76, width: 60, align: 'right', fontSize: 22, ...outlined }),
      star: starRow(22, { centerX: 0, y: 108 }),
    },
  );

import { custom, each, image, label, type Props } from '#engine';
import type { ScaleButton } from '#src/customUI/ScaleButton';
import type { ChapionRaceBox } from '#src/gamePlay/proxys/renderImpl/sysImple/Managers/chapionship/ChapionRaceBox';
import type { RaceResultBox } from '#src/gamePlay/proxys/renderImpl/sysImple/Managers/chapionship/RaceResultBox';
import { signButton as namedSign } from '../kit/contestParts';
import { skins } from '../kit/skins';
import { fontSize, outlined, textColor } from '../kit/theme';

export const path = (name: string) => `ui/chapionship/${name}`;

/** The room for the championship in the window of the contests, and that for one of its pages. */
export const contest = { width: 700, height: 940 } as const;
export const page = { width: 700, height: 780 } as const;

/** A line in the middle of a page. */
export const centred = (y: number, width = 640) =>
  ({ x: (page.width - width) / 2, y, width, align: 'center' }) as const;

/** The banner with the round, its step, and how long that goes on. */
export const roundBanner = () => ({
  imgBG: image(
    { skin: path('banner.png'), x: 14, y: 12 },
    {
      labRound: label({ centerX: 0, y: 12, fontSize: 30, ...outlined, color: textColor.gold }),
      labPeriod: label({ x: 130, y: 56, width: 190, align: 'right', fontSize: 20, ...outlined }),
      labLeftTime: label({
        x: 344,
        y: 56,
        width: 160,
        fontSize: 20,
        ...outlined,
        color: textColor.goodLight,
      }),
    },
  ),
});

/** In the place of the banner: how long it is until the next championship. */
export const openingTime = () => ({
  labTipOpen: label({
    ...centred(22),
    text: '冠军赛未开启',
    fontSize: fontSize.title,
    color: textColor.onPaperTitle,
    visible: false,
  }),
  labOpenTime: label({
    ...centred(68),
    fontSize: fontSize.normal,
    color: textColor.onPaperSoft,
  }),
});

export const signButton = (picture: string, name: string, place: Props<ScaleButton>) =>
  namedSign(path(picture), name, place);

const slotNames = ['box0', 'box1', 'box2', 'box3', 'box4', 'box5'] as const;

/** A team: three in front, three behind them. */
export const teamBox = (place: Props<ChapionRaceBox>) =>
  custom(
    'ChapionRaceBox',
    { width: 312, height: 204, ...place },
    {
      imgTeam: image({ ...skins.inset, width: 312, height: 204 }),
      ...each(slotNames, (index) =>
        custom(
          'RaceBox',
          { x: 9 + (index % 3) * 100, y: 8 + Math.floor(index / 3) * 96, width: 94, height: 94 },
          {
            imgQuality: image({ width: 92, height: 92 }),
            imgHead: custom('EditorImg', { x: 6, y: 3, width: 80, height: 80 }),
            imgType: image({ x: -2, y: -4, width: 30, height: 38 }),
          },
        ),
      ),
    },
  );

/** One of the two who fight, with the stamp of the result. */
export const fighterBox = (place: Props<RaceResultBox>) =>
  custom(
    'RaceResultBox',
    { width: 312, height: 124, ...place },
    {
      imgFighter: image({ ...skins.row, width: 312, height: 124 }),
      imgHead: custom('RoundImg', { x: 20, y: 22, width: 78, height: 78 }),
      imgBorder: image({ x: 12, y: 14, width: 94, height: 94 }),
      labName: label({
        x: 118,
        y: 20,
        width: 174,
        fontSize: fontSize.normal,
        color: textColor.onPaper,
      }),
      labLev: label({ x: 118, y: 54, fontSize: fontSize.small, color: textColor.onPaperSoft }),
      cp: label({ x: 118, y: 82, fontSize: fontSize.normal, color: textColor.onPaperTitle }),
      imgResult: image({ x: 236, y: 40, width: 72, height: 72 }),
    },
  );

/** The two sides of a fight, one beside the other. */
export const versus = <const R extends string>(y: number, right: R) => ({
  boxWin: fighterBox({ x: 20, y }),
  ...each([right], () => fighterBox({ x: 368, y })),
  boxLeft: teamBox({ x: 20, y: y + 132 }),
  boxRight: teamBox({ x: 368, y: y + 132 }),
  imgVS: image({ skin: path('img_vs.png'), x: 318, y: y + 30, width: 64, height: 64 }),
});

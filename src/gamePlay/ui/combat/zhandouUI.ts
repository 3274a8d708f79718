import {
  bar,
  bmpLabel,
  box,
  custom,
  each,
  image,
  type List,
  label,
  list,
  type Props,
  view,
} from '#engine';
import type { Image } from '#src/customUI/Image';
import { battlePlaces } from '../kit/battlePlaces';
import { campEmblem } from '../kit/campEmblem';
import { roundButton, wholeScreen } from '../kit/frames';
import { skins } from '../kit/skins';
import { fontSize, outlined } from '../kit/theme';
import { combatStage } from './combatStage';

const path = (name: string) => `ui/zhandou/${name}`;

const placeAt = (name: string, isFoe: boolean) => {
  const [x, y] = battlePlaces[Number(name.at(-1))]!;
  return combatStage(x, y, isFoe);
};

/** The ground on which both sides stand, in the middle of the screen. */
const ground = { width: 750, height: 640, centerY: 6 } as const;

const portrait = (x: number) => custom('RoundImg', { x, y: 8, width: 72, height: 72 });

const sideName = (x: number, align: 'left' | 'right') =>
  label({
    ...outlined,
    x,
    y: 14,
    width: 200,
    align,
    fontSize: fontSize.normal,
  });

const campButton = (x: number) =>
  custom('ScaleButton', { x, y: 66, width: 52, height: 52, anchorX: 0.5, anchorY: 0.5 });

const energyCell = image({ skin: path('energy.png'), width: 14, height: 14 });

const relicPlace = (x: number) =>
  custom(
    'RelicGrid',
    { x, y: -150, width: 0, height: 0, visible: false },
    { eff: box({ width: 0, height: 0, scaleX: 0.5, scaleY: 0.5 }) },
  );

const energyCells = (x: number) => list({ x, y: -106, columns: 8, rows: 1, cell: energyCell });

const reserveCell = custom(
  'AlterCell',
  { width: 106, height: 106, scaleX: 0.6, scaleY: 0.6 },
  {
    imgDeadTip: image({ skin: path('fallen.png'), centerX: 0, centerY: 0 }),
    imgCombat: image({ skin: path('fighting.png'), centerX: 0, centerY: 0 }),
  },
);

const reserves = (place: Props<Image>) =>
  image({ skin: path('reserves.png'), visible: false, ...place });

const reserveList = (side: Props<List>) =>
  list({ ...side, y: 36, columns: 3, rows: 1, spaceX: 4, cell: reserveCell });

/** Over the horizon, where nobody stands. */
const damageSum = (x: number) => ({ x, y: -188, width: 160, height: 80, visible: false }) as const;

const damageTitle = (text: string) =>
  label({ ...outlined, width: 160, align: 'center', fontSize: fontSize.normal, text });

const damageNumber = bmpLabel({ font: 'num_shanghai', y: 26, width: 160, align: 'center' });

/** The battlefield: both sides, what flies over them, and the loading screen before it. */
export class zhandouUI extends view(
  'zhandou',
  {
    imgAdptBg: box(wholeScreen),
    imgField: image({ centerX: 0, centerY: 0 }),
    boxLowEffLayer: box({ width: 0, height: 0 }),
    boxSelfStage: box(
      ground,
      each(
        [
          'boxSelfStage0',
          'boxSelfStage3',
          'boxSelfStage1',
          'boxSelfStage4',
          'boxSelfStage2',
          'boxSelfStage5',
        ],
        (_, name) => placeAt(name, false),
      ),
    ),
    boxTargetStage: box(
      { ...ground, x: 750, scaleX: -1 },
      each(
        [
          'boxTarStage0',
          'boxTarStage3',
          'boxTarStage1',
          'boxTarStage4',
          'boxTarStage2',
          'boxTarStage5',
        ],
        (_, name) => placeAt(name, true),
      ),
    ),
    boxRelics: box(
      { ...ground, input: 'off' },
      {
        boxMyRelic: relicPlace(62),
        boxFoeRelic: relicPlace(650),
        listMyEnergy: energyCells(20),
        listFoeEnergy: energyCells(608),
      },
    ),
    boxVictors: box({ width: 0, height: 0 }),
    imgFuryMask: box({ width: 0, height: 0 }),
    boxHighEffLayer: box({ width: 0, height: 0 }),
    boxWordLayer: box({ width: 0, height: 0 }),
    boxReserves: box(
      { bottom: 226, width: 750, height: 104 },
      {
        imgMyAlters: reserves({ x: 12 }),
        listMyAlters: reserveList({ x: 12 }),
        imgFoeAlters: reserves({ x: 660 }),
        listFoeAlters: reserveList({ right: 12 }),
      },
    ),
    boxDamage: box(ground, {
      boxMySkillDmg: box(damageSum(215), {
        labMyDealt: damageTitle('造成伤害'),
        labMySkillDmg: damageNumber,
      }),
      boxFoeSkillDmg: box(damageSum(375), {
        labFoeDealt: damageTitle('承受伤害'),
        labFoeSkillDmg: damageNumber,
      }),
    }),
    boxHead: box(
      { y: 16, width: 750 },
      {
        boxChlgInfo: box(
          { width: 750, height: 110 },
          {
            imgHeadBg: image({ ...skins.strip, width: 750, height: 92 }),
            imgMyPort: portrait(14),
            labMyName: sideName(94, 'left'),
            boxMyFmt: campEmblem({ x: 120, y: 66 }),
            btnMyFmt: campButton(120),
            imgVS: image({ skin: path('vs.png'), centerX: 0, y: 0 }),
            imgTargetPort: portrait(664),
            labTargetName: sideName(456, 'right'),
            boxFoeFmt: campEmblem({ x: 630, y: 66 }),
            btnFoeFmt: campButton(630),
            imgRound: image(
              { ...skins.coinPlate, centerX: 0, y: 96, width: 190, height: 38 },
              {
                labRound: label({
                  ...outlined,
                  x: 0,
                  y: 7,
                  width: 78,
                  align: 'right',
                  fontSize: fontSize.normal,
                }),
                labRoundBase: label({ ...outlined, x: 80, y: 7, fontSize: fontSize.normal }),
              },
            ),
          },
        ),
        imgTipArena: image(
          { ...skins.strip, centerX: 0, y: 140, width: 420, height: 40, visible: false },
          {
            labTipArena: label({
              ...outlined,
              centerX: 0,
              centerY: 0,
              fontSize: fontSize.small,
              text: '十回合后双方伤害大幅提升',
            }),
          },
        ),
      },
    ),
    boxSpeech: box({ ...wholeScreen, passThrough: true }),
    btnSkip: roundButton('sbtn_tiaoguo.png', {
      right: 20,
      bottom: 180,
      width: 116,
      height: 48,
      visible: false,
    }),
    imgFightStartMask: box({ width: 0, height: 0, visible: false }),
    boxFightStartEff: box({ width: 0, height: 0, centerX: 0, centerY: 0 }),
    imgLoadingBg: box(
      { ...wholeScreen, centerY: 0, visible: false, input: 'on' },
      {
        imgLoadingGround: image({ skin: 'ui/common/bg_paper.jpg', centerX: 0, centerY: 0 }),
        imgLoadingFg: image({ centerX: 0, centerY: -120 }),
        imgLoadingBar: image(
          { ...skins.barBack, centerX: 0, y: 1080, width: 560, height: 24 },
          { progLoading: bar({ ...skins.barGold, x: 4, y: 4, width: 552, height: 16 }) },
        ),
        labGameTips: label({ ...outlined, centerX: 0, y: 1124, fontSize: fontSize.normal }),
      },
    ),
  },
  wholeScreen,
) {}

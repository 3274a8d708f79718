import { box, custom, image, label } from '#engine';
import { redDot } from './frames';
import { skins } from './skins';
import { textColor } from './theme';

const path = (name: string) => `ui/baseUI/${name}`;

const light = { color: textColor.onLacquer, stroke: 2, strokeColor: textColor.outline } as const;

/** How much the player has of a currency; a tap leads to more. */
const coin = (x: number) =>
  box(
    { x, y: 20, width: 158, height: 38, input: 'on' },
    {
      imgPlate: image({ ...skins.coinPlate, width: 158, height: 38 }),
      num: label({ x: 34, y: 8, width: 88, align: 'center', fontSize: 20, ...light }),
      icon: custom('EditorImg', { x: -8, y: -3, width: 44, height: 44 }),
      imgAdd: image({ x: 124, y: 2, skin: path('btn_add.png') }),
      tip: redDot({ x: 152, y: 6 }),
    },
  );

/** The player's bar at the top of a screen, with gold and ingots. */
export const headBar = () =>
  custom(
    'RoleHeadBox',
    { width: 750, height: 108, passThrough: true },
    {
      imgHeadPlate: image({ skin: path('head_plate.png'), x: 6, y: 2 }),
      head: custom('RoundImg', { x: 18, y: 14, width: 84, height: 84, input: 'on' }),
      imgBorder: image({ x: 8, y: 4, width: 104, height: 104 }),
      imgLevelPlate: image({ skin: path('level_plate.png'), x: 38, y: 82 }),
      level: label({ x: 38, y: 86, width: 44, align: 'center', fontSize: 18, ...light }),
      name: label({ x: 118, y: 26, fontSize: 20, ...light }),
      imgExpBack: image({ ...skins.barBack, x: 116, y: 52, width: 180, height: 12 }),
      imgExp: image({ ...skins.barJade, x: 118, y: 54, width: 176, height: 8 }),
      vip: image({ x: 232, y: 18, width: 84, height: 33 }),
      vipNum: label({ x: 262, y: 24, width: 44, align: 'center', fontSize: 18, ...light }),
      imgCP: image({ skin: path('art_zhanli.png'), x: 112, y: 70, width: 56, height: 26 }),
      cp: label({
        x: 172,
        y: 72,
        fontSize: 20,
        color: '#ffe9a8',
        stroke: 2,
        strokeColor: '#5a1c12',
      }),
      headTip: redDot({ x: 94, y: 20 }),
      coin3: coin(410),
      coin5: coin(580),
    },
  );

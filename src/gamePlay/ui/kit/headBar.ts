import { box, custom, image, label } from '#engine';
import { redDot } from './frames';
import { skins } from './skins';
import { textColor } from './theme';

const path = (name: string) => `ui/baseUI/${name}`;

const light = { color: textColor.onLacquer, stroke: 2, strokeColor: textColor.outline } as const;

/** How much the player has of a currency; a tap leads to more. */
const coin = (x: number) =>
  box(
    { x, y: 12, width: 158, height: 38, input: 'on' },
    {
      imgPlate: image({ ...skins.coinPlate, width: 158, height: 38 }),
      num: label({ x: 34, y: 8, width: 88, align: 'center', fontSize: 20, ...light }),
      icon: custom('EditorImg', { x: -8, y: -3, width: 44, height: 44 }),
      imgAdd: image({ x: 124, y: 2, skin: path('btn_add.png') }),
      tip: redDot({ x: 152, y: 6 }),
    },
  );

/**
 * The player's bar at the top of a screen, with gold and ingots. Its texts stand above the
 * announcements, which pass 55 pixels below the edge.
 */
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
      name: label({ x: 118, y: 6, width: 118, fontSize: 20, ...light }),
      vip: image({ x: 238, y: -2, width: 84, height: 33 }),
      vipNum: label({ x: 268, y: 4, width: 44, align: 'center', fontSize: 18, ...light }),
      imgCP: image({ skin: path('art_zhanli.png'), x: 112, y: 30, width: 56, height: 26 }),
      cp: label({
        x: 172,
        y: 32,
        fontSize: 20,
        color: textColor.gold,
        stroke: 2,
        strokeColor: '#5a1c12',
      }),
      imgExpBack: image({ ...skins.barBack, x: 112, y: 62, width: 180, height: 12 }),
      imgExp: image({ ...skins.barJade, x: 114, y: 64, width: 176, height: 8 }),
      headTip: redDot({ x: 94, y: 20 }),
      coin3: coin(410),
      coin5: coin(580),
    },
  );

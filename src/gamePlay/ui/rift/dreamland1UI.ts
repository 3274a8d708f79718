/*
 * Lays out one floor of the dreamland in four layers: the ground, a map, a top bar and a bottom
 * bar with the satchel and the party. The map's twenty places are not written out; `districts`
 * supplies their names in a fixed order and `district` turns each index into a position around a
 * guard. The guards' buttons take their centres from the same `posts`, so moving a post moves the
 * guard and its five places together. In the satchel, `tool` adds a count label only when it is
 * given a name for it, which is why `btnGoods` has none.
 */
import { box, custom, each, image, label, list, view } from '#engine';
import { fillsStage, hidesBar, redDot, roundButton, wholeScreen } from '../kit/frames';
import { skins } from '../kit/skins';
import { fontSize, outlined, textColor } from '../kit/theme';
import { dreamPath, foe, trooper } from './dreamParts';

/** The guards, and the places that each of them watches over. */
export const slots = [1, 2, 3, 4] as const;
/**
 * `ring` needs one offset for each of these, since the length of this list divides the index in
 * `district`.
 */
export const spots = [1, 2, 3, 4, 5] as const;

/**
 * Derived from the list, so that a change to `slots` also changes the names allowed below.
 */
type Slot = (typeof slots)[number];
/**
 * Expands to the 4 * 5 = 20 exact names, from `boxDistrict1_1` to `boxDistrict4_5`, so that the
 * view gets typed members instead of plain string keys.
 */
type District = `boxDistrict${Slot}_${(typeof spots)[number]}`;

/**
 * With this, x and y give the centre of a part instead of its upper left corner.
 */
const byMiddle = { anchorX: 0.5, anchorY: 0.5 } as const;

/** Where the guards stand, and their places around them. */
const posts = [
  [170, 214],
  [580, 214],
  [170, 650],
  [580, 650],
] as const;
/**
 * Offsets from the guard's centre, with y growing downwards. They run clockwise from the top, so
 * spot 1 is above the guard and spot 3 at the lower right. Changing the order moves the numbered
 * places.
 */
const ring = [
  [0, -122],
  [108, -38],
  [72, 98],
  [-72, 98],
  [-108, -38],
] as const;

/** What is pressed there is under the middle of its upper edge. */
const place = { width: 152, height: 160 };
/**
 * The point inside a place that lands on its ring position. The grass and the button are both
 * centred on it.
 */
const middle = { x: 92, y: 136 };

/**
 * The order matters: all spots of guard 1 come first, then those of guard 2. `district` receives
 * nothing but the index and works out guard and spot from it.
 */
const districts = slots.flatMap((slot) =>
  spots.map((spot): District => `boxDistrict${slot}_${spot}`),
);

/**
 * Index 7 is `boxDistrict2_3`: post 1 at 580, 214 and offset 2 of 72, 98. Less `middle`, the place
 * starts at 560, 176, and its button is centred at 652, 312 on the map. The grass picture is
 * number 7 % 3 + 1 = 2.
 */
const district = (index: number) => {
  // Twenty names give indexes 0 to 19, so the quotient stays within 0 to 3 and the entry exists.
  const [x, y] = posts[Math.floor(index / spots.length)]!;
  // The remainder restarts at 0 for each guard, so all four use the same ring.
  const [dx, dy] = ring[index % spots.length]!;
  return custom(
    'EventGrid',
    { ...place, x: x + dx - middle.x, y: y + dy - middle.y, passThrough: true },
    {
      imgGrass: image({ skin: dreamPath(`grass${(index % 3) + 1}.png`), ...middle, ...byMiddle }),
      btnEvent: custom(
        'ScaleButton',
        { ...middle, ...byMiddle, width: 114, height: 112 },
        {
          imgShadow: image({ skin: 'ui/baseUI/touying.png', x: 17, y: 82, width: 80, height: 24 }),
          imgIcon: custom('EditorImg', { x: 57, y: 56, width: 90, height: 90, ...byMiddle }),
        },
      ),
    },
  );
};

/**
 * Counts from 0, unlike the button names: `btnSub1` takes `guard(0)`. The size equals the default
 * of `foe`, which therefore fills the button.
 */
const guard = (slot: number) => {
  // Read as a centre because of `byMiddle`: the first button reaches from 105 to 235 across and
  // from 139 to 289 down.
  const [x, y] = posts[slot]!;
  return { x, y, ...byMiddle, width: 130, height: 150 };
};

/** A button of the satchel, with how much of it there is. */
const tool = <const N extends string = never>(icon: string, name: string, x: number, count?: N) =>
  custom(
    'ScaleButton',
    { ...byMiddle, skin: dreamPath(icon), x, y: 54, width: 92, height: 92 },
    {
      labTool: label({ y: 78, width: 92, align: 'center', text: name, fontSize: 20, ...outlined }),
      ...each(count ? [count] : [], () =>
        label({ x: 58, y: 0, width: 40, align: 'center', fontSize: fontSize.large, ...outlined }),
      ),
    },
  );

/** A floor of the dreamland: four guards with what they hide, and the boss among them. */
export class dreamland1UI extends view(
  'dreamland1',
  {
    imgAdptBg: box(
      { ...wholeScreen, input: 'on' },
      {
        imgGround: image(
          { skin: 'ui/rift/bg_dreamland.jpg', centerX: 0, centerY: 0 },
          {},
          fillsStage,
        ),
      },
    ),
    boxMap: box(
      { width: 750, height: 860, centerX: 0, centerY: -84 },
      {
        imgPaths: image({ skin: dreamPath('paths.png'), centerX: 0, y: 96 }),
        ...each(districts, district),
        btnSub1: custom('ScaleButton', guard(0), { foe1: foe() }),
        btnSub2: custom('ScaleButton', guard(1), { foe2: foe() }),
        btnSub3: custom('ScaleButton', guard(2), { foe3: foe() }),
        btnSub4: custom('ScaleButton', guard(3), { foe4: foe() }),
        btnBoss: custom(
          'ScaleButton',
          { x: 375, y: 432, ...byMiddle, width: 190, height: 220 },
          {
            imgBossDeco: image({ x: 95, y: 100, ...byMiddle }),
            foeBoss: foe({ x: 14, y: 20, scaleX: 1.25, scaleY: 1.25 }),
          },
        ),
      },
    ),
    boxTop: box(
      { width: 750, height: 120, passThrough: true },
      {
        btnIntro: roundButton('btn_help.png', { x: 50, y: 50 }),
        btnRank: custom('ScaleButton', {
          skin: dreamPath('btn_rank.png'),
          x: 126,
          y: 50,
          ...byMiddle,
        }),
        imgFloor: image(
          { ...skins.titleBar, centerX: 0, y: 12, width: 300, height: 72 },
          { labFloor: label({ centerX: 0, centerY: -2, fontSize: fontSize.title, ...outlined }) },
        ),
        imgReset: image(
          { ...skins.strip, centerX: 0, y: 84, width: 260, height: 34 },
          {
            labReset: label({
              x: 32,
              y: 7,
              text: '重置时间:',
              fontSize: 20,
              ...outlined,
              color: '#fff5c2',
            }),
            labResetT: label({
              x: 128,
              y: 7,
              fontSize: 20,
              ...outlined,
              color: textColor.goodLight,
            }),
          },
        ),
        imgBuffList: custom('ScaleButton', {
          skin: dreamPath('btn_buffs.png'),
          x: 624,
          y: 50,
          ...byMiddle,
        }),
        btnClose: roundButton('btn_close.png', { x: 700, y: 50 }),
      },
    ),
    boxBottom: box(
      { width: 750, height: 278, bottom: 0, input: 'on' },
      {
        imgBag: image({ ...skins.dark, x: -20, width: 790, height: 320 }),
        btnHealPot: tool('btn_heal.png', '治疗', 66, 'labHealPotNum'),
        btnExpel: tool('btn_expel.png', '驱散', 190, 'labExpelPotNum'),
        btnMerchant: tool('btn_merchant.png', '商人', 314, 'labMerchantNum'),
        btnGoods: tool('btn_goods.png', '商店', 438),
        imgKeys: tool('btn_key.png', '钥匙', 562, 'labKeyNum'),
        btnKillingRwd: custom(
          'ScaleButton',
          { ...byMiddle, skin: dreamPath('btn_gift.png'), x: 684, y: 54, width: 92, height: 92 },
          {
            labKilledNum: label({
              y: 78,
              width: 92,
              align: 'center',
              fontSize: 20,
              ...outlined,
            }),
            imgTipKillingRwd: redDot({ x: 84, y: 10 }),
          },
        ),
        listFellows: list({
          x: 27,
          y: 128,
          width: 696,
          height: 128,
          spaceX: 12,
          horizontal: true,
          selectEnable: true,
          cell: trooper(),
        }),
      },
    ),
  },
  wholeScreen,
  hidesBar,
) {}

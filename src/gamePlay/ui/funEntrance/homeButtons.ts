import { box, custom, each, image, label, type Props, type SceneNodes } from '#engine';
import type { ScaleButton } from '#src/customUI/ScaleButton';
import { redDot } from '../kit/frames';
import { outlined, textColor } from '../kit/theme';

// The buttons around the town of the home screen.

const path = (name: string) => `ui/zhujieperson/${name}.png`;

const byMiddle = { anchorX: 0.5, anchorY: 0.5 } as const;

/** A button is 92 x 112; `x` and `y` place its middle. */
const entrance = <const C extends SceneNodes = Record<never, never>>(
  name: string,
  place: Props<ScaleButton> = {},
  marks?: C,
) => custom('ScaleButton', { ...byMiddle, skin: path(name), ...place }, marks);

const corner = { x: 78, y: 14 };

const dot = <const D extends string>(name: D) => each([name], () => redDot(corner));

/** How long an offer lasts. */
const time = <const T extends string>(name: T) =>
  each([name], () =>
    label({
      x: -9,
      y: 91,
      width: 110,
      align: 'center',
      fontSize: 18,
      ...outlined,
      // It stands over roofs and trees.
      stroke: 6,
    }),
  );

/** The group at the upper left, which folds up under the player's bar. */
export const leftTop = {
  boxLT1: custom('GridBox', {
    x: 12,
    y: 88,
    passThrough: true,
    Cols: [{ num: 5, dir: 1 }, { num: 5 }, { num: 5 }],
  }),
  btnActPanel: custom('ScaleButton', {
    ...byMiddle,
    x: 566,
    y: 64,
    skin: 'ui/baseUI/sbtn_shouqi.png',
  }),
  boxTipAct: box({ x: 588, y: 42 }, { imgTipActPanel: redDot({}) }),
};

/** The column at the upper right, which rolls up; its knob hangs below the last button. */
export const rightTop = {
  pBox2: box(
    { y: -30 },
    {
      boxRT1: custom('GridBox', {
        y: 54,
        passThrough: true,
        Cols: Array(7).fill({ num: 1 }),
        SpaceY: -20,
      }),
    },
  ),
  btnRecharge2: entrance('btnRecharge2', { x: 46, y: 80, visible: false }, dot('imgTipRecharge2')),
  boxFold2: box(
    { x: 46, y: 78 },
    {
      btnFold2: custom('ScaleButton', {
        ...byMiddle,
        y: 70,
        width: 46,
        height: 46,
        skin: 'ui/baseUI/sbtn_zhankai.png',
      }),
    },
  ),
};

/** The fixed buttons above the bottom bar: a row and a column that meet at the button that folds them. */
export const corners = {
  boxLDH: box(
    { x: 6, y: 218 },
    {
      btnDailyTask: entrance('btnDailyTask', { x: 46, y: 56 }, dot('imgTipDailyTask')),
      btnMail: entrance(
        'btnMail',
        { x: 136, y: 56 },
        {
          imgTipMail: image({ x: 60, y: 0, skin: 'ui/baseUI/img_number_dot.png', visible: false }),
          labMail: label({
            x: 60,
            y: 4,
            width: 36,
            align: 'center',
            fontSize: 17,
            color: textColor.onLacquer,
            visible: false,
          }),
        },
      ),
      btnFriend: entrance('btnFriend', { x: 226, y: 56 }, dot('imgTipFriend')),
    },
  ),
  boxLDV: box(
    { x: 280, y: 10 },
    {
      btnRank: entrance('btnRank', { x: 46, y: 56 }),
      btnVideo: entrance('btnVideo', { x: 46, y: 154 }, dot('imgTipVideo')),
    },
  ),
  btnExpend: custom('ScaleButton', { ...byMiddle, x: 326, y: 264, skin: path('btnExpend') }),
  boxTip: box({ x: 348, y: 242 }, { imgTipExpend: redDot({}) }),
};

/** What features raise into the two columns; the last ones stand for events that nobody holds now. */
export const activities = {
  btnNewRank: entrance('btnNewRank', {}, dot('imgTipNewRank')),
  btnLimit: entrance('btnLimit', {}, dot('imgTipLimit')),
  btnSevenDay: entrance('btnSevenDay', {}, dot('imgTipSeven')),
  btnGrowthGift: entrance('btnGrowthGift', {}, dot('imgTipGrowthGift')),
  btnDayFirst: entrance('btnDayFirst', {}, dot('imgTipDayFC')),
  btnLuxFirst: entrance('btnLuxFirst', {}, dot('imgTipLuxFC')),
  btnLimitShop: entrance('btnLimitShop', {}, dot('imgTipLimitShop')),
  btnChlgBook1: entrance('btnChlgBook', {}, time('labTimeChlgBook')),
  btnAllGift: entrance(
    'btnAllGift',
    {},
    {
      ...dot('imgTipAllGift'),
      ...time('labAllGiftTime'),
    },
  ),
  btnHitRwd: entrance('btnHitRwd', {}, { ...dot('imgTipHitRwd'), ...time('labTimeHitRwd') }),
  btnCharge: entrance('btnCharge', {}, dot('imgTipCharge')),
  btnWelfare: entrance('btnWelfare', {}, dot('imgTipWeafare')),
  btnAddLog: entrance('btnAddLog', {}, dot('imgTipLogin')),
  btnOffer: entrance('btnOffer', {}, dot('imgTipOffer')),
  btnFund: entrance('btnFund', {}, dot('imgTipFund')),
  btnTurnTable: entrance('btnTurnTable', {}, dot('imgTipTurn')),
  ...each(['btnNotice', 'btnClanBattle', 'btnVote', 'btnChlgBook'], (_index, name) =>
    entrance(name),
  ),
  btnGrowUp: entrance('btnGrowUp', {}, dot('imgTipGrowUp')),
  btnMerge: entrance('btnMerge', {}, dot('imgTipMerge')),
  btnSuperReturn: entrance('btnSuperReturn', {}, dot('imgTipSuperReturn')),
  imgAdChlgbook: image({}, dot('imgTipFirstCharge')),
};

/*
 * Puts three layers of the login into one view: the entrance with the current server, the window
 * for choosing another, and the notice board. The last two start hidden and are shown by turning
 * on boxSelector or boxNotice. Each of them begins with a shade over the full 750 by 1625 that
 * takes input, so touches do not reach the entrance while it is open. The layout holds places
 * only; names, states and the lists of servers have to be filled in at run time.
 */
import { box, button, custom, image, input, label, list, panel, rich, view } from '#engine';
import { fillsStage, pushButton, roundButton, smallButton } from '../kit/frames';
import { skins } from '../kit/skins';
import { fontSize, textColor } from '../kit/theme';

const path = (name: string) => `ui/denglu/${name}`;

/**
 * One look for the two fixed buttons and for the cells of the sections, so that the left column
 * reads as one set of tabs. Its width and height must agree with the SrvSecItem cell, 168 by 58,
 * and with the width of listSrvSecs.
 */
const sideTab = {
  skin: path('btn_qufu.png'),
  looks: 2,
  width: 168,
  height: 58,
  labelSize: 24,
  labelY: -2,
  labelColor: textColor.onPaper,
  selectedLabelColor: '#fffbee',
} as const;

/**
 * One entry of the key to the server states. The picture of 32 stands 6 below the top of a plate
 * 44 high, which leaves 6 under it too. The entries are 147 apart (36, 183, 330), so a longer text
 * could run into the next picture.
 */
const legend = (x: number, picture: string, text: string, color: string) =>
  box(
    { x, y: 6 },
    {
      imgState: image({ skin: path(picture), width: 32, height: 32 }),
      labState: label({ x: 40, centerY: 0, text, fontSize: fontSize.normal, color }),
    },
  );

/**
 * Ground and title have the same pictures and places as in denglu4UI and accountGroundUI, so
 * nothing jumps when one screen takes over from another; move them in all three together. The
 * buttons btnNotice, btnLogOut and btnHome start hidden, as does the field for a server id, which
 * takes digits only. imgNew has no picture until one is set.
 */
const main = {
  imgBg: image({ skin: 'ui/common/dl_di.jpg', width: 750, height: 1625 }),
  imgTitle: image({ x: 572, y: 178, skin: path('img_title.png') }),
  labQQ: label({ x: 49, y: 1436, width: 650, fontSize: 18, color: '#e8dcc0', align: 'center' }),
  boxServer: box(
    { x: 135, y: 1134, width: 480, height: 64 },
    {
      imgPlate: image({ skin: path('art_fudi.png'), width: 480, height: 64 }),
      imgNew: image({ x: 72, y: 12, width: 40, height: 40 }),
      labName: label({
        x: 122,
        centerY: 0,
        width: 244,
        fontSize: 26,
        color: textColor.onLacquer,
      }),
      labSelectOthers: custom(
        'ScaleButton',
        {
          x: 362,
          y: 32,
          width: 108,
          height: 64,
          anchorX: 0.5,
          anchorY: 0.5,
          label: '换服',
          labelSize: 24,
          labelColor: '#ffd97a',
          labelX: -14,
        },
        {
          imgArrow: image({
            x: 68,
            y: 18,
            width: 28,
            height: 28,
            skin: 'ui/baseUI/arrow_right.png',
          }),
        },
      ),
    },
  ),
  btnEnterGame: custom(
    'ScaleButton',
    {
      x: 375,
      y: 1276,
      width: 320,
      height: 104,
      anchorX: 0.5,
      anchorY: 0.5,
      skin: path('btn_start.png'),
    },
    { imgStart: image({ centerX: 0, centerY: 0, skin: path('art_kaishi.png') }) },
  ),
  btnNotice: smallButton('公 告', 'yellow', { x: 96, y: 200, visible: false }),
  btnLogOut: smallButton('注 销', 'green', { x: 96, y: 266, visible: false }),
  btnHome: smallButton('首 页', 'green', { x: 96, y: 332, visible: false }),
  // For developers: it stays in the background.
  inputSrvID: input({
    ...skins.inputDark,
    x: 275,
    y: 1366,
    width: 200,
    height: 40,
    alpha: 0.6,
    visible: false,
    restrict: '0-9',
    align: 'center',
    fontSize: fontSize.small,
    color: textColor.onLacquer,
    prompt: '在此输入oldzone id',
  }),
};

/**
 * The window is centred by hand: (750 - 690) / 2 = 30 and (1625 - 900) / 2 = 362.5, cut to 362, so
 * a new size needs a new x and y. Both columns end at the same height, the sections at 256 + 550 =
 * 806 and the servers at 92 + 714 = 806, and the key starts 16 below them.
 */
const selector = {
  imgDim: image({ ...skins.shade, width: 750, height: 1625, input: 'on' }),
  boxWindow: box(
    { x: 30, y: 362, width: 690, height: 900 },
    {
      imgFrame: image({ ...skins.window, width: 690, height: 900 }),
      imgBar: image({ ...skins.titleBar, centerX: 0, y: -14, width: 400 }),
      imgTitle2: image({ centerX: 0, y: -10, skin: path('art_xuanfu.png') }),
      btnCloseSelector: roundButton('btn_close.png', { x: 656, y: 28 }),
      btnCurrent: button({ ...sideTab, x: 48, y: 92, label: '最近' }),
      btnRec: button({ ...sideTab, x: 48, y: 160, label: '推荐' }),
      imgLine: image({ x: 48, y: 232, width: 168, height: 12, skin: 'ui/baseUI/divider.png' }),
      listSrvSecs: custom('SrvSecList', {
        x: 48,
        y: 256,
        width: 168,
        height: 550,
        spaceY: 10,
        selectEnable: true,
        cell: custom('SrvSecItem', { width: 168, height: 58 }, { btnSrvSec: button(sideTab) }),
      }),
      listSrvs: list({
        x: 240,
        y: 92,
        width: 400,
        height: 714,
        spaceY: 10,
        selectEnable: true,
        cell: custom(
          'SrvItem',
          { width: 400, height: 66 },
          {
            btnName: button({
              skin: path('btn_server.png'),
              width: 400,
              height: 66,
              labelSize: 26,
              labelY: -2,
              labelColor: textColor.onPaper,
            }),
            imgState: image({ x: 22, y: 11, width: 40, height: 40 }),
          },
        ),
      }),
      imgLegend: image(
        { ...skins.coinPlate, x: 120, y: 822, width: 450, height: 44 },
        {
          boxFine: legend(36, 'art_fu1.png', '流畅', textColor.jade),
          boxBusy: legend(183, 'art_fu2.png', '繁忙', textColor.badLight),
          boxMaintain: legend(330, 'art_fu3.png', '维护', textColor.faded),
        },
      ),
    },
  ),
};

/**
 * The numbers in imgDim2, imgFrame2 and imgTitle3 keep these names apart from those of the other
 * two layers. The text has a width but no height, so its length is open; the panel has room for
 * 540 / 30 = 18 lines.
 */
const notice = {
  imgDim2: image({ ...skins.shade, width: 750, height: 1625, input: 'on' }),
  boxBoard: box(
    { x: 65, y: 430, width: 620, height: 760 },
    {
      imgFrame2: image({ ...skins.window, width: 620, height: 760 }),
      imgBar2: image({ ...skins.titleBar, centerX: 0, y: -14, width: 360 }),
      imgTitle3: image({ centerX: 0, y: -10, skin: path('art_gonggao.png') }),
      panelNotice: panel(
        { x: 56, y: 90, width: 508, height: 540 },
        { labNotice: rich({ width: 508, style: { color: textColor.onPaper, lineHeight: 30 } }) },
      ),
      btnCloseNotice: pushButton('确 定', 'orange', { x: 310, y: 682 }),
    },
  ),
};

/** The choice of the server, with all servers by sections and the notice board. */
export class denglu2UI extends view(
  'denglu2',
  {
    ...main,
    boxSelector: box({ visible: false, width: 750, height: 1625 }, selector),
    boxNotice: box({ visible: false, width: 750, height: 1625 }, notice),
  },
  { width: 750, height: 1625, centerX: 0, centerY: 0 },
  fillsStage,
) {}

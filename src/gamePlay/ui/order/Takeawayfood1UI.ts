/*
 * Lays out a dialog for picking heroes: the order's cost, time and conditions, then the chosen
 * team, the heroes to choose from and the two buttons. These four boxes have heights but no y of
 * their own; together they take 130 + 180 + 610 + 60 = 980 of the 1000 of the background.
 * `backGroundTop` comes last so that the close button lies above them, and passes presses through
 * where it is empty.
 */
import { box, custom, image, label, list, view } from '#engine';
import { closeButton, inMiddle, pushButton, titleBar } from '../kit/frames';
import { campTabs, heroCard } from '../kit/heroCards';
import { skins } from '../kit/skins';
import { fontSize, outlined, textColor } from '../kit/theme';

/**
 * The buttons are set from its middle: 355 - 120 = 235 and 355 + 120 = 475.
 */
const width = 710;

/**
 * One definition used in both the list of heroes and the team, so a change to it shows in both.
 */
const flatHero = custom('FlatCardGrid', { width: 128, height: 158 }, heroCard);

/**
 * The overlays follow `boxHero` so that they lie over the card. The shade covers just the 112
 * square inside a margin of 8, and the selection frame reaches 1 beyond each edge. Five cells and
 * four gaps of 6 need 664 of the list's 666.
 */
const hero = custom(
  'OrderSenderBox',
  { width: 128, height: 158, input: 'on' },
  {
    boxHero: flatHero,
    imgMask: image({ ...skins.shade, x: 8, y: 8, width: 112, height: 112, alpha: 0.6 }),
    select: image({ ...skins.selected, x: -1, y: -1, width: 130, height: 160 }),
    onWay: label({ ...outlined, y: 52, width: 128, align: 'center', text: '派送中' }),
  },
);

/**
 * The slot lies beneath the card, so a place without a hero can still show its frame.
 */
const place = custom(
  'OrderTeamBox',
  { width: 128, height: 158, input: 'on' },
  { imgPlace: image({ ...skins.slot, x: 8, y: 8, width: 112, height: 112 }), boxHero: flatHero },
);

/**
 * The star text runs across the icon, centred on the same 44 of width.
 */
const condition = custom(
  'OrderCondiBox',
  { width: 48, height: 48 },
  {
    icon: custom('EditorImg', { width: 44, height: 44, baseUI: true, unloadedIcon: false }),
    star: label({ ...outlined, y: 12, width: 44, align: 'center', fontSize: fontSize.small }),
  },
);

/** Heroes are chosen for an order. */
export class Takeawayfood1UI extends view(
  'Takeawayfood1',
  {
    backGround: image({ ...skins.dialog, width, height: 1000 }),
    boxOrder: box(
      { width, height: 130 },
      {
        imgTitleBar: titleBar('选择伙伴'),
        labEnergyName: label({ x: 40, y: 76, text: '消耗精力', color: textColor.onPaperSoft }),
        labEnergy: label({ x: 136, y: 76, color: textColor.onPaper }),
        labTimeName: label({ x: 40, y: 104, text: '派送时间', color: textColor.onPaperSoft }),
        labTime: label({ x: 136, y: 104, color: textColor.onPaper }),
        labCondiName: label({ x: 350, y: 90, text: '派送条件', color: textColor.onPaperSoft }),
        listCondi: list({
          x: 450,
          y: 78,
          height: 48,
          spaceX: 6,
          horizontal: true,
          cell: condition,
        }),
      },
    ),
    boxTeam: box(
      { width, height: 180 },
      {
        listTeam: list({
          centerX: 0,
          y: 16,
          height: 158,
          spaceX: 2,
          horizontal: true,
          cell: place,
        }),
      },
    ),
    boxPals: box(
      { width, height: 610 },
      {
        tabType: campTabs({ x: 38, y: 0 }),
        listPals: list({
          x: 22,
          y: 100,
          width: 666,
          height: 500,
          columns: 5,
          spaceX: 6,
          spaceY: 8,
          cell: hero,
        }),
      },
    ),
    boxSend: box(
      { width, height: 60 },
      {
        btnSendAuto: pushButton('一键选择', 'green', { x: width / 2 - 120, y: 34 }),
        btnSend: pushButton('派 送', 'orange', { x: width / 2 + 120, y: 34 }),
      },
    ),
    backGroundTop: box({ width, passThrough: true }, { btnClose: closeButton(width) }),
  },
  inMiddle(width, 1000),
) {}

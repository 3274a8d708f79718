/*
 * Stacks three contest entries in a full-screen window. Each entry is a box filled by the same
 * four helpers: a tappable picture over the whole box, a description, a row of prizes and a red
 * dot. Positions inside a box are relative to it, so `place` alone decides where an entry stands.
 * Description and prizes have their input off, which leaves the picture as the one target for
 * taps.
 */
import { box, custom, image, label, list, view } from '#engine';
import { pageGround, redDot, smallButton, wholeScreen, windowFrame } from '../kit/frames';
import { headBar } from '../kit/headBar';
import { modeList, modeSize } from '../kit/modeParts';
import { skins } from '../kit/skins';
import { fontSize, outlined } from '../kit/theme';

/**
 * Shared by `entrance` and `place`, so the picture and its box keep the same size. With both
 * anchors at 0.5 the picture has to sit at half the width and height to start at the box's corner.
 */
const { width, height } = modeSize;

/** The whole land of a contest can be tapped. */
const entrance = (land: string) =>
  custom('ScaleButton', {
    skin: `ui/richangfuben/mode_${land}.jpg`,
    x: width / 2,
    y: height / 2,
    width,
    height,
    anchorX: 0.5,
    anchorY: 0.5,
  });

/** These lie on the entrance and leave the taps to it. */
const words = (text: string) =>
  label({
    x: 30,
    y: 112,
    width: 350,
    text,
    wordWrap: true,
    leading: 6,
    fontSize: fontSize.small,
    ...outlined,
    input: 'off',
  });

/**
 * Each id becomes a file name, so 'ticket' gives 'ticket.png', under the key `imgPrize`, which
 * must match the child's name in the cell. Three prizes take 3 * 84 + 2 * 8 = 268 across.
 */
const prizes = (icons: string[]) =>
  list({
    x: 30,
    y: 186,
    height: 84,
    spaceX: 8,
    horizontal: true,
    input: 'off',
    array: icons.map((resID) => ({ imgPrize: { resID: `${resID}.png` } })),
    cell: box(
      { width: 84, height: 84 },
      {
        imgSlot: image({ ...skins.slot, width: 84, height: 84 }),
        imgPrize: custom('EditorImg', { x: 6, y: 6, width: 72, height: 72 }),
      },
    ),
  });

/**
 * Measured from the entry's own corner, 16 in from the right and top edges, so one value serves
 * all three boxes.
 */
const dot = { x: width - 16, y: 16 };
/**
 * Counts from 0: `place(2)` lies two heights and two gaps below `modeList.y`.
 */
const place = (index: number) => ({
  x: modeList.x,
  y: modeList.y + index * (height + modeList.spaceY),
  width,
  height,
});

/** The menu of the contests between servers. */
export class kuafuUI extends view(
  'kuafu',
  {
    imgAdptBg: pageGround('bg_hall.jpg'),
    headBar: headBar(),
    boxWindow: box(
      { width: 750, height: 1030, centerY: -2 },
      {
        ...windowFrame('跨 服', 750, 1030),
        btnTiers: smallButton('跨服段位', 'yellow', { x: 136, y: 42, width: 112, labelSize: 22 }),
        box1: box(place(0), {
          btnCSArena: entrance('leitai'),
          labArenaDesc: words('三队对三队，各服强者轮番登台，\n胜者翻牌得奖。'),
          listItem1: prizes(['41123', 'ticket', 'token_jade']),
          imgTipCsArena: redDot(dot),
        }),
        box2: box(place(1), {
          btnLadder: entrance('tianti'),
          labLadderDesc: words('步步登高，取而代之，\n名人堂上留下姓名。'),
          listLadderItems: prizes(['41123', 'medal', 'token']),
          imgTipLadder: redDot(dot),
        }),
        box3: box(place(2), {
          btnDomain: entrance('lveduo'),
          labDomainDesc: words('占下领地，守住宝藏，\n不在时也有收获。'),
          listDomainItems: prizes(['ore', '41122', 'rune_defence']),
          imgTipDomain: redDot(dot),
        }),
      },
    ),
  },
  wholeScreen,
) {}

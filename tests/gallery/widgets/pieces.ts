/*
 * Lists the building blocks of windows as data: how much room each takes, how to make it and what
 * to show in it. PiecesPage walks the list in order, calls make, places the node by x and y, and
 * assigns record or texts as its dataSource. Sample records stand above the list, so that several
 * entries can share them. Entries for the plain skins are generated and come at the end.
 */
import { box, image, type SceneNode } from '#engine';
import type { Claim } from '#src/gamePlay/proxys/renderImpl/sysImple/Managers/Others/runtime/ClaimCell';
import { Price } from '#src/gamePlay/proxys/renderImpl/sysImple/Managers/price/Price';
import type { Ranked } from '#src/gamePlay/proxys/renderImpl/sysImple/Managers/rank/shared/Ranked';
import { CoinType } from '#src/gamePlay/proxys/renderImpl/sysImple/Managers/shop/CoinType';
import { costCell, costIcon, itemCell, pricePlate } from '#src/gamePlay/ui/kit/cells';
import { claimRow } from '#src/gamePlay/ui/kit/claimParts';
import {
  closeButton,
  emptyHint,
  emptyNote,
  numberPlate,
  pushButton,
  redDot,
  roundButton,
  smallButton,
  tabButton,
  textButton,
  textField,
  titleBar,
  windowFrame,
} from '#src/gamePlay/ui/kit/frames';
import { headBar } from '#src/gamePlay/ui/kit/headBar';
import { bandRow, rankRow } from '#src/gamePlay/ui/kit/rankParts';
import { skins } from '#src/gamePlay/ui/kit/skins';
import { countControls, countInput, itemInfo, tipGround } from '#src/gamePlay/ui/kit/tipParts';

/** What the pieces of the layouts look like. Each is captioned by the call that makes it. */
interface Piece {
  /** Room that it takes, and where it stands in that. */
  width: number;
  /**
   * Without the caption, for which PiecesPage adds its own 28. The greatest height in a row
   * decides where the next row begins.
   */
  height: number;
  /**
   * Added to the corner of the room, 0 when left out. A node placed by its middle needs half its
   * size here; a negative value shifts it left, as headBar does with -40.
   */
  x?: number;
  y?: number;
  /**
   * A function rather than a finished node, so nothing is built until the page opens, and so its
   * source text can serve as the caption.
   */
  make: () => SceneNode;
  /** Where the call does not say it all. */
  caption?: string;
  /** What a cell shows. */
  record?: object;
  /** Texts of its labels. */
  texts?: object;
}

/** A button's place is its middle. */
const button = { width: 200, height: 68, x: 100, y: 34 };

/**
 * One entry for each skin, in the order of skins, so a new skin turns up in the gallery by itself.
 * The room is 10 higher than the image, which leaves a gap above the next caption.
 */
const grounds = Object.entries(skins).map(([name, skin]) => ({
  width: 150,
  height: 70,
  caption: `skins.${name}`,
  // The size comes after the spread, so it overrides any size the skin brings along.
  make: () => image({ ...skin, width: 150, height: 60 }),
}));

const somebody: Ranked = {
  rank: 2,
  name: 's1.沈青梧',
  note: '98级',
  value: 65_459,
  head: 'head_mzj.png',
};

/**
 * Progress is full, 10 of 10, to agree with the state ready.
 */
const claim: Claim = {
  text: '通过冒险第10关',
  rewards: [{ dwBaseId: 201014, dwCount: 5 }],
  progress: [10, 10],
  state: 'ready',
  // Does nothing, so taking the reward in the gallery leaves the record as it is.
  take: () => {},
};

/**
 * Setting progress to undefined hides the one copied from claim; rewards and take are still the
 * same objects as there.
 */
const taken: Claim = { ...claim, progress: undefined, state: 'taken' };

/**
 * Holds what both band rows share, with counts 2 and 3; the entries add the rank themselves.
 */
const band = { rwds: [201014, 201016].map((id, index) => ({ dwBaseId: id, dwCount: index + 2 })) };

/**
 * The order here is the order on the page. Buttons 200 wide stand at 40, 260 and 480, and a fourth
 * would reach 900, past the limit of 710, so they fall three to a row. Where x or y follows a
 * spread of button, as for tabButton, it replaces the half size. Entries that look alike but
 * differ in their record get a caption to name the call.
 */
export const pieces: readonly Piece[] = [
  { width: 670, height: 216, y: 16, make: () => box({}, windowFrame('背 包', 670, 200)) },
  { width: 670, height: 108, x: -40, make: () => headBar() },
  { ...button, make: () => pushButton('确 定', 'orange', {}) },
  { ...button, make: () => pushButton('升 级', 'green', {}) },
  { ...button, make: () => pushButton('换 人', 'blue', {}) },
  { ...button, make: () => pushButton('放 弃', 'red', {}) },
  { ...button, make: () => smallButton('出 售', 'yellow', {}) },
  { ...button, make: () => smallButton('前 往', 'green', {}) },
  { ...button, make: () => textButton('道具来源>', {}) },
  { ...button, make: () => tabButton({ label: '道具' }), x: 30, y: 0 },
  { ...button, make: () => closeButton(124) },
  { ...button, make: () => roundButton('btn_help.png', {}) },
  { ...button, make: () => redDot({ visible: true }) },
  { ...button, make: () => numberPlate('labCount'), x: 39, y: 14, texts: { labCount: '18/200' } },
  { width: 300, height: 70, make: () => textField({ width: 280, prompt: '玩家名字' }) },
  { width: 420, height: 72, make: () => box({ width: 420 }, { imgBar: titleBar('标 题') }), y: 16 },
  { width: 200, height: 136, x: 40, make: () => itemCell(), record: { dwBaseId: 201014 } },
  { width: 200, height: 170, x: 35, make: () => costCell(), record: Price.item(201014, 3) },
  { width: 200, height: 170, x: 47, make: () => costIcon(), record: Price.coin(CoinType.YB, 100) },
  {
    width: 300,
    height: 44,
    caption: "pricePlate('icon', 'text', {}, 'btnMore')",
    // The first two names given here are the keys under which texts supplies the picture and the
    // wording; renaming one means renaming the other.
    make: () => pricePlate('icon', 'text', {}, 'btnMore'),
    texts: { text: '30/100', icon: { resID: 'bun.png' } },
  },
  { width: 220, height: 190, make: () => emptyNote({ visible: true }) },
  {
    width: 420,
    height: 50,
    caption: "emptyHint('labHint', '请先选择一件物品', 8)",
    // The name passed in is again the key in texts, which here sets a property of the label
    // instead of its wording.
    make: () => box({ width: 420 }, emptyHint('labHint', '请先选择一件物品', 8)),
    texts: { labHint: { visible: true } },
  },
  {
    width: 560,
    height: 110,
    caption: 'countControls(36), inputCnt: countInput(36)',
    // The two parts are spread into one box, and the name inputCnt is what texts uses to fill the
    // field.
    make: () => box({ width: 560 }, { ...countControls(36), inputCnt: countInput(36) }),
    texts: { inputCnt: '3/20' },
  },
  { width: 630, height: 132, make: () => claimRow(), record: claim },
  { width: 630, height: 132, caption: 'claimRow()', make: () => claimRow(), record: taken },
  { width: 646, height: 96, make: () => rankRow(), record: somebody },
  { width: 646, height: 128, make: () => bandRow(), record: { ...band, rank: 1 } },
  {
    width: 646,
    height: 128,
    caption: 'bandRow()',
    // Gets a rankDesc for a span of places, where the entry before it has a rank alone.
    make: () => bandRow(),
    record: { ...band, rank: 10, rankDesc: '4 - 10' },
  },
  { width: 560, height: 300, x: 55, make: () => tipGround() },
  { width: 560, height: 260, x: 55, make: () => itemInfo(), record: { dwBaseId: 201014 } },
  ...grounds,
];

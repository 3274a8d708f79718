/*
 * Draws the buttons and plates of the home screen, from the round signs of activities to the
 * bottom bar and the player's plate. Button files are named after the controls that use them, so
 * the keys of the tables are part of the result and not free labels. A sign button is a medallion
 * with a ribbon laid over its lower edge; the bar's buttons and the chat buttons have their own
 * builders. Table entries hold sign, colour and text in that order.
 */
import { entrances } from '#src/gamePlay/ui/funEntrance/entrances';
import { tint } from '../color';
import { relief } from '../icons';
import { caption, lettering } from '../lettering';
import { type Picture, picture } from '../Picture';
import { across, blur, down, emboss, round, shadow } from '../paint';
import { box, bronzeRim, cloud, hollow, materials, palette, paperSheet } from '../theme';

/** The grounds of signs. */
export const signColors = {
  cinnabar: '#b8382a',
  jade: '#3f8f6a',
  sky: '#3f7fa8',
  violet: '#7a55a8',
  amber: '#c98a2e',
};

/**
 * Taken out by name so that the tables below can hold the colour values themselves; activity
 * entrances hold only the key and are looked up in signColors.
 */
const { cinnabar, jade, sky, violet, amber } = signColors;

/** Sign, ground and caption of buttons, by the names of their controls. */
type Signs = Record<string, [sign: string, ground: string, text: string]>;

export function activityButtons(): Picture[] {
  return Object.entries(entrances).map(([control, entrance]) => {
    // The ground is a key such as 'jade' here, while signButtons expects the finished colour. That
    // is why this list calls signButton directly after the lookup.
    const [sign, ground, text] = entrance.picture;
    return signButton(control, sign, signColors[ground], text);
  });
}

/** The entrances of the adventure. */
export const huntButtons = () =>
  signButtons({
    btnLevWorld: ['globe', sky, '世界'],
    btnStageRank: ['podium', cinnabar, '排行榜'],
    btnDailyTask: ['scroll-unfurled', jade, '任务'],
    btnStageRwd: ['trophy-cup', amber, '通关礼'],
    btnOnline: ['hourglass', violet, '在线礼'],
    btnOrder: ['noodles', cinnabar, '外卖'],
  });

/** Under the ribbon there is room for a time. */
export function signButtons(signs: Signs): Picture[] {
  return Object.entries(signs).map(([control, sign]) => signButton(control, ...sign));
}

/**
 * The ribbon is centred on y 78, where the medallion's dark disc ends, and covers 67 to 89. About
 * 20 pixels below it stay empty in the height of 112.
 */
function signButton(control: string, sign: string, ground: string, text: string): Picture {
  return picture(`${control}.png`, 92, 112, medallion(sign, ground) + ribbon(text, 46, 78));
}

/** Stands under the sign of a locked building; the reason is written on it. */
export function lockPlate(): Picture {
  // The padlock takes only the left end, from 12 to 32, and the rest of the plate is left free for
  // the text.
  return picture(
    'lock_plate.png',
    140,
    34,
    box(6, 2, 128, 27, 8, `fill="${palette.nightDeep}" opacity=".86"`) +
      box(7, 3, 126, 25, 7, `fill="none" stroke="#a99a86" stroke-width="1.4"`) +
      relief('padlock', 12, 5, 20, '#cfc6b8'),
  );
}

/** A sign on a round ground, 92 wide and 82 high. */
export function medallion(sign: string, ground: string): string {
  // The pale highlight is centred at 34, above the 41 of the discs, so the light seems to fall
  // from the top. It fades to nothing at its own rim and leaves no visible edge where it reaches
  // over the bronze.
  return (
    `<circle cx="46" cy="41" r="37" fill="${palette.nightDeep}" filter="${shadow(2, 2, palette.nightDeep, 0.5)}"/>` +
    `<circle cx="46" cy="41" r="35.5" fill="${materials.bronze}"/>` +
    `<circle cx="46" cy="41" r="30" fill="${down(tint(ground, 0.3), ground, tint(ground, -0.5))}" stroke="${palette.nightDeep}" stroke-width="1.4" filter="${emboss(2, 0.3, 0.35)}"/>` +
    `<circle cx="46" cy="34" r="27" fill="${round('#fff3c477', '#fff3c400')}"/>` +
    relief(sign, 24, 17, 44, '#f3d48a')
  );
}

function ribbon(text: string, x: number, y: number): string {
  // Up to three characters get the short ribbon and larger letters. '排行榜' has three and runs from
  // 13 to 79 around 46; a text of four runs from 3 to 89, nearly the full width of 92, so a longer
  // one has to fit into the same ribbon.
  const half = text.length > 3 ? 43 : 33;
  // Both ends are notched by 5 at mid height. The bronze lines start 3 inside the ends, which
  // keeps them clear of the slanted notch.
  return (
    `<path d="M${x - half} ${y - 11}H${x + half}L${x + half - 5} ${y}L${x + half} ${y + 11}H${x - half}L${x - half + 5} ${y}Z" fill="${materials.lacquer}" stroke="${palette.nightDeep}" stroke-width="2.4"/>` +
    `<path d="M${x - half + 3} ${y - 9}H${x + half - 3}M${x - half + 3} ${y + 9}H${x + half - 3}" stroke="${palette.bronze}" stroke-width="1.3"/>` +
    caption(text, x, y + 6.5, text.length > 3 ? 17 : 19, palette.cream)
  );
}

/** The bar at the screen's lower edge and its buttons. */
export function bottomBar(): Picture[] {
  const buttons: Record<string, [string, string, string]> = {
    btnHome: ['pagoda', '#e7b65a', '主城'],
    btnAibo: ['samurai-helmet', '#d9a24a', '英雄'],
    btnBag: ['knapsack', '#d98a4a', '背包'],
    btnShop: ['shop', '#e0a84c', '商店'],
    btnVip: ['jewel-crown', '#f0c050', 'VIP'],
    btnRelic: ['magic-trident', '#7fcbb0', '神器'],
  };
  // The two round buttons at the end share one drawing: the first uses its default sign on jade,
  // the second passes another sign and violet.
  return [
    picture('bar.png', 750, 128, plank()),
    ...Object.entries(buttons).map(([control, [sign, color, text]]) =>
      picture(`${control}.png`, 96, 108, barButton(sign, color, text)),
    ),
    picture('btnAutoHuting.png', 148, 148, adventure()),
    picture('btnChat.png', 84, 84, chat()),
    picture('btnTipEndless.png', 84, 84, chat('power-lightning', violet)),
  ];
}

function plank(): string {
  // The clouds are placed in mirrored pairs about the middle, 375, and leave the centre free,
  // where the arch rises between 285 and 465.
  const clouds = [70, 210, 540, 680].map((x) => cloud(x, 70, 1.1, '#c08a4833')).join('');
  // The arch comes after the rails because it has to cover them in the middle. Its curve is
  // stroked twice, 9 wide in the dark colour and then 6 in bronze, which leaves a dark edge of 1.5
  // on both sides.
  return (
    `<rect y="14" width="750" height="114" fill="${down('#7d2a1f', '#54170f 40%', '#2f0c09')}"/>${clouds}` +
    `<rect y="10" width="750" height="8" fill="${materials.bronze}" stroke="${palette.nightDeep}" stroke-width="1.5"/>` +
    `<rect y="22" width="750" height="1.4" fill="${palette.bronze}" opacity=".7"/>` +
    `<path d="M285 12C300-2 450-2 465 12V20H285Z" fill="${down('#7d2a1f', '#54170f')}"/>` +
    `<path d="M281 14C300-4 450-4 469 14" fill="none" stroke="${palette.nightDeep}" stroke-width="9"/>` +
    `<path d="M281 14C300-4 450-4 469 14" fill="none" stroke="${materials.bronzeFlat}" stroke-width="6"/>`
  );
}

/**
 * The text stands on a baseline at 100 of 108, below the sign, which covers 8 to 74.
 */
function barButton(sign: string, color: string, text: string): string {
  return (
    `<ellipse cx="48" cy="46" rx="40" ry="38" fill="${round('#ffcf7a55', '#ffcf7a00')}"/>` +
    relief(sign, 15, 8, 66, color) +
    lettering(text, 48, 100, { size: 25, fill: down('#fff8dc', '#f3cf84') })
  );
}

/** The largest button: it leads out of the town. */
function adventure(): string {
  // The blurred light is wider than the disc, 66 against 60, so it shows as a halo. The lettering
  // comes last because its baseline, 132, lies just under the disc and the characters overlap the
  // lower rim.
  return (
    `<circle cx="74" cy="70" r="66" fill="#ffcf6a" opacity=".4" filter="${blur(5)}"/>` +
    `<circle cx="74" cy="70" r="60" fill="${palette.nightDeep}"/><circle cx="74" cy="70" r="58" fill="${materials.bronze}"/>` +
    `<circle cx="74" cy="70" r="49" fill="${down('#e25b3c', '#a3281b', '#561009')}" stroke="${palette.nightDeep}" stroke-width="2" filter="${emboss(3, 0.3, 0.4)}"/>` +
    `<circle cx="74" cy="70" r="44" fill="none" stroke="${palette.bronzeLight}" stroke-width="1.2" opacity=".7"/>` +
    relief('crossed-swords', 39, 28, 70, '#f6e2b0') +
    lettering('冒险', 74, 132, { size: 36 })
  );
}

/**
 * Built like the medallion but for a square of 84, with a slightly smaller face and without
 * highlight or ribbon. Changes to the look of the round buttons have to be made in both places.
 */
function chat(sign = 'chat-bubble', ground = jade): string {
  return (
    `<circle cx="42" cy="41" r="37" fill="${palette.nightDeep}" filter="${shadow(2, 2, palette.nightDeep, 0.5)}"/>` +
    `<circle cx="42" cy="41" r="35.5" fill="${materials.bronze}"/>` +
    `<circle cx="42" cy="41" r="29" fill="${down(tint(ground, 0.3), ground, tint(ground, -0.5))}" stroke="${palette.nightDeep}" stroke-width="1.4" filter="${emboss(2, 0.3, 0.35)}"/>` +
    relief(sign, 21, 20, 42, '#fbefd2')
  );
}

/** The player's bar at the top of screens, and the quest on the home screen. */
export function headPlates(): Picture[] {
  // In the head plate the two bands meet at y 27 and fade to the right. They start at x 54, the
  // centre of the round frame, which is drawn after them and hides their square ends. In the task
  // plate the hollow comes last since it lies on the paper; it takes 232 to 340 and leaves the
  // paper to its left free.
  return [
    picture(
      'head_plate.png',
      330,
      108,
      `<path d="M54 1H300L322 27H54Z" fill="${across('#1a0f0cf2', '#1a0f0ccc 70%', '#1a0f0c44')}"/>` +
        `<path d="M54 27H322L300 53H54Z" fill="${across('#5a1a12f2', '#5a1a12cc 70%', '#5a1a1222')}"/>` +
        `<path d="M54 1H300M54 53H300" stroke="${across('#f0cb7c', '#e0b45c 60%', '#e0b45c00')}" stroke-width="2"/>` +
        `<circle cx="54" cy="54" r="51" fill="${palette.nightDeep}"/><circle cx="54" cy="54" r="49" fill="${materials.bronze}"/>` +
        `<circle cx="54" cy="54" r="42" fill="${down('#f0dcb0', '#a8875a')}" stroke="${palette.nightDeep}" stroke-width="2"/>`,
    ),
    picture(
      'level_plate.png',
      44,
      30,
      box(2, 2, 40, 25, 12, `fill="${materials.lacquer}"`) + bronzeRim(2, 2, 40, 25, 12, 2),
    ),
    picture('art_zhanli.png', 64, 30, lettering('战力', 32, 25, { size: 27 })),
    picture(
      'task_plate.png',
      350,
      120,
      box(
        4,
        4,
        342,
        108,
        12,
        `fill="${palette.nightDeep}" filter="${shadow(2, 2, palette.nightDeep, 0.5)}"`,
      ) +
        paperSheet(7, 7, 336, 102, 9) +
        bronzeRim(4, 4, 342, 108, 12, 3) +
        hollow(232, 9, 108, 98, 8, '#3a2318'),
    ),
  ];
}

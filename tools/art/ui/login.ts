/*
 * Draws everything for signing in, from the loading bar and the game's title to the server list,
 * the start button and the choice of a figure. login() gathers the pictures; its helpers return
 * either finished pictures or bare SVG text, and the latter is used where one drawing serves
 * several pictures, as with the start plate. Lettering is set by its baseline, so the y values of
 * words lie near the foot of their pictures. The start texts share one set of colours.
 */
import { tint } from '../color';
import { lookOf } from '../figure/looks';
import { bust } from '../figure/parts';
import { relief } from '../icons';
import { caption, lettering } from '../lettering';
import { type Picture, picture } from '../Picture';
import { across, ball, blur, down, emboss, frayed, shadow } from '../paint';
import { box, bronzeRim, cloud, hollow, materials, palette } from '../theme';
import { twoStates } from './controls';

/** Loading bar, server choice, accounts and role creation. */
export function login(): Picture[] {
  // The start plate is made twice in the same size, bare and with its words. The words for the two
  // figures are pictures of their own, as large as the round buttons and with the text at the
  // foot.
  return [
    ...loadingBar(),
    gameTitle(),
    ...serverStates(),
    startTitle(),
    heading('art_xuanfu.png', '选择服务器'),
    heading('art_gonggao.png', '系统公告'),
    heading('tx_zhdl.png', '账号登录'),
    heading('tx_zczh.png', '注册账号'),
    heading('dl_chuangjue.png', '创建角色', 250, 84, 56),
    serverPlate(),
    twoStates('btn_qufu.png', 168, 58, (selected) => sideTab(168, 58, selected)),
    picture('btn_server.png', 400, 66, serverRow()),
    picture('btn_start.png', 320, 104, startPlate()),
    picture(
      'sbtn_star.png',
      320,
      104,
      startPlate() + lettering('开始游戏', 160, 68, { ...startText, size: 46 }),
    ),
    picture('namedi.png', 334, 56, nameField()),
    dice(),
    sexButton('sbtn_male.png', '100000', '#4a7fb0'),
    sexButton('sbtn_female.png', '100001', '#c8587a'),
    picture('sbtn_male1.png', 132, 132, lettering('少侠', 66, 122, { size: 30 })),
    picture('sbtn_female1.png', 132, 132, lettering('女侠', 66, 122, { size: 30 })),
  ];
}

/** The fill lies inside the trough: both pictures are placed at the same height. */
function loadingBar(): Picture[] {
  // Trough and fill share the middle line y = 14: the trough runs from 2 to 26, the fill from 7 to
  // 21. Moving only one of them would set the fill off centre.
  return [
    picture(
      'img_jindudi.png',
      582,
      30,
      hollow(2, 2, 578, 24, 12, '#1a0f0c') + bronzeRim(1, 1, 580, 26, 13, 3),
    ),
    picture(
      'jiazaitiao.png',
      580,
      30,
      box(
        6,
        7,
        568,
        14,
        7,
        `fill="${down('#fff0a8', '#f2b83c', '#b8641c')}" filter="${shadow(0, 2, '#ffcf5a', 0.8)}"`,
      ) + box(12, 9, 556, 3.4, 1.7, 'fill="#ffffff" opacity=".6"'),
    ),
  ];
}

/** Written from top to bottom and sealed, as on a scroll. */
function gameTitle(): Picture {
  const fill = down('#fffdf2', '#ffe7a6 60%', '#eba742');
  // One lettering for each character, since they stand below each other: the baselines are 104,
  // 210 and 316. The seal then starts at 342 and ends at 404, inside the height of 410.
  const characters = Array.from('阔帆传', (one, index) =>
    lettering(one, 72, 104 + index * 106, { size: 114, fill, width: 6 }),
  );
  return picture('img_title.png', 144, 410, characters.join('') + seal('英雄', 47, 342));
}

/** White characters cut out of a cinnabar stamp. */
function seal(text: string, x: number, y: number): string {
  // Only the ground gets the frayed filter; rim and characters are separate shapes and keep their
  // sharp edges.
  const stamp = box(x, y, 52, 62, 7, `fill="${palette.cinnabar}" filter="${frayed(5, 3)}"`);
  const rim = box(x + 4, y + 4, 44, 54, 4, 'fill="none" stroke="#fff4dc" stroke-width="1.6"');
  // Characters are centred at x + 26, half of the stamp's width. The baselines are y + 28 and y +
  // 53, so a height of 62 holds two characters and no third.
  const characters = Array.from(text, (one, index) =>
    caption(one, x + 26, y + 28 + index * 25, 25, '#fff4dc'),
  );
  return stamp + rim + characters.join('');
}

function serverStates(): Picture[] {
  // One base colour gives the whole lamp: a lighter tint for the shine, darker ones for the shaded
  // side and for the edge of the character.
  const state = (name: string, color: string, text: string) =>
    picture(
      name,
      40,
      40,
      `<circle cx="20" cy="20" r="17" fill="${ball(tint(color, 0.6), color, tint(color, -0.5))}" stroke="${palette.nightDeep}" stroke-width="2" filter="${emboss(2, 0.35, 0.3)}"/>` +
        `<circle cx="20" cy="20" r="15.4" fill="none" stroke="#fff1cf" stroke-width="1.2" opacity=".7"/>` +
        caption(text, 20, 27, 19, '#fffbee', tint(color, -0.6)),
    );
  return [
    state('art_fu1.png', '#3f9f68', '畅'),
    state('art_fu2.png', '#d8442f', '繁'),
    state('art_fu3.png', '#8d8578', '维'),
    state('art_fu4.png', '#4a423c', '闭'),
  ];
}

function heading(name: string, text: string, width = 260, height = 60, size = 42): Picture {
  // The baseline lies at 74% of the height, so a taller heading keeps its proportions: 60 gives
  // 44.4, and the 84 of the role heading gives 62.2. The letter size does not follow the height
  // and has to be passed along with it.
  return picture(name, width, height, lettering(text, width / 2, height * 0.74, { size }));
}

/**
 * Shared by the start title and the lettered start button, which add only their own size.
 */
const startText = { fill: down('#fffdf0', '#ffe9a8', '#f3b948'), stroke: '#4a0f0a' };

function startTitle(): Picture {
  return picture(
    'art_kaishi.png',
    230,
    70,
    lettering('开始游戏', 115, 52, { ...startText, size: 50 }),
  );
}

/** A lacquered plaque with light around it: the one thing to press. */
function startPlate(): string {
  const shape = 'M40 18H280L304 52L280 86H40L16 52Z';
  // The order matters: the dark stroke of 8 goes down first and the bronze one of 5 over it on the
  // same path, which leaves 1.5 of dark on either side of the bronze.
  return (
    `<path d="${shape}" fill="#ffcf6a" opacity=".5" filter="${blur(7)}"/>` +
    `<path d="${shape}" fill="${down('#e0573a', '#a82a1c', '#6a140e')}" stroke="${palette.nightDeep}" stroke-width="8" filter="${emboss(3, 0.3, 0.4)}"/>` +
    `<path d="${shape}" fill="none" stroke="${materials.bronze}" stroke-width="5"/>` +
    `<path d="M44 25H276L295 52L276 79H44L25 52Z" fill="none" stroke="${palette.bronzeLight}" stroke-width="1.3" opacity=".8"/>`
  );
}

function serverPlate(): Picture {
  // The second cloud is the first one mirrored: the transform sends x to 480 - x, so 42 becomes
  // 438. The 480 has to follow the picture's width.
  return picture(
    'art_fudi.png',
    480,
    64,
    `<path d="M0 32L30 4H450L480 32L450 60H30Z" fill="${across('#1a0f0c33', '#1a0f0ce0 20%', '#1a0f0ce0 80%', '#1a0f0c33')}"/>` +
      `<path d="M24 7H456M24 57H456" stroke="${across('#e0b45c00', '#f0cb7c 30%', '#f0cb7c 70%', '#e0b45c00')}" stroke-width="2"/>` +
      cloud(42, 32, 0.5, '#d0a055aa') +
      `<g transform="translate(480 0) scale(-1 1)">${cloud(42, 32, 0.5, '#d0a055aa')}</g>`,
  );
}

function sideTab(w: number, h: number, selected: boolean): string {
  // Both states fill the same box, so the tab does not jump when it is selected. For 168 by 58
  // that box is 162 by 50, with more room below than above.
  return selected
    ? box(
        3,
        3,
        w - 6,
        h - 8,
        9,
        `fill="${down('#e7a04a', '#c4702c', '#8f431c')}" filter="${emboss(2, 0.4, 0.3)}"`,
      ) + bronzeRim(3, 3, w - 6, h - 8, 9, 2.5)
    : box(
        3,
        3,
        w - 6,
        h - 8,
        9,
        `fill="${down('#fdf3da', '#ecd6a8')}" stroke="#a97c45" stroke-width="2"`,
      );
}

function serverRow(): string {
  // The ground ends at y = 60 of 66, which leaves room for its shadow. The light line runs 4
  // inside it on all sides.
  return (
    box(
      3,
      3,
      394,
      57,
      10,
      `fill="${down('#fef7e6', '#efdcb2')}" stroke="#a97c45" stroke-width="2" filter="${shadow(2, 1.5, palette.nightDeep, 0.35)}"`,
    ) + box(7, 7, 386, 49, 7, 'fill="none" stroke="#fffdf4" stroke-width="1.4"')
  );
}

function nameField(): string {
  // A radius of 24 is half the height of 48 and makes the ends full half circles.
  return (
    hollow(3, 4, 328, 48, 24, '#20120ee8') +
    box(3, 4, 328, 48, 24, `fill="none" stroke="${materials.bronze}" stroke-width="3"`)
  );
}

function dice(): Picture {
  return picture('sbtn_touzi.png', 56, 56, relief('perspective-dice-five', 3, 2, 50, '#f3e3bd'));
}

function sexButton(name: string, id: string, color: string): Picture {
  // The clip stands on the outer group and the scaling on the inner one. On a single element the
  // clip would be scaled too, and its radius of 49 would shrink to about 25. The 49 is also the
  // inner edge of the disc's stroke, which covers 49 to 51, so the bust stops where the outline
  // begins.
  return picture(
    name,
    132,
    132,
    `<circle cx="66" cy="65" r="60" fill="${palette.nightDeep}" filter="${shadow(3, 3, palette.nightDeep, 0.6)}"/>` +
      `<circle cx="66" cy="65" r="58" fill="${materials.bronze}"/>` +
      `<circle cx="66" cy="65" r="50" fill="${down(tint(color, 0.5), color, tint(color, -0.4))}" stroke="${palette.nightDeep}" stroke-width="2"/>` +
      `<clipPath id="inside"><circle cx="66" cy="65" r="49"/></clipPath>` +
      `<g clip-path="url(#inside)"><g transform="translate(66 180) scale(.52)">${bust(lookOf(id))}</g></g>`,
  );
}

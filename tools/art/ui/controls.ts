/*
 * Draws the parts that screens are put together from: tabs, check boxes, input fields, bars and
 * fold buttons in `controls`, and grounds, badges, tip heads, slots and gears in `plates`. Small
 * functions return SVG text, and `picture` or `twoStates` binds it to a file name and a size.
 * Layers are painted in the order in which they are joined, so outlines and signs follow the
 * surfaces they lie on. Coordinates are mostly fixed numbers for one picture size and have to
 * change along with it.
 */
import { mix, tint } from '../color';
import { glyph, relief } from '../icons';
import { caption } from '../lettering';
import { type Picture, picture } from '../Picture';
import { across, down, emboss, round, shadow, sunk } from '../paint';
import { box, bronzeRim, hollow, materials, palette } from '../theme';

/** Two looks of one control, one under the other: normal, then selected. */
export function twoStates(
  name: string,
  width: number,
  height: number,
  look: (selected: boolean) => string,
) {
  // `height` is that of one look, so the picture is twice as tall: a check box of 38 by 38 gives a
  // sheet of 38 by 76. `look` draws from its own zero point both times, as the second inner
  // picture is moved down by `height`.
  return picture(
    name,
    width,
    height * 2,
    // Each one in a picture of its own, so that no border reaches into the other look.
    `<svg width="${width}" height="${height}">${look(false)}</svg>` +
      `<svg y="${height}" width="${width}" height="${height}">${look(true)}</svg>`,
  );
}

export function controls(): Picture[] {
  return [...tabs(), ...fields(), ...bars(), ...folds()];
}

function tabs(): Picture[] {
  // The keys become part of the file names, and the words are drawn into the pictures. The space
  // between the two characters sets them apart on the tab.
  const labels = {
    daoju: '道 具',
    zhuangbei: '装 备',
    suipian: '碎 片',
    teshu: '特 殊',
    baoshi: '宝 石',
  };
  return [
    twoStates('tab.png', 132, 58, (selected) => tab(132, 58, selected)),
    twoStates('tab_wide.png', 176, 58, (selected) => tab(176, 58, selected)),
    ...Object.entries(labels).map(([file, text]) =>
      twoStates(
        `btn_${file}.png`,
        132,
        58,
        (selected) => tab(132, 58, selected) + tabLabel(text, 66, 38, selected),
      ),
    ),
  ];
}

/** A tag of lacquer; the selected one is paper and joins the page below it. */
function tab(w: number, h: number, selected: boolean): string {
  // The selected tab starts 5 higher than the normal one, though both looks have the same size.
  // The lower corners are square and lie on the picture's edge at `h`.
  const top = selected ? 2 : 7;
  const shape = `M3 ${h}V${top + 12}Q3 ${top} 15 ${top}H${w - 15}Q${w - 3} ${top} ${w - 3} ${top + 12}V${h}Z`;
  const face = selected
    ? down('#fffaea', '#f6e8c8', '#ecd7a9')
    : down('#7d2a20', '#521611', '#35100c');
  // The sides keep 3 away from the edge, since the widest stroke of 3.4 reaches 1.7 outwards and
  // would otherwise be cut off.
  return (
    `<path d="${shape}" fill="${palette.nightDeep}" stroke="${palette.nightDeep}" stroke-width="2"/>` +
    `<path d="${shape}" fill="${face}" stroke="${selected ? materials.bronze : down('#b98a48', '#6a4420')}" stroke-width="${selected ? 3.4 : 2.2}"/>` +
    (selected
      ? `<path d="M14 ${top + 6}H${w - 14}" stroke="${palette.cinnabar}" stroke-width="2.4" stroke-linecap="round" opacity=".75"/>`
      : `<path d="M14 ${top + 5}H${w - 14}" stroke="#e0a982" stroke-width="1" opacity=".5"/>`)
  );
}

function tabLabel(text: string, x: number, y: number, selected: boolean): string {
  // Dark letters on paper do without the second colour that the light ones on lacquer get; they
  // are also a little larger, 25 against 23.
  return selected
    ? caption(text, x, y, 25, '#7a2018')
    : caption(text, x, y, 23, '#e8cfa0', '#2b0f0b');
}

function fields(): Picture[] {
  // An empty `sign` leaves just the box, which is how the normal look is made. The rim is a box of
  // its own after the hollow, so the filter of the hollow does not act on it.
  const check = (color: string, sign: string) =>
    hollow(2, 2, 34, 34, 7, '#5a3c26') +
    box(2, 2, 34, 34, 7, `fill="none" stroke="${palette.bronze}" stroke-width="2"`) +
    (sign
      ? `<path d="${sign}" fill="none" stroke="${palette.nightDeep}" stroke-width="8" stroke-linecap="round" stroke-linejoin="round"/><path d="${sign}" fill="none" stroke="${color}" stroke-width="5" stroke-linecap="round" stroke-linejoin="round"/>`
      : '');
  const verdict = (sign: string, color: string) =>
    `<circle cx="17" cy="17" r="14" fill="${down(tint(color, 0.35), color, tint(color, -0.35))}" stroke="${palette.nightDeep}" stroke-width="1.6"/>` +
    `<path d="${sign}" fill="none" stroke="#fff6e0" stroke-width="4" stroke-linecap="round" stroke-linejoin="round"/>`;
  // In `btn_tf.png` the normal look is the tick on green and the selected one the cross on red,
  // the reverse of `check.png`, where selected means ticked.
  return [
    twoStates('check.png', 38, 38, (selected) =>
      check('#8fe0a8', selected ? 'M10 19L17 27L30 10' : ''),
    ),
    twoStates('btn_tf.png', 34, 34, (selected) =>
      selected
        ? verdict('M12 12L22 22M22 12L12 22', '#c8392b')
        : verdict('M10 17L15 23L24 11', '#3f9a62'),
    ),
    picture(
      'input.png',
      80,
      50,
      hollow(2, 2, 76, 46, 8, '#3b2519') +
        box(2, 2, 76, 46, 8, `fill="none" stroke="${materials.bronzeFlat}" stroke-width="2"`),
    ),
    picture(
      'input_paper.png',
      80,
      50,
      hollow(2, 2, 76, 46, 8, '#fffaf0') +
        box(2, 2, 76, 46, 8, 'fill="none" stroke="#b08a55" stroke-width="1.6"'),
    ),
    picture(
      'sbtn_fuzhi.png',
      88,
      42,
      box(
        2,
        2,
        84,
        36,
        8,
        `fill="${down('#7cc3a4', palette.jade, palette.jadeDeep)}" filter="${emboss(2, 0.4, 0.3)}"`,
      ) +
        bronzeRim(2, 2, 84, 36, 8, 2) +
        caption('复制', 44, 28, 20, '#ffffff', '#123c2f'),
    ),
  ];
}

/**
 * The keys are the endings of the file names, as in `bar_jade.png`; a new entry adds a picture.
 */
const fills = { jade: '#57b58c', gold: '#eab146', red: '#dd5238', blue: '#4f97cf' };

function bars(): Picture[] {
  return [
    picture(
      'bar_back.png',
      60,
      24,
      hollow(1, 1, 58, 22, 11, '#2a1913') +
        box(1, 1, 58, 22, 11, `fill="none" stroke="${materials.bronzeFlat}" stroke-width="2"`),
    ),
    ...Object.entries(fills).map(([name, color]) =>
      picture(`bar_${name}.png`, 48, 16, barFill(48, 16, color)),
    ),
    picture(
      'slider_back.png',
      60,
      18,
      hollow(1, 3, 58, 12, 6, '#4a3020') +
        box(1, 3, 58, 12, 6, `fill="none" stroke="${palette.bronze}" stroke-width="1.4"`),
    ),
    picture('slider_knob.png', 40, 40, sliderKnob()),
    picture(
      'scroll_knob.png',
      12,
      48,
      box(2, 2, 8, 44, 4, `fill="${materials.bronzeFlat}" stroke="${palette.nightDeep}"`),
    ),
  ];
}

/** A rounded fill with a light along its upper half. */
function barFill(w: number, h: number, color: string): string {
  // Lying half a unit in, the outline of width 1 just fits the picture. At 48 by 16 the light runs
  // from x = 5.33 to 42.67 and from y = 3.2 to 6.72; a bar must be wider than two thirds of its
  // height for the light to have any width.
  return (
    box(
      0.5,
      0.5,
      w - 1,
      h - 1,
      h / 2,
      `fill="${down(tint(color, 0.45), color, tint(color, -0.35))}" stroke="${tint(color, -0.6)}"`,
    ) + box(h / 3, h * 0.2, w - (h * 2) / 3, h * 0.22, h * 0.11, 'fill="#ffffff" opacity=".4"')
  );
}

function sliderKnob(): string {
  // The disc is centred at 19 rather than 20 and ends at 36 with its stroke, which leaves 4 below
  // for the shadow.
  return (
    `<circle cx="20" cy="19" r="16" fill="${materials.bronze}" stroke="${palette.nightDeep}" stroke-width="2" filter="${shadow(2, 1.5, palette.nightDeep, 0.6)}"/>` +
    `<circle cx="20" cy="19" r="9" fill="${materials.jade}" stroke="${palette.nightDeep}" stroke-width="1.4" filter="${emboss(2, 0.5, 0.3)}"/>`
  );
}

function folds(): Picture[] {
  // Each arrow is stroked twice along the same path, 9 wide in deep jade and 5 wide in cream, so a
  // dark edge of 2 remains around it. The two arrows mirror each other about y = 32, the centre of
  // the discs.
  const fold = (name: string, arrow: string) =>
    picture(
      name,
      66,
      66,
      `<circle cx="33" cy="32" r="29" fill="${materials.bronze}" stroke="${palette.nightDeep}" stroke-width="2" filter="${shadow(2, 2, palette.nightDeep, 0.5)}"/>` +
        `<circle cx="33" cy="32" r="23" fill="${materials.jade}" stroke="${palette.nightDeep}" stroke-width="1.4" filter="${emboss(2, 0.4, 0.4)}"/>` +
        `<path d="${arrow}" fill="none" stroke="${palette.jadeDeep}" stroke-width="9" stroke-linecap="round" stroke-linejoin="round"/>` +
        `<path d="${arrow}" fill="none" stroke="${palette.cream}" stroke-width="5" stroke-linecap="round" stroke-linejoin="round"/>`,
    );
  return [
    fold('sbtn_zhankai.png', 'M22 27L33 38L44 27'),
    fold('sbtn_shouqi.png', 'M22 37L33 26L44 37'),
  ];
}

/** Plates behind texts, and everything that fills the whole stage. */
export function plates(): Picture[] {
  // One flat colour has no detail that stretching could distort. An opacity of 0.72 lets 28
  // percent of what lies beneath through; 1 hides it.
  const shade = (name: string, color: string, opacity: number) =>
    picture(name, 40, 40, `<rect width="40" height="40" fill="${color}" opacity="${opacity}"/>`);
  // The fading bands end in their own colour with alpha 00, so only the opacity changes towards
  // the sides and not the hue. In `xtpzdi.png` the ground is full from 18 to 82 percent, the lines
  // only from 30 to 70, so the lines fade out sooner.
  return [
    shade('zhezhao1.png', '#120a08', 0.72),
    shade('img_heidi.png', '#000000', 1),
    picture(
      'xtpzdi.png',
      300,
      40,
      `<rect width="300" height="40" fill="${across('#1a0d0a00', '#1a0d0ae6 18%', '#1a0d0ae6 82%', '#1a0d0a00')}"/>` +
        `<rect y="1" width="300" height="1.5" fill="${across('#e0b45c00', '#e0b45c 30%', '#e0b45c 70%', '#e0b45c00')}"/>` +
        `<rect y="37.5" width="300" height="1.5" fill="${across('#e0b45c00', '#e0b45c 30%', '#e0b45c 70%', '#e0b45c00')}"/>`,
    ),
    strip('tongjidi.png', '#e9d6ab'),
    strip('tongjidi1.png', '#f6ead0'),
    picture(
      'coin_plate.png',
      130,
      38,
      hollow(2, 3, 126, 32, 16, '#1f120ecc') +
        box(2, 3, 126, 32, 16, `fill="none" stroke="${materials.bronzeFlat}" stroke-width="1.8"`),
    ),
    picture('btn_add.png', 34, 34, addSign()),
    badge('vip.png', 'crown', '#c8392b'),
    badge('svip.png', 'imperial-crown', '#7f4bb0'),
    picture('divider.png', 200, 12, divider()),
    ...tipHeads(),
    picture('slot.png', 106, 106, emptySlot()),
    picture('img_select.png', 120, 120, glowFrame()),
    picture('img_null.png', 220, 190, emptyBox()),
    ...gears(),
    picture('icon_unknow.jpg', 92, 92, unknown()),
  ];
}

function strip(name: string, color: string): Picture {
  // The colour stays full up to 70 percent and then thins out to alpha `66`, which is 40 percent.
  // As these digits are appended, `color` has to be a six-digit hex value.
  return picture(
    name,
    320,
    38,
    box(1, 1, 318, 36, 6, `fill="${across(`${color}`, `${color} 70%`, `${color}66`)}"`) +
      box(1, 1, 318, 36, 6, 'fill="none" stroke="#b8925a" stroke-width="1" opacity=".5"'),
  );
}

function addSign(): string {
  return (
    `<circle cx="17" cy="17" r="14.5" fill="${materials.jade}" stroke="${palette.nightDeep}" stroke-width="1.6" filter="${emboss(2, 0.4, 0.4)}"/>` +
    `<circle cx="17" cy="17" r="13" fill="none" stroke="${palette.bronzeLight}" stroke-width="1.6"/>` +
    '<path d="M17 9.5V24.5M9.5 17H24.5" stroke="#fffbe9" stroke-width="4.4" stroke-linecap="round"/>'
  );
}

/** The crown stands left; the number is written right of it. */
function badge(name: string, crown: string, color: string): Picture {
  // The crown is drawn last and covers the plate's left end up to x = 35, so a number has the
  // space from there to about 82, where the tip begins. The bronze stroke of 2 over the dark one
  // of 3 leaves half a unit of dark on each side.
  return picture(
    name,
    92,
    36,
    `<path d="M18 5H82L90 18L82 31H18Z" fill="${down(tint(color, 0.3), color, tint(color, -0.45))}" stroke="${palette.nightDeep}" stroke-width="3"/>` +
      `<path d="M18 5H82L90 18L82 31H18Z" fill="none" stroke="${materials.bronze}" stroke-width="2"/>` +
      relief(crown, 1, 1, 34, '#f0bb45'),
  );
}

function divider(): string {
  // Line and diamond share the middle height of 6: the line fills 5 to 7, the diamond 0 to 12, and
  // it covers the line where they cross.
  return (
    `<rect y="5" width="200" height="2" fill="${across('#a9793f00', '#a9793f 25%', '#a9793f 75%', '#a9793f00')}"/>` +
    `<path d="M100 0L108 6L100 12L92 6Z" fill="${materials.bronze}" stroke="${palette.bronzeDark}"/>`
  );
}

/** Heads and title strips of tips, by quality; there is none for purple. */
function tipHeads(): Picture[] {
  // Each key starts two file names, so `lv` gives `lvse.png` for the head and `lvbiao.png` for the
  // strip, eight pictures in all. The colours must be six-digit hex values, because the glow in
  // the head appends its alpha to them.
  const colors = { lv: '#3f8f66', lan: '#4a71b8', cheng: '#c0812c', hong: '#b83a2e' };
  // The glow is centred at (110, 60), left of the middle, and larger than the head is high, so the
  // picture's edge cuts it. The strip has a notch of 18 on the right; its lines end at 294 because
  // the slanting edge is already at 297.5 where they run.
  return Object.entries(colors).flatMap(([name, color]) => [
    picture(
      `${name}se.png`,
      520,
      140,
      box(
        2,
        2,
        516,
        136,
        10,
        `fill="${down(mix(color, '#ffffff', 0.12), mix(color, '#1c100c', 0.45), mix(color, '#1c100c', 0.72))}"`,
      ) +
        `<ellipse cx="110" cy="60" rx="190" ry="90" fill="${round(`${tint(color, 0.5)}77`, `${color}00`)}"/>`,
    ),
    picture(
      `${name}biao.png`,
      300,
      44,
      `<path d="M0 4H300L282 22L300 40H0Z" fill="${across(tint(color, -0.15), color, tint(color, -0.4))}" filter="${sunk(1, 2, 0.3)}"/>` +
        `<path d="M0 6.5H294M0 37.5H294" stroke="${palette.bronzeLight}" stroke-width="1.4" opacity=".8"/>`,
    ),
  ]);
}

function emptySlot(): string {
  // Three boxes, each inside the one before, leave a dark edge of 1.5 and a brown rim of 3.5
  // around a hollow of 94 by 94.
  return (
    box(1, 1, 104, 104, 9, `fill="${palette.nightDeep}"`) +
    box(2.5, 2.5, 101, 101, 8, `fill="${down('#8d7049', '#5a4028')}"`) +
    hollow(6, 6, 94, 94, 6, '#33211a')
  );
}

function glowFrame(): string {
  // Without a fill the middle stays open for what is selected. The wide ring reaches from 5 to
  // 115, so 5 units are left outside for its glow; the narrow ring on top lets 2.3 of the wide one
  // show on either side.
  const ring = (color: string, width: number) =>
    box(9, 9, 102, 102, 10, `fill="none" stroke="${color}" stroke-width="${width}"`);
  return `<g filter="${shadow(0, 4, '#ffdf80', 1)}">${ring('#b8321c', 8)}</g>${ring('#ffdf80', 3.4)}`;
}

/** An empty bamboo basket: nothing to show here. */
function emptyBox(): string {
  // Basket, shadow and words share the middle x = 110. The shadow comes first so that the basket,
  // whose square ends at y = 144, stands on it.
  return (
    `<ellipse cx="110" cy="150" rx="86" ry="14" fill="#3a2418" opacity=".18"/>` +
    `<g opacity=".75">${relief('basket', 50, 24, 120, '#c09a62')}</g>` +
    caption('空空如也', 110, 182, 24, '#9a7a50')
  );
}

function gears(): Picture[] {
  const gear = (name: string, size: number, teeth: number, color: string) => {
    const c = size / 2;
    const r = size * 0.38;
    // One tooth at the top, turned about the centre in equal steps: 30 degrees for 12 teeth, 40
    // for 9. At size 120 it reaches from 3.6 to 22.8 while the wheel begins at 14.4, so it
    // overlaps the wheel and no gap opens between them.
    const cogs = Array.from({ length: teeth }, (_, i) =>
      box(
        c - size * 0.055,
        size * 0.03,
        size * 0.11,
        size * 0.16,
        3,
        `transform="rotate(${(360 / teeth) * i} ${c} ${c})"`,
      ),
    ).join('');
    const hole = r * 0.45;
    // Each circle consists of two half arcs, as a single arc cannot close on its own start. The
    // even-odd rule leaves the inner one open as the hole for the axle.
    const wheel = `<path fill-rule="evenodd" d="M${c - r} ${c}a${r} ${r} 0 1 0 ${r * 2} 0a${r} ${r} 0 1 0 ${-r * 2} 0M${c - hole} ${c}a${hole} ${hole} 0 1 0 ${hole * 2} 0a${hole} ${hole} 0 1 0 ${-hole * 2} 0"/>`;
    // Teeth and wheel carry no fill of their own and take it from the group around them. That lets
    // the same text serve twice: dark with a stroke of 4, which stands out by 2 as the outline,
    // then in the gear's colour. The dashed ring at 0.74 of the radius lies between the hole at
    // 0.45 and the rim.
    return picture(
      name,
      size,
      size,
      `<g fill="${palette.nightDeep}" stroke="${palette.nightDeep}" stroke-width="4">${cogs}${wheel}</g>` +
        `<g filter="${emboss(2.5, 0.5, 0.4)}"><g fill="${color}">${cogs}${wheel}</g></g>` +
        `<circle cx="${c}" cy="${c}" r="${r * 0.74}" fill="none" stroke="${palette.bronzeDark}" stroke-width="2" stroke-dasharray="5 4"/>`,
    );
  };
  return [gear('chilun1.png', 120, 12, palette.bronze), gear('chilun2.png', 84, 9, palette.jade)];
}

function unknown(): string {
  // The sign of 60 starts at 16 and so is centred in the 92 of the picture; its group makes it
  // faint without touching the ground.
  return (
    `<rect width="92" height="92" rx="6" fill="${down('#4a3a2e', '#2a1d17')}"/>` +
    `<g opacity=".55">${glyph('cloud-ring', 16, 16, 60, '#b99c72')}</g>`
  );
}

import { readRows } from '../../tables/readRows';
import { tint } from '../color';
import { relief } from '../icons';
import { lettering } from '../lettering';
import { type Picture, picture } from '../Picture';
import { down, frayed, round } from '../paint';
import { box, materials, palette } from '../theme';

/** What lies on a battlefield around the figures. */
export function battleMarks(): Picture[] {
  return [
    picture('vs.png', 96, 92, versus()),
    picture(
      'energy.png',
      14,
      14,
      `<path d="M7 1L13 7L7 13L1 7Z" fill="${down('#fffbe0', '#ffc94a 50%', '#d8702a')}" stroke="${palette.nightDeep}" stroke-width="1.6"/>`,
    ),
    picture('reserves.png', 78, 32, plate('替补', palette.lacquer)),
    picture('fallen.png', 84, 50, stamp('阵亡', '#8d8078')),
    picture('fighting.png', 84, 50, stamp('出战', '#e0503a')),
  ];
}

function versus(): string {
  return (
    `<circle cx="48" cy="46" r="44" fill="${round('#ffd98aaa', '#ff9a4a44 60%', '#ff9a4a00')}"/>` +
    lettering('战', 48, 70, { size: 66, fill: down('#fffbe0', '#ffc04a 50%', '#e0431f') })
  );
}

function plate(text: string, color: string): string {
  return (
    box(2, 2, 74, 27, 7, `fill="${color}" stroke="${palette.nightDeep}" stroke-width="2.4"`) +
    box(4, 4, 70, 23, 5, `fill="none" stroke="${palette.bronze}" stroke-width="1.4"`) +
    lettering(text, 39, 24, { size: 23 })
  );
}

/** A seal that is pressed on a portrait. */
export function stamp(text: string, color: string): string {
  return (
    `<g transform="rotate(-9 42 25)">${box(7, 7, 70, 36, 6, `fill="#1c0f0ccc" stroke="${color}" stroke-width="3.4"`)}` +
    `${lettering(text, 42, 35, { size: 28, fill: tint(color, 0.35), stroke: palette.nightDeep })}</g>`
  );
}

/** Speech of the fighters and of those who walk on maps, and the bars over their heads. */
export function overFigures(): Picture[] {
  const mana = down('#a8e0ff', '#3f8fe0', '#1f4f9a');
  return [
    picture('bubble1.png', 90, 64, bubble(90, 64, 26, 10, materials.paper, palette.ink)),
    picture('bg_qipao.png', 130, 64, bubble(130, 64, 50, 11, '#2a1814e6', palette.bronze)),
    picture('bg_xueliang_xiao.png', 64, 6, box(0, 0, 64, 6, 1, `fill="${palette.nightDeep}"`)),
    picture('xuetiao_lan.png', 64, 6, box(0, 1, 64, 4, 0, `fill="${mana}"`)),
    picture('ditu_bian1.png', 200, 24, mapEdge(200, 24, false)),
    picture('ditu_bian2.png', 24, 200, mapEdge(24, 200, true)),
  ];
}

/** The tip points down at `x`, as far below the body as `tip`. */
function bubble(w: number, h: number, x: number, tip: number, fill: string, rim: string): string {
  const foot = h - tip;
  const shape = `M12 2H${w - 12}Q${w - 2} 2 ${w - 2} 12V${foot - 10}Q${w - 2} ${foot} ${w - 12} ${foot}H${x + 9}L${x} ${h - 1}L${x - 5} ${foot}H12Q2 ${foot} 2 ${foot - 10}V12Q2 2 12 2Z`;
  return `<path d="${shape}" fill="${fill}" stroke="${rim}" stroke-width="2.4" stroke-linejoin="round"/>`;
}

/** A bar of dark wood with a bronze line, turned towards the map. */
function mapEdge(w: number, h: number, upright: boolean): string {
  const line = upright ? box(3, 0, 3, h, 0, `fill="${palette.bronze}"`) : '';
  return (
    `<rect width="${w}" height="${h}" fill="${palette.night}"/>` +
    (line || box(0, 3, w, 3, 0, `fill="${palette.bronze}"`))
  );
}

/** Marks of roles, and the words that fly up when somebody gets a status. */
export function battleSigns(): Picture[] {
  return [
    picture(
      'yingzi.png',
      110,
      34,
      `<ellipse cx="55" cy="17" rx="53" ry="15" fill="${round('#000000a0', '#00000070 50%', '#00000000')}"/>`,
    ),
    picture('art_guishu.png', 53, 48, relief('laurel-crown', 3, 1, 46, '#e8b43c')),
    ...statusWords(),
  ];
}

/** The name of each status in the colour of its icon. */
function statusWords(): Picture[] {
  const icons = readRows('icons');
  const words = new Map(readRows('mydb_status_tbl').map((row) => [row.状态触发飘字, row]));
  return Array.from(words, ([name, row]) => {
    const { color } = icons.find((icon) => `${icon.name}.png` === row.状态图标)!;
    return picture(name, 84, 39, `<g transform="scale(.63)">${inkWord(row.状态名称, color!)}</g>`);
  });
}

/** Lettering on a stroke of ink. */
function inkWord(text: string, color: string): string {
  const fill = down('#ffffff', `${tint(color, 0.55)} 60%`, tint(color, 0.2));
  return (
    `<path d="M8 34C20 12 60 16 124 20C118 34 122 44 112 48C70 54 26 52 8 34Z" fill="${palette.nightDeep}" opacity=".6" filter="${frayed(14, 9, 3)}"/>` +
    lettering(text, 66, 46, { size: 42, fill, stroke: tint(color, -0.75), width: 8 })
  );
}

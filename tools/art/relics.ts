import { type Picture, picture } from './Picture';
import { across, ball, down, emboss, round } from './paint';
import { palette } from './theme';

/** Relics by the last digits of their models, each about 180 high around (0, 0). */
export const relics: Record<string, { draw: () => string; light: string }> = {
  '001': { draw: () => sword('#d8402a', '#ffb45a'), light: '#ff9a4a' },
  '002': { draw: iceVessel, light: '#8fe0ff' },
  '003': { draw: bell, light: '#a8f0a0' },
  '004': { draw: hammer, light: '#c9a0ff' },
  '005': { draw: mirror, light: '#c9c9ff' },
  // The first one in its finest dress.
  101: { draw: () => wings('#f08a3a', '#c8322a') + sword('#c8322a', '#ffe08a'), light: '#ffc04a' },
  102: { draw: () => wings('#7fc4f0', '#3a6ac8') + iceVessel(), light: '#b0f0ff' },
};

const own = ['001', '002', '003', '004', '005'];

/** The relics as cells and tips show them, as medals to choose one, and their skins. */
export function relicIcons(): Picture[] {
  const relic = (name: string, id: string, size: number, ground = '') =>
    picture(
      `${name}.png`,
      size,
      size,
      `${ground}<g transform="translate(${size / 2} ${size / 2}) scale(${size / 195})">${relics[id]!.draw()}</g>`,
    );
  return [
    ...own.map((id, index) => relic(`relic${index + 1}`, id, 92)),
    ...own.map((id, index) => medal(`img_shenqi${index + 1}.png`, relics[id]!)),
    ...['101', '102'].map((id) => relic(`relic${id}`, id, 260)),
  ];
}

function medal(name: string, { draw, light }: { draw: () => string; light: string }): Picture {
  return picture(
    name,
    104,
    104,
    `<circle cx="52" cy="52" r="49" fill="${gold}" ${rim} filter="${emboss(2, 0.4, 0.3)}"/>` +
      `<circle cx="52" cy="52" r="41" fill="${round(light, '#4a2a3a 62%', '#1f1018')}" stroke="${palette.ink}" stroke-width="2"/>` +
      `<g transform="translate(52 52) scale(.38)">${draw()}</g>`,
  );
}

const rim = `stroke="${palette.ink}" stroke-width="5" stroke-linejoin="round"`;
const gold = down('#fff0b8', '#e9b048 45%', '#9a6224');
const bronze = down('#e9d19a', '#a9793c 55%', '#5c3b1c');

function sword(color: string, shine: string): string {
  return (
    `<path d="M0-92L17-66L13 30H-13L-17-66Z" fill="${across('#fff4e0', shine, color)}" ${rim}/>` +
    `<path d="M0-82V26" stroke="${palette.ink}" stroke-width="2.4" opacity=".6"/><path d="M-7-60L-5 22" stroke="#ffffff" stroke-width="4" opacity=".8"/>` +
    `<path d="M0 22C20 22 34 14 48 22C44 36 24 42 0 42S-44 36-48 22C-34 14-20 22 0 22Z" fill="${gold}" ${rim}/>` +
    `<path d="M-8 42H8V76H-8Z" fill="${color}" ${rim}/><path d="M-8 52L8 48M-8 62L8 58M-8 72L8 68" stroke="#f6dc9a" stroke-width="3"/>` +
    `<circle cy="84" r="11" fill="${gold}" ${rim}/><circle cy="32" r="8" fill="${ball('#ffd0c0', '#e0382a', '#7a1410')}" stroke="${palette.ink}" stroke-width="3"/>`
  );
}

function wings(color: string, end: string): string {
  const wing =
    `<path d="M10 26C40 20 60-10 84-50C92-20 84 4 70 20C84 14 92 14 96 12C90 34 70 48 44 48C28 48 16 40 10 26Z" fill="${down('#ffe9a0', color, end)}" ${rim}/>` +
    '<path d="M24 32C46 24 62 4 76-20M30 40C52 36 68 28 82 20" fill="none" stroke="#fff3c8" stroke-width="3"/>';
  return `${wing}<g transform="scale(-1 1)">${wing}</g>`;
}

/** A square vessel full of ice that never melts. */
function iceVessel(): string {
  const shard = (x: number, h: number, lean: number) =>
    `<path transform="translate(${x}-6) rotate(${lean})" d="M-13 10L-15 ${-h * 0.7}L0 ${-h}L14 ${-h * 0.62}L12 10Z" fill="${across('#ffffff', '#9fe4ff', '#3f8fd0')}" ${rim}/>`;
  return (
    shard(-32, 54, -16) +
    shard(34, 60, 14) +
    shard(0, 84, -2) +
    `<path d="M-62-8H62L52 58H-52Z" fill="${bronze}" ${rim}/><path d="M-70-18H70V0H-70Z" fill="${gold}" ${rim}/>` +
    `<path d="M-46 58V80H-30V58M46 58V80H30V58" fill="${bronze}" ${rim}/>` +
    '<path d="M-40 14H-16V30H-28M40 14H16V30H28M-10 14V40H10V14" fill="none" stroke="#5fe0d0" stroke-width="5"/>'
  );
}

function bell(): string {
  return (
    `<path d="M-16-70C-16-96 16-96 16-70" fill="none" stroke="${palette.ink}" stroke-width="17"/><path d="M-16-70C-16-96 16-96 16-70" fill="none" stroke="#c99a4a" stroke-width="8"/>` +
    `<path d="M-34-68C-20-76 20-76 34-68C46-40 48 10 62 56C30 66-30 66-62 56C-48 10-46-40-34-68Z" fill="${down('#c4f0c0', '#4f9f6a 50%', '#1f5a40')}" ${rim}/>` +
    `<path d="M-64 54C-30 66 30 66 64 54L66 70C30 84-30 84-66 70Z" fill="${gold}" ${rim}/>` +
    '<path d="M-41-30C-16-22 16-22 41-30M-47 8C-18 17 18 17 47 8" fill="none" stroke="#f0d88a" stroke-width="5"/>' +
    '<path d="M0-16C18-10 18 2 0 8C-18 2-18-10 0-16ZM0-16V8" fill="#e6ffc2" stroke="#1f5a40" stroke-width="2.4"/>' +
    '<path d="M-26-60C-32-30-34 10-44 48" fill="none" stroke="#ffffff" stroke-width="6" stroke-linecap="round" opacity=".5"/>'
  );
}

function hammer(): string {
  return (
    `<g transform="rotate(24)"><path d="M-8-40H8V92H-8Z" fill="${across('#c98f5a', '#6a3f24')}" ${rim}/><path d="M-8 60L8 54M-8 74L8 68" stroke="#f0c878" stroke-width="4"/>` +
    `<path d="M-62-80H62L70-66V-26L62-12H-62L-70-26V-66Z" fill="${down('#d9c4ff', '#7a4fc4 50%', '#3a2070')}" ${rim}/>` +
    `<path d="M-62-80H-40V-12H-62L-70-26V-66ZM62-80H40V-12H62L70-26V-66Z" fill="${gold}" ${rim}/></g>` +
    `<path d="M26-78L-12-36H10L-8 2L40-46H18L38-74Z" fill="${down('#ffffff', '#fff07a')}" stroke="${palette.ink}" stroke-width="4" stroke-linejoin="round"/>`
  );
}

function mirror(): string {
  return (
    `<path d="M-10 58C-30 70-26 86-40 92M10 58C30 70 26 86 40 92" fill="none" stroke="${palette.ink}" stroke-width="13" stroke-linecap="round"/><path d="M-10 58C-30 70-26 86-40 92M10 58C30 70 26 86 40 92" fill="none" stroke="#8f6fd0" stroke-width="7" stroke-linecap="round"/>` +
    `<circle cy="-10" r="72" fill="${gold}" ${rim} filter="${emboss(3, 0.4, 0.3)}"/>` +
    `<circle cy="-10" r="55" fill="${round('#f4f2ff', '#9a9ee0 60%', '#3a3c84')}" ${rim}/>` +
    '<path d="M14-46A38 38 0 1 0 30 10A32 32 0 1 1 14-46Z" fill="#fffbe0" opacity=".95"/>' +
    '<circle cx="24" cy="-22" r="4" fill="#ffffff"/><circle cx="34" cy="-4" r="2.6" fill="#ffffff"/>' +
    [0, 60, 120, 180, 240, 300]
      .map(
        (turn) =>
          `<circle cy="-63" r="4.6" fill="#c8402a" stroke="${palette.ink}" stroke-width="2" transform="translate(0 -10) rotate(${turn})"/>`,
      )
      .join('')
  );
}

/*
 * Composes the clan's hall in front of an evening vista, with a forecourt, two pines and two
 * lanterns. It has its own size, apart from the battle scenes.
 */
import { blur, down } from '../paint';
import { palette } from '../theme';
import { lantern } from './buildings';
import { at } from './ground';
import { landmarks } from './landmarks';
import { pine } from './plants';
import { vista } from './vista';

const [width, height] = [646, 300];

/** The hall of a clan in the evening, behind its forecourt. */
export function clanCourt(): string {
  const air = {
    sky: ['#2f5566', '#c98f6c', '#fbdca4'],
    mountain: '#6f7d74',
    light: '#fff2cc',
    seed: 4,
  } as const;
  const posts = [44, 602].map((x) => at(x, 160, lantern(34)));
  // The path widens from 122 to 258 towards the viewer. The blurred shadow precedes the hall that
  // stands on it. The frame comes last, inset by half its stroke of 4, so it ends exactly at the
  // edge.
  return [
    vista(width, height, air),
    `<path d="M0 236H${width}V${height}H0Z" fill="${down('#c9ab7c', '#8a6a48')}"/>`,
    `<path d="M262 236H384L452 ${height}H194Z" fill="${down('#e6cf9f', '#b89462')}"/>`,
    at(104, 250, pine(150, '#3f6b50', '#5a3a28', 3)),
    at(548, 250, pine(164, '#3f6b50', '#5a3a28', 8)),
    `<ellipse cx="323" cy="244" rx="190" ry="12" fill="#2b1712" opacity=".4" filter="${blur(4)}"/>`,
    at(323, 244, landmarks.imgClan(), 1.02),
    posts.join(''),
    `<rect x="2" y="2" width="${width - 4}" height="${height - 4}" rx="10" fill="none" stroke="${palette.bronze}" stroke-width="4"/>`,
  ].join('');
}

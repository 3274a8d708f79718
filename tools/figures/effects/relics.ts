import { relics } from '../../art/relics';
import type { Piece } from '../skeleton/packPieces';
import type { Effect } from './Effect';
import { glow, halo, motes, spark, wave } from './lights';

/** A relic as it floats and as it casts; (0, 0) is its middle. */
export interface RelicMotions {
  idle: Effect;
  cast1: Effect;
}

/** Seconds of a cast; it takes effect half a second before the end. */
const castTime = 1.1;

/** How far a cast has come, from gathering to the blow and back to rest. */
const swell = (time: number) => Math.sin(Math.min(1, time * 1.8) * Math.PI);

export function relicMotions(id: string): RelicMotions {
  const { draw, light } = relics[id.slice(-3)]!;
  const relic: Piece = { name: 'relic', svg: draw(), box: [-110, -110, 220, 220] };
  const pieces = [relic, halo, spark];
  const sparks = motes(0, 90, 150, 190, 5, light);
  const calm: Effect = {
    length: 2.4,
    pieces,
    movers: [
      glow(0, 0, light, 6),
      { piece: 'halo', x: 0, y: 0, light, alpha: () => 0 },
      {
        piece: 'relic',
        x: 0,
        y: 0,
        move: (time) => ({ y: 8 * wave(time), turn: 3 * wave(time + 0.2) }),
      },
      ...sparks,
    ],
  };
  const cast: Effect = {
    length: castTime,
    pieces,
    movers: [
      { ...glow(0, 0, light, 8), alpha: (time) => 0.6 + 0.4 * swell(time) },
      {
        piece: 'halo',
        x: 0,
        y: 0,
        light,
        move: (time) => ({ turn: 200 * time, scaleX: 0.7 + 0.6 * time, scaleY: 0.7 + 0.6 * time }),
        alpha: (time) => Math.sin(time * Math.PI),
      },
      {
        piece: 'relic',
        x: 0,
        y: 0,
        move: (time) => {
          const grown = 1 + 0.45 * swell(time);
          return {
            y: -34 * swell(time),
            turn: 360 * Math.min(1, time * 1.8),
            scaleX: grown,
            scaleY: grown,
          };
        },
      },
      ...sparks,
    ],
  };
  return { idle: calm, cast1: cast };
}

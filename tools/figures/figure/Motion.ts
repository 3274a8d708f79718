import type { Pose } from './Pose';

/** What the face does besides looking: the number of the picture that lies over eyes and mouth. */
export const faces = { open: -1, closed: 0, hurt: 1, shout: 2 } as const;

export type Face = keyof typeof faces;

/** A recipe of an animation, good for every figure. */
export interface Motion {
  /** Seconds. */
  length: number;
  /** The second in which a blow lands, a missile leaves, or help arrives; none for other motions. */
  impact?: number;
  loop?: boolean;
  /** Seconds in which the motion before fades into it. */
  fade?: number;
  /**
   * When what holds: "0 0, .2 -15, .8 0" is no turn at the start, -15 after 0.2 seconds and none at
   * the end. What is not named stays as it is drawn.
   */
  keys: { [Channel in keyof Pose]?: string };
  /** From which second on the face is which: ".2 shout, .6 open"; open at first. */
  face?: string;
  /** From which second on the free arm lies before the body: ".2 before, .6 behind". */
  reach?: string;
}

/** The moments and words of such a text. */
export function readKeys(text: string): [time: number, word: string][] {
  return text.split(',').map((key) => {
    const [time = '', word = ''] = key.trim().split(' ');
    if (!Number.isFinite(Number(time)) || word === '') throw new Error(`Wrong keys: "${text}"`);
    return [Number(time), word];
  });
}

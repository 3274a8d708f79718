import type { Point } from '#engine';

interface Sector {
  /** Angles up to this one, which is included. */
  to: number;
  dir: number;
  angle: number;
}

/** The straight directions take 30 degrees each, the diagonal ones 60. */
const sectors: readonly Sector[] = [
  { to: -165, dir: 6, angle: 180 },
  { to: -105, dir: 7, angle: -135 },
  { to: -75, dir: 0, angle: -90 },
  { to: -15, dir: 1, angle: -45 },
  { to: 15, dir: 2, angle: 0 },
  { to: 75, dir: 3, angle: 45 },
  { to: 105, dir: 4, angle: 90 },
  { to: 165, dir: 5, angle: 135 },
  { to: 180, dir: 6, angle: 180 },
];

/**
 * Chance and geometry. Angles are degrees from -180 to 180, 0 points right and 90 down; directions
 * go clockwise from 0, which is up, to 7.
 */
export class MyMath {
  /** A whole number between the two, both included. */
  static getRandomInt(min: number, max: number): number {
    return Math.floor(Math.random() * (max - min + 1)) + min;
  }

  static getAngleByTwoPoint(p1: Point, p2: Point): number {
    return (MyMath.getRadianByTwoPoint(p1, p2) * 180) / Math.PI;
  }

  static getRadianByTwoPoint(p1: Point, p2: Point): number {
    return Math.atan2(p2.y - p1.y, p2.x - p1.x);
  }

  static getDirByAngle(angle: number): number {
    return sectorOf(angle).dir;
  }

  static getDirByTwoPoint(p1: Point, p2: Point): number {
    return MyMath.getDirByAngle(MyMath.getAngleByTwoPoint(p1, p2));
  }

  /** The middle angle of the direction that an angle falls into. */
  static getSimilarAngleByAngle(angle: number): number {
    return sectorOf(angle).angle;
  }

  static getSimilarAngleByTwoPoint(p1: Point, p2: Point): number {
    return MyMath.getSimilarAngleByAngle(MyMath.getAngleByTwoPoint(p1, p2));
  }

  static getDistanceByTwoPoint(p1: Point, p2: Point): number {
    return Math.hypot(p2.x - p1.x, p2.y - p1.y);
  }
}

function sectorOf(angle: number): Sector {
  return sectors.find(({ to }) => angle <= to) ?? sectors[0]!;
}

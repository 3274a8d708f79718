import { foes } from './adventure';
import type { ComputedRow, Read } from './tables';

const floors = 15;
const guards = 4;

/**
 * The stage of the adventure whose foes are as strong. Each of them meets a single hero here, so the last
 * ones are far from the end of the adventure.
 */
export const stageOfFloor = (floor: number) => 14 + 4 * floor;

/** Who watches over each floor: foes that players know from the stages before. */
export function dreamFloors(read: Read): ComputedRow[] {
  const all = foes(read);
  return Array.from({ length: floors }, (_, index) => {
    const floor = index + 1;
    const stage = stageOfFloor(floor);
    const near = all.filter(({ 等级: level }) => Number(level) <= stage);
    const kinds = new Map(near.map((foe) => [foe.展示模型, foe]));
    const strongest = [...kinds.values()].sort((a, b) => powerOf(b) - powerOf(a));
    const [boss, ...others] = strongest.filter(({ 等级: level }) => Number(level) > stage - 10);
    const watch = others.slice(0, guards).reverse();
    return {
      层数: floor,
      精英配置: watch.map(({ 怪物ID: id }, order) => `${id}_${order + 1}`).join('|'),
      boss配置: `${boss!.怪物ID}_1`,
      边框显示: [...watch.map((_, place) => `foe_${place + 1}.png`), 'foe_boss.png'].join('|'),
    };
  });
}

const powerOf = ({ 展示战力: power }: ComputedRow) => Number(power);

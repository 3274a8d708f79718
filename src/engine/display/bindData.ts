import type { Sprite } from './Sprite';

/**
 * Gives each field of a record to the child of that name: a plain value to the property that the
 * child's class names for it, a record to the child's properties one by one.
 */
export function bindData(node: Sprite, record: unknown): void {
  if (!isRecord(record)) return;
  for (const [name, value] of Object.entries(record)) {
    const child = node.childByName(name);
    if (!child) continue;
    if (isRecord(value)) Object.assign(child, value);
    else if (child.dataProperty) Object.assign(child, { [child.dataProperty]: value });
  }
}

function isRecord(value: unknown): value is Record<string, unknown> {
  return typeof value === 'object' && value !== null && !Array.isArray(value);
}

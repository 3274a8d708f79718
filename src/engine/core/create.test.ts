import { expect, test } from 'vitest';
import { create } from './create';

class Base {
  constructor(readonly name: string) {}

  setUp(): void {
    this.makeParts();
  }

  protected makeParts(): void {}
}

class Panel extends Base {
  parts: string[] = [];

  protected override makeParts(): void {
    this.parts.push(`${this.name} part`);
  }
}

test('what a hook stores in a field of the subclass is still there afterwards', () => {
  expect(create(Panel, 'bag').parts).toEqual(['bag part']);
});

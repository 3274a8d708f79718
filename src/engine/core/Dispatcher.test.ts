/*
 * Checks who hears an event of `Dispatcher`, in which order and how often, above all when
 * listeners change the list while it is being walked. `listener` makes objects that write to a
 * shared `log`, emptied before each test, so the log's order is the order of the calls.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { Dispatcher, type events } from './Dispatcher';
import { setErrorSink } from './errors';

class Source extends Dispatcher {
  declare readonly [events]: { x: unknown; y: unknown };
}

let source: Source;
let log: string[];

beforeEach(() => {
  source = new Source();
  log = [];
});

/** A listener that notes its name and then changes the others. */
function listener(name: string, change?: () => void) {
  return {
    hear(data: unknown): void {
      log.push(`${name}${data ?? ''}`);
      change?.();
    },
  };
}

test('listeners run in the order of adding; the same one again keeps its place', () => {
  const [a, b] = [listener('a'), listener('b')];
  // The second `on` for `a` under 'x' finds the existing entry, so one `off` is enough to remove
  // it.
  source.on('x', a, a.hear).on('x', b, b.hear).on('x', a, a.hear).on('y', a, a.hear);
  expect(source.event('x', 1)).toBe(true);
  source.off('x', a, a.hear);
  source.event('x');
  source.offAll('x');
  expect(source.event('x')).toBe(false);
  expect(source.hasListener('y')).toBe(true);
  expect(log).toEqual(['a1', 'b1', 'b']);
});

test('removed while the event runs: no longer; added: from the next one on', () => {
  const late = listener('late');
  const gone = listener('gone');
  const changer = listener('changer', () => {
    source.off('x', gone, gone.hear);
    source.on('x', late, late.hear);
  });
  const back = listener('back');
  // Taking `back` off clears the old entry, which the running event still holds; the new entry is
  // only in the replaced list, so this event passes `back` over.
  const renewer = listener('renewer', () => {
    source.off('x', back, back.hear).on('x', back, back.hear);
  });
  source.on('x', changer, changer.hear).on('x', gone, gone.hear);
  source.on('x', renewer, renewer.hear).on('x', back, back.hear);
  source.event('x');
  expect(log).toEqual(['changer', 'renewer']);
  log.length = 0;
  source.offAll('x').on('x', back, back.hear);
  source.event('x');
  expect(log).toEqual(['back']);
});

test('a listener added again while the event runs is still heard, in its place', () => {
  const again = listener('again');
  // Without an `off` in between, `on` keeps the entry and sets only its `once` flag, so the walk
  // still finds it active.
  const first = listener('first', () => source.on('x', again, again.hear));
  const last = listener('last');
  source.on('x', first, first.hear).on('x', again, again.hear).on('x', last, last.hear);
  source.event('x');
  expect(log).toEqual(['first', 'again', 'last']);
});

test('"once" runs once, also when it raises the event again or asks for the next', () => {
  let rounds = 0;
  const one = listener('one', () => {
    // The entry is dropped before its method is called, so this inner event finds no list and
    // returns at once.
    if (rounds++ === 0) source.event('x');
    else if (rounds === 2) source.once('x', one, one.hear);
  });
  source.once('x', one, one.hear);
  source.event('x');
  expect(log).toEqual(['one']);
});

test('an exception reaches whoever raised the event; a guarded one goes on', () => {
  const bad = listener('bad', () => {
    throw new Error('bad');
  });
  const other = listener('other');
  source.on('x', bad, bad.hear).on('x', other, other.hear);
  expect(() => source.event('x')).toThrow('bad');
  // `splice(0)` also empties the log for the second half.
  expect(log.splice(0)).toEqual(['bad']);

  const errors = vi.fn();
  setErrorSink(errors);
  source.eventGuarded('x');
  expect(log).toEqual(['bad', 'other']);
  expect(errors).toHaveBeenCalledOnce();
});

/*
 * Checks the addresses and bodies that `sendURLRequest` gives to the network, its failure path,
 * and numeric sorting. The network call is replaced, so an address can be compared right after
 * sending, while an answer has to be awaited.
 */
import { expect, test, vi } from 'vitest';
import { network } from '#engine';
import { SimAPI } from './SimAPI';
import { SortOpts } from './SortOpts';

// Each pair brings its own "&" at the end, and a url that already has a "?" is continued with "&".
test.each([
  ['http://h/a', { a: 1, b: '中 &' }, 'http://h/a?a=1&b=%E4%B8%AD%20%26&'],
  ['http://h/a', null, 'http://h/a?'],
  ['http://h/a?x=1', null, 'http://h/a?x=1&'],
])('a GET of %s with %o asks for %s', (url, args, asked) => {
  const fetch = vi.spyOn(network, 'fetch').mockResolvedValue(new Response('{}'));
  SimAPI.sendURLRequest(url, args);
  expect(fetch).toHaveBeenLastCalledWith(asked, expect.objectContaining({ method: 'GET' }));
});

test('a POST sends its text as it is; broken JSON is a failure', async () => {
  const fetch = vi.spyOn(network, 'fetch').mockResolvedValue(new Response('<html>'));
  const answered = vi.fn();
  // The promise's resolve function serves as the error callback, so the awaited value is the
  // failure message.
  const message = await new Promise((failed) => {
    SimAPI.sendURLRequest('http://h/a', '{"a":1}', 'json', answered, failed, 'post');
  });
  expect(fetch.mock.lastCall).toEqual([
    'http://h/a',
    expect.objectContaining({ method: 'POST', body: '{"a":1}' }),
  ]);
  expect(message).toBeTruthy();
  expect(answered).not.toHaveBeenCalled();
});

test('sorting by a number field counts texts by their value', () => {
  // Compared as texts the order would be 1, '10', 9, since "10" sorts before "9".
  const records = [{ id: 9 }, { id: '10' }, { id: 1 }];
  SimAPI.sortOn(records, 'id', SortOpts.NUMERIC);
  expect(records.map(({ id }) => id)).toEqual([1, 9, '10']);
  SimAPI.sortOn(records, 'id', SortOpts.NUMERIC | SortOpts.DESCENDING);
  expect(records.map(({ id }) => id)).toEqual(['10', 9, 1]);
});

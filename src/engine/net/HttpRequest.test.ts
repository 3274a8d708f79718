import { expect, test } from 'vitest';
import { HttpRequest } from './HttpRequest';
import { network } from './network';

/** Sends one request and waits for its first event. */
function send(answer: () => Promise<Response>, type: 'text' | 'json') {
  network.fetch = answer;
  return new Promise<unknown[]>((resolve) => {
    const request = new HttpRequest();
    const heard = {
      complete: (data: unknown) => resolve(['complete', data]),
      error: () => resolve(['error']),
    };
    request.on('complete', heard, heard.complete).on('error', heard, heard.error);
    request.send('http://host/api', { type });
  });
}

test.each([
  ['a text', async () => new Response('{"a":1}'), 'text', ['complete', '{"a":1}']],
  ['JSON', async () => new Response('{"a":1}'), 'json', ['complete', { a: 1 }]],
  ['broken JSON', async () => new Response('<html>'), 'json', ['error']],
  ['a refusal', async () => new Response('', { status: 500 }), 'text', ['error']],
  ['no network', () => Promise.reject(new TypeError('failed')), 'text', ['error']],
  [
    'an error at the start',
    () => {
      // Thrown before there is any promise; `load` is async, so even this becomes a rejection and
      // ends as "error".
      throw new Error('bad address');
    },
    'text',
    ['error'],
  ],
] as const)('%s', async (_name, answer, type, event) => {
  expect(await send(answer, type)).toEqual(event);
});

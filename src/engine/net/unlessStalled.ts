/** When no part of any file has come for so many milliseconds, those that are awaited will not come. */
const longestPause = 20_000;

const lookEvery = 1000;

/** When the last part of a file has come. */
let lastPart = Number.NEGATIVE_INFINITY;

/**
 * Runs a download, and ends it when nothing comes any more. A connection can die without a word, and the
 * browser then waits for minutes. Whoever reads the answer reads it through `watched`.
 */
export async function unlessStalled<R>(
  run: (attempt: AbortSignal, watched: (response: Response) => Response) => Promise<R>,
  signal?: AbortSignal,
): Promise<R> {
  const attempt = new AbortController();
  const end = () => attempt.abort();
  if (signal?.aborted) end();
  signal?.addEventListener('abort', end);
  const start = performance.now();
  const looks = setInterval(() => {
    if (performance.now() - Math.max(start, lastPart) > longestPause) end();
  }, lookEvery);
  try {
    return await run(attempt.signal, watched);
  } finally {
    clearInterval(looks);
    signal?.removeEventListener('abort', end);
  }
}

/** The same answer, of which each part is noticed. */
function watched(response: Response): Response {
  lastPart = performance.now();
  if (!response.body) return response;
  const noticed = new TransformStream<Uint8Array<ArrayBuffer>, Uint8Array<ArrayBuffer>>({
    transform(part, whole) {
      lastPart = performance.now();
      whole.enqueue(part);
    },
  });
  return new Response(response.body.pipeThrough(noticed), response);
}

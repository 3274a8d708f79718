// The renderer's package reads `navigator` when it is imported; Node.js 20 has none.
if (!('navigator' in globalThis)) {
  Object.defineProperty(globalThis, 'navigator', {
    value: { userAgent: 'node', platform: 'node' },
  });
}

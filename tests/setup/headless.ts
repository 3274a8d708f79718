import { vi } from 'vitest';

// Test files share a process, so that packages are imported once; the program's own modules start anew.
vi.resetModules();

// The renderer's package reads `navigator` when it is imported; Node.js 20 has none.
if (!('navigator' in globalThis)) {
  Object.defineProperty(globalThis, 'navigator', {
    value: { userAgent: 'node', platform: 'node' },
  });
}

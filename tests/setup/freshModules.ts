import { vi } from 'vitest';

// Test files share a process, so that packages are imported once; the program's own modules start anew.
vi.resetModules();

import { pageSettings } from './pageSettings';

// Runs in the page before the program.
globalThis.gameArgs = pageSettings(location.origin, location.search);

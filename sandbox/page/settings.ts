import { pageSettings } from './pageSettings';

// Runs in the page before the program. The version of the resources is that of the build.
globalThis.gameArgs = {
  resCfgVer: globalThis.gameArgs?.resCfgVer,
  ...pageSettings(location.origin, location.search),
};

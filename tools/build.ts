// Writes the client into dist/, as web servers serve it to players.
import { buildClient } from './buildClient';
import { replaceBuild } from './replaceBuild';

const built = '.cache/dist';
await buildClient(built);
replaceBuild(built, 'dist');
console.log('The client is in dist/. Its settings and its folder js/ outlast every build.');

// Writes the client into dist/, as web servers serve it to players.
import { buildClient } from './buildClient';

await buildClient('dist');

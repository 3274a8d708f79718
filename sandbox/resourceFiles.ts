import { createReadStream, existsSync, statSync } from 'node:fs';
import { join, sep } from 'node:path';
import { fileURLToPath } from 'node:url';
import type { FileService } from './Sandbox';

const folder = fileURLToPath(new URL('../public', import.meta.url));

/** Sends the files of the resource set and nothing else. */
export const resourceFiles: FileService = {
  serve: (request, response) => {
    const [path = ''] = (request.url ?? '').split('?', 1);
    const file = join(folder, decodeURIComponent(path));
    if (file.startsWith(folder + sep) && existsSync(file) && statSync(file).isFile()) {
      createReadStream(file).pipe(response);
    } else {
      response.writeHead(404).end();
    }
  },
};

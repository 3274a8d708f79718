import { createReadStream, existsSync, statSync } from 'node:fs';
import { join, sep } from 'node:path';
import { fileURLToPath } from 'node:url';
import { fileOf } from './httpRequests';
import type { FileService } from './Sandbox';

const folder = fileURLToPath(new URL('../public', import.meta.url));

/** Sends the files of the resource set and nothing else. */
export const resourceFiles: FileService = {
  serve: (request, response) => {
    const file = join(folder, fileOf(request));
    if (file.startsWith(folder + sep) && existsSync(file) && statSync(file).isFile()) {
      createReadStream(file).pipe(response);
    } else {
      response.writeHead(404).end();
    }
  },
};

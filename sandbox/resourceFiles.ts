import { createReadStream, existsSync, statSync } from 'node:fs';
import { extname, join, resolve, sep } from 'node:path';
import { fileURLToPath } from 'node:url';
import { fileOf } from './httpRequests';
import type { FileService } from './Sandbox';

/** Browsers run only what is called a script; of resources they need not know. */
export const contentTypes: { readonly [ending: string]: string } = {
  '.html': 'text/html; charset=utf-8',
  '.js': 'text/javascript',
  '.map': 'application/json',
};

/** Sends the files of a folder and nothing else. */
export function filesOf(place: string): FileService {
  const folder = resolve(place);
  return {
    serve: (request, response) => {
      const file = join(folder, fileOf(request) || 'index.html');
      if (file.startsWith(folder + sep) && existsSync(file) && statSync(file).isFile()) {
        const type = contentTypes[extname(file)];
        if (type) response.setHeader('Content-Type', type);
        createReadStream(file).pipe(response);
      } else {
        response.writeHead(404).end();
      }
    },
  };
}

/** The resource set. */
export const resourceFiles = filesOf(fileURLToPath(new URL('../public', import.meta.url)));

import { readFileSync } from 'node:fs';
import { extname } from 'node:path';
import { gzipSync } from 'node:zlib';
import { filesUnder } from '#tools/pack/filesUnder';
import { fileOf } from './httpRequests';
import { contentTypes } from './resourceFiles';
import type { FileService } from './Sandbox';

/** What packing makes much smaller. */
const texts = /\.(js|json|proto|sk)$/;

/**
 * Sends a built client as publishers are told to: texts are packed, and browsers keep everything but the
 * page.
 */
export function publishedFiles(folder: string): FileService {
  const files = new Map(filesUnder(folder).map((file) => [file.slice(folder.length + 1), file]));
  const packed = new Map<string, Buffer>();
  const pack = (file: string) => {
    const data = packed.get(file) ?? gzipSync(readFileSync(file));
    packed.set(file, data);
    return data;
  };
  return {
    serve: (request, response) => {
      const path = fileOf(request) || 'index.html';
      const file = files.get(path);
      if (!file) {
        response.writeHead(404).end();
        return;
      }
      const isText = texts.test(path);
      response.writeHead(200, {
        'Content-Type': contentTypes[extname(path)] ?? 'application/octet-stream',
        'Cache-Control': path === 'index.html' ? 'no-cache' : 'max-age=31536000',
        ...(isText && { 'Content-Encoding': 'gzip' }),
      });
      response.end(isText ? pack(file) : readFileSync(file));
    },
  };
}

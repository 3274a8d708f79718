import type { Server } from 'node:http';
import { WebSocketServer } from 'ws';

/** Tells open pages which build is the present one; a page that has another loads anew. */
export class BuildNews {
  private readonly pages = new WebSocketServer({ noServer: true });
  private build = Date.now();

  constructor(http: Server) {
    http.on('upgrade', (request, socket, head) => {
      if (request.headers['sec-websocket-protocol'] !== 'reload') return;
      this.pages.handleUpgrade(request, socket, head, (page) => page.send(String(this.build)));
    });
  }

  announce(): void {
    this.build = Date.now();
    for (const page of this.pages.clients) page.send(String(this.build));
  }
}

import { Dispatcher, type events } from '../core/Dispatcher';
import { network } from './network';

/** Milliseconds after which an answer will not come any more: windows may be waiting for it. */
const patience = 30_000;

export interface HttpOptions {
  method?: 'GET' | 'POST';
  body?: string;
  /** What the answer is read as. */
  type?: 'text' | 'json';
  headers?: Record<string, string>;
}

/**
 * One request to a web service; every request has an object of its own.
 *
 * Ends with one event: "complete" with the answer, or "error" with a message when the request
 * could not start, failed, took too long, was refused, or brought no valid JSON.
 */
export class HttpRequest extends Dispatcher {
  declare readonly [events]: { complete: never; error: string };

  send(url: string, options: HttpOptions = {}): void {
    this.load(url, options).then(
      (answer) => this.eventGuarded('complete', answer),
      (error) => this.eventGuarded('error', String(error)),
    );
  }

  private async load(url: string, options: HttpOptions): Promise<unknown> {
    const { method = 'GET', body, headers, type = 'text' } = options;
    const limit = new AbortController();
    const timeout = setTimeout(() => limit.abort(), patience);
    try {
      const { signal } = limit;
      const response = await network.fetch(url, { method, body, headers, signal });
      if (!response.ok) throw new Error(`HTTP status ${response.status}`);
      return await (type === 'json' ? response.json() : response.text());
    } finally {
      clearTimeout(timeout);
    }
  }
}

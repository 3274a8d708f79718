import { type Packet, readPackets } from '../protocol/frames';

/** A WebSocket whose other end is the test. */
export class Line {
  readyState = 0;

  /** Messages from the client, oldest first. */
  readonly sent: Buffer[] = [];

  onopen = () => {};
  onmessage = (_event: { data: ArrayBuffer }) => {};
  onclose = (_event: object) => {};

  get packets(): Packet[] {
    return this.sent.flatMap(readPackets);
  }

  open(): void {
    this.readyState = 1;
    this.onopen();
  }

  receive(bytes: Uint8Array): void {
    this.onmessage({ data: new Uint8Array(bytes).buffer });
  }

  /** Closed by the other end. */
  lose(): void {
    this.readyState = 3;
    this.onclose({ code: 1006 });
  }

  send(bytes: Uint8Array): void {
    this.sent.push(Buffer.from(bytes));
  }

  close(): void {
    this.readyState = 3;
  }
}

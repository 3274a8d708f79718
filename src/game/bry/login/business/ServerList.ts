import { maintained, type ServerRecord } from './ServerRecord';

/** An answer of the web API. */
export interface ServerList {
  data: ServerRecord[];
  /** How many servers a section has. */
  pagenum: number;
  total: number;
}

/** What can stand for a host in an address. */
const host = /^([\w.\-\u0080-\uffff]+|\[[\da-f:.]+\])$/i;

/** Reads a list as it came; throws when it is none. What is wrong in it must not stop the login. */
export function readServerList(answer: string): ServerList {
  const { data, pagenum, total } = JSON.parse(answer);
  const servers: unknown[] = Array.isArray(data) ? data : [];
  return {
    data: servers.filter((one) => one !== null && typeof one === 'object').map(readServer),
    pagenum: count(pagenum),
    total: count(total),
  };
}

/** A server without an address cannot be entered. */
function readServer(one: object): ServerRecord {
  const record = one as ServerRecord;
  const usable =
    host.test(String(record.server ?? '')) && [record.loginPort, record.gamePort2].every(isPort);
  return {
    ...record,
    id: count(record.id),
    name: String(record.name ?? ''),
    pf: String(record.pf ?? ''),
    state: usable ? count(record.state) : count(record.state) | maintained,
  };
}

function isPort(value: unknown): boolean {
  const port = Number(value);
  return Number.isInteger(port) && port > 0 && port < 65_536;
}

function count(value: unknown): number {
  return Math.max(Math.floor(Number(value)) || 0, 0);
}

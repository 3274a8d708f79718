import type { Sandbox } from '../Sandbox';
import { ServerState } from '../ServerState';
import { seconds } from '../seconds';
import { daily } from './periods';
import { day } from './zone';

/** A server has opened at midnight two days before somebody first asks. */
const openings = new ServerState(() => daily.beginOf(daily.number - 2));

/** The second in which the server opened. */
export const openedAt = (server: Sandbox) => openings.of(server);

/** The day of the server as the client counts it, from 1. */
export const serverDay = (server: Sandbox) => 1 + Math.floor((seconds() - openedAt(server)) / day);

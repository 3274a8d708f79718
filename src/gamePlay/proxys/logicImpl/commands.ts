import type { AvatarCommands } from '#src/game/bry/avatar/BRYAvatar';
import type { MapCommands } from '#src/game/bry/map/BRYMap';
import type { Unanswered } from '#src/game/bry/netconnection/business/Outbox';
import {
  type BodyArgs,
  type RequestCode,
  termsOf,
} from '#src/game/bry/netconnection/business/request';
import { BRYRender } from '#src/game/bry/render/BRYRender';
import type { CallArgs, CallName } from '#src/game/bry/render/CallBodies';
import type { AvatarProxy } from '../avatarImpl/AvatarProxy';
import { Questions } from './Questions';

/** The arguments of an operation. What the server has not told of a creature may be missing. */
type Told<Args extends unknown[]> = { [I in keyof Args]: Partial<Args[I]> };

/** What a command carries: the arguments of its operation, and without one the creature. */
type AvatarArgs<N extends keyof AvatarCommands> = AvatarCommands[N] extends keyof AvatarProxy
  ? Told<Parameters<AvatarProxy[AvatarCommands[N]]>>
  : [body: { dwTmpId: number }];

/** Tells the avatar side what to draw; nothing before the game play is there. */
export function avatarCommand<N extends keyof AvatarCommands>(
  name: N,
  ...[body, type]: AvatarArgs<N>
): void {
  BRYRender.bryAvatar?.handleLogicCommand(name, body, type);
}

/** Tells the map side; `type` marks simple creatures. */
export function mapCommand<N extends keyof MapCommands>(
  name: N,
  ...[body, type]: MapCommands[N] extends null ? [] : [body: MapCommands[N], type?: 'simple']
): void {
  BRYRender.bryMap?.handleLogicCommand(name, body, type);
}

/** Calls the screens that follow the name, at once. */
export function renderCommand<N extends CallName>(name: N, ...body: CallArgs<N>): void {
  BRYRender._this?.logicCommandHandler(name, ...body);
}

/**
 * The body of a request. One that is made of what the server has told, such as the first free place, is a function:
 * it runs when nothing is under way any more that could change that, and null sends nothing.
 *
 * Whoever waits for the answer says behind it what to do when none comes: the line is lost, or the server is silent.
 */
export type RequestArgs<Body> = [
  ...(BodyArgs<Body> | [make: () => Body | null]),
  unanswered?: Unanswered,
];

/** Sends a message to the server now. False for a tap too many, whose deed is not sent again. */
export function sendRequest<Body>(code: RequestCode<Body>, ...args: RequestArgs<Body>): boolean {
  const [body, unanswered] = args as [body?: unknown, unanswered?: Unanswered];
  const { kind, answers } = termsOf(code, body);
  if (kind === 'question' && typeof body !== 'function') {
    const ask = () => BRYRender.net.checkSendSes2Srv(code, body);
    Questions.keep(answers.join() || code, body, ask);
  }
  return BRYRender.net.checkSendSes2Srv(code, body, unanswered);
}

/** Plays a sound effect; none, the empty name and "0" are silent. */
export function playSound(name: string | undefined): void {
  if (name) renderCommand('playSound', name);
}

import { Feature } from '../Feature';
import type { Player } from '../Player';
import { isNameOfSomebody, nameOf } from '../players/people';
import { spreadName } from '../players/relations';
import { pay } from '../players/rewards';
import { markedName, roleOf } from '../players/roles';
import { renames, settings } from '../players/settings';
import { refuse, telling } from '../Refusal';

/** Results of a new name. */
const noCard = 3;
const wrongText = 4;
const tooLong = 5;
const taken = 6;

const card = '204004_1';
const longest = 5;

function send(player: Player): void {
  player.send('2.27', 'stCretUserConfig', settings.of(player));
}

/** A request without a portrait is about the switches alone; the plain border has the id 0. */
function change(player: Player, request: netData.stCretUserConfig): void {
  const { dwUserConfig, dwTalkConfig } = request;
  Object.assign(settings.of(player), request.headId ? request : { dwUserConfig, dwTalkConfig });
  send(player);
}

function rename(player: Player, { newname }: netData.stQueryChangeName): void {
  const state = renames.of(player);
  if (!/^[\p{L}\p{N}]+$/u.test(newname)) refuse(wrongText);
  if ([...newname].length > 2 * longest) refuse(tooLong);
  const name = markedName(newname);
  const before = nameOf(player);
  if (newname === 'dup' || isNameOfSomebody(player.server, name)) refuse(taken);
  if (state.count > 0) pay(player, card, noCard);
  roleOf(player).szName = name;
  spreadName(player, before);
  player.send('2.56', 'stQueryChangeNameRet', { newname: name, changenametime: ++state.count });
}

/** The player's settings and name. */
export default new Feature()
  .onReady(send)
  .on('2.27', 'stCretUserConfig', change)
  .on(
    '2.55',
    'stQueryChangeName',
    telling(rename, (player, thecode) => player.send('2.56', 'stQueryChangeNameRet', { thecode })),
  );

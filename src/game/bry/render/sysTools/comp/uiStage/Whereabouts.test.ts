import { expect, test } from 'vitest';
import type { ManagerBase } from '#src/gamePlay/proxys/renderImpl/sysImple/Managers/ManagerBase';
import { Whereabouts } from './Whereabouts';

/** The open windows. A search for one that goes round in circles fails. */
function windows(...all: ManagerBase[]): ManagerBase[] {
  let looks = 0;
  const includes = (one: ManagerBase) => {
    if (++looks > 9) throw new Error('Nobody finds the player');
    return all.indexOf(one) >= 0;
  };
  return Object.assign(all, { includes });
}

test('whoever has asked in a window that closed over one which never came has left it', () => {
  const [shop, gift] = [{}, {}] as [ManagerBase, ManagerBase];
  let open = windows(shop);
  const whereabouts = new Whereabouts(() => open);
  whereabouts.closed(gift, shop);
  // It loads anew below the other one, which closes; then something overtakes it.
  open = windows(gift, shop);
  whereabouts.opened(gift);
  open = windows(gift);
  whereabouts.closed(shop, gift);
  open = windows();
  whereabouts.tell({ place: shop }, () => expect(whereabouts.hasGoneOn).toBe(true));
});

import { type List, looseEquals } from '#engine';
import { guildUI } from '#src/gamePlay/ui/clan/guildUI';
import { ManagerBase } from '../ManagerBase';

type Offer = netData.stClanSynopsisForApply;

/** A page of the window in which players without a clan find one. The pages share the window. */
export abstract class ClanFinderPanel extends ManagerBase<guildUI> {
  constructor() {
    super(guildUI, 'guild.json');
  }

  protected abstract readonly title: string;

  override initPanel(): void {
    this.place({ free: true });
  }

  override afterOpen(): void {
    this.view.labFrameTitle.text = this.title;
  }
}

/** The player has applied to a clan, or no longer does. */
export function flipApplication(list: List, clanId: netData.Id): void {
  const offers = (list.array ?? []) as Offer[];
  const index = offers.findIndex(({ ClanInfo }) => looseEquals(ClanInfo?.clanID, clanId));
  const offer = offers[index];
  if (offer) list.replace(index, { ...offer, apply: !offer.apply });
}

type Offer = netData.stClanSynopsisForApply;

interface JoinState {
  text: string;
  /** Whether the button does something. */
  open: boolean;
}

export function isFull({ clanMember, clanMemberMax }: netData.stClanSynopsis): boolean {
  return clanMember >= clanMemberMax;
}

/** What the player can do about a clan. */
export function joinState(offer: Offer, level: number, power: number): JoinState {
  if (offer.apply) return { text: '取 消', open: true };
  if (offer.ClanInfo && isFull(offer.ClanInfo)) return { text: '已满员', open: false };
  const fits = power >= offer.combatLimit && level >= offer.levLimit;
  return fits ? { text: '申 请', open: true } : { text: '条件不符', open: false };
}

import { ClanJobType } from './ClanJobType';

type ClanInfo = netData.stCertSendClanMsgRet;
type Membership = netData.stCretSendSocialToGameSvr;

/** The player's own clan as the server has told of it. Nothing here is set without one. */
export class MyClanData {
  static ClanData: ClanInfo | null = null;
  static myData: Membership | null = null;

  /** The members as the server has last told of them. */
  static members: readonly netData.simpleClanMember[] = [];

  /** Donations today; they stay when the player leaves the clan. */
  static GiveTime: netData.stClanGiveTimes | null = null;

  /** 0 without a clan. */
  static get CalnId(): netData.Id {
    return MyClanData.ClanData?.Clandb?.dwID ?? 0;
  }

  /** A clan without an id is none. */
  static get ClanDB(): netData.stClanDB | null {
    return Number(MyClanData.CalnId) ? MyClanData.ClanData!.Clandb! : null;
  }

  static get ClanName(): string {
    return MyClanData.ClanDB?.szName ?? '';
  }

  /** The player's job, -1 without a clan. */
  static get ClanPower(): number {
    return MyClanData.myData?.member?.btClanPower ?? -1;
  }

  /** The contribution that the player can spend, -1 without a clan. */
  static get MyContribute(): number {
    return MyClanData.myData?.member?.CurrentContribution ?? -1;
  }

  /** Who is no member counts as a common one. */
  static getJobByName(name: string): string {
    return ClanJobType.getJobName(MyClanData.getInfoByName(name)?.power ?? ClanJobType.MASS);
  }

  static getInfoByName(name: string): netData.simpleClanMember | undefined {
    return MyClanData.members.find(({ cretName }) => cretName === name);
  }

  static dispose(): void {
    MyClanData.ClanData = null;
    MyClanData.myData = null;
    MyClanData.members = [];
  }
}

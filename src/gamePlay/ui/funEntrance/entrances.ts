import { type RDId, RDType } from '#src/gamePlay/proxys/renderImpl/sysImple/Managers/Others/RDType';
import type { managerList } from '#src/gamePlay/proxys/renderImpl/sysImple/managerList';

/** A button of the home screen, by the name of its control. */
export interface Entrance {
  /** The field of `SysRef` whose window a tap opens. */
  opens?: keyof typeof managerList;
  /** Its red dot, by the name of the image. */
  dot?: { readonly [image: string]: RDId | null };
  /** The label that tells how long an offer lasts. */
  time?: string;
  /** Its picture: a sign on a ground, and what is written under it. */
  picture: readonly [
    sign: string,
    ground: 'cinnabar' | 'jade' | 'sky' | 'violet' | 'amber',
    text: string,
  ];
}

/**
 * What features raise into the two columns. The row of `mydb_zhujiemiantubiao_tbl` that names the
 * button says in which one it stands, and from which level on.
 */
export const activities = {
  btnNewRank: {
    opens: 'newSerManager',
    dot: { imgTipNewRank: RDType.NEWSER },
    picture: ['trophy', 'sky', '新服活动'],
  },
  btnLimit: {
    opens: 'limitManager',
    dot: { imgTipLimit: RDType.LIMIT },
    picture: ['firework-rocket', 'violet', '限时活动'],
  },
  btnSevenDay: {
    opens: 'riseManager',
    dot: { imgTipSeven: RDType.RISE },
    picture: ['mountain-climbing', 'jade', '冲榜计划'],
  },
  btnGrowthGift: {
    opens: 'growthGiftManager',
    dot: { imgTipGrowthGift: RDType.GROWTH_GIFT },
    picture: ['plant-seed', 'jade', '成长礼包'],
  },
  btnDayFirst: {
    opens: 'dayFChargeMan',
    dot: { imgTipDayFC: RDType.DAY_CHARGE },
    picture: ['swap-bag', 'cinnabar', '每日首充'],
  },
  btnLuxFirst: {
    opens: 'luxFChargeMan',
    dot: { imgTipLuxFC: RDType.LUX_CHARGE },
    picture: ['jewel-crown', 'violet', '豪华首充'],
  },
  btnLimitShop: {
    opens: 'limitShopManager',
    dot: { imgTipLimitShop: RDType.LIMIT_SHOP_MAIN },
    picture: ['price-tag', 'amber', '限购商店'],
  },
  btnChlgBook1: {
    opens: 'chlgBookManager',
    time: 'labTimeChlgBook',
    picture: ['spell-book', 'cinnabar', '闯关宝典'],
  },
  btnAllGift: {
    opens: 'allGift',
    dot: { imgTipAllGift: RDType.ALLGIFT },
    time: 'labAllGiftTime',
    picture: ['cardboard-box', 'amber', '全服抢购'],
  },
  btnHitRwd: {
    opens: 'hitRwdManager',
    dot: { imgTipHitRwd: RDType.HIT_RWD },
    time: 'labTimeHitRwd',
    picture: ['hourglass', 'violet', '奇遇礼包'],
  },
  btnCharge: {
    opens: 'rechargeManager',
    dot: { imgTipCharge: RDType.RECHARGE },
    picture: ['open-treasure-chest', 'amber', '充值'],
  },
  btnWelfare: {
    opens: 'welfareManager',
    dot: { imgTipWeafare: RDType.WELFARE },
    picture: ['present', 'cinnabar', '福利'],
  },
  btnAddLog: {
    opens: 'addLoginManager',
    dot: { imgTipLogin: RDType.ADDLOGIN },
    picture: ['calendar', 'sky', '登录好礼'],
  },
  btnOffer: {
    opens: 'rewardManager',
    dot: { imgTipOffer: RDType.REWARD },
    picture: ['medal', 'cinnabar', '战令'],
  },
  btnFund: {
    opens: 'fundManager',
    dot: { imgTipFund: RDType.FUND },
    picture: ['coins-pile', 'jade', '基金'],
  },
  btnTurnTable: {
    opens: 'turnTableManager',
    dot: { imgTipTurn: RDType.TURN_TABLE },
    picture: ['ship-wheel', 'cinnabar', '幸运转盘'],
  },
  // These stand for events that nobody holds now.
  btnNotice: { picture: ['scroll-quill', 'amber', '公告'] },
  btnClanBattle: { picture: ['crossed-swords', 'cinnabar', '公会战'] },
  btnVote: { picture: ['vote', 'sky', '投票'] },
  btnChlgBook: { picture: ['spell-book', 'cinnabar', '闯关宝典'] },
  btnGrowUp: { dot: { imgTipGrowUp: null }, picture: ['muscle-up', 'jade', '变强'] },
  btnMerge: { dot: { imgTipMerge: null }, picture: ['linked-rings', 'sky', '合服'] },
  btnSuperReturn: { dot: { imgTipSuperReturn: null }, picture: ['return-arrow', 'violet', '回归'] },
} as const satisfies { [button: string]: Entrance };

/** These, and the buttons with a place of their own around the town. */
export const entrances = {
  ...activities,
  btnRecharge2: {
    opens: 'rechargeManager',
    dot: { imgTipRecharge2: RDType.RECHARGE },
    picture: ['open-treasure-chest', 'amber', '充值'],
  },
  btnDailyTask: {
    opens: 'dailyTaskManager',
    dot: { imgTipDailyTask: RDType.DAILY_TASK },
    picture: ['scroll-unfurled', 'sky', '任务'],
  },
  btnMail: { opens: 'mailManager', picture: ['envelope', 'amber', '邮件'] },
  btnFriend: {
    opens: 'friendManager',
    dot: { imgTipFriend: RDType.FRIEND },
    picture: ['three-friends', 'jade', '好友'],
  },
  btnRank: { opens: 'rankentranManager', picture: ['podium', 'cinnabar', '排行榜'] },
  btnVideo: {
    opens: 'videoManager',
    dot: { imgTipVideo: RDType.VIDEO },
    picture: ['film-spool', 'violet', '录像馆'],
  },
} as const satisfies { [button: string]: Entrance };

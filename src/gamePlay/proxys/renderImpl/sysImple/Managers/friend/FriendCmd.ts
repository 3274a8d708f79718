import { request } from '#src/game/bry/netconnection/business/request';

/** Message codes of relations between players, and of their duels. */
export class FriendCmd {
  static readonly REQ_RELATION_LIST = request('10.1', 'stRelationGetList');
  static readonly UPDATE_RELATION_LIST = '10.2';
  static readonly REQ_ADD_RELATION = request('10.3', 'stRelationAdd');
  static readonly REQ_GIVE_GIFT = request('10.4', 'stGiveGiftsToFriends');
  static readonly REQ_GET_GIFT = request('10.5', 'stRecieveGifts');
  static readonly INFO_GIFT_LOG = '10.7';
  static readonly INFO_ADD_RELATION = '10.8';
  static readonly INFO_DEL_RELATION = '10.9';
  static readonly REQ_DEL_RELATION = request('10.23', 'stRelationDelete');
  static readonly INFO_FRIEND_OL = '10.27';
  static readonly REQ_REFRESH_REC = request('10.28');
  static readonly UPDATE_REC_LIST = '10.29';
  static readonly REQ_ADD_FROM_REC = request('10.30', 'stAddRelationFromRecommend');
  static readonly REQ_ALLDISPOSE = request('10.32', 'stRelationVerifyOperate');
  static readonly REQ_FIGHT = request('29.21', 'pbQueryPlayFight');
  static readonly RET_FIGHT = '29.22';
  static readonly MSG_FIGHT = '29.23';
}

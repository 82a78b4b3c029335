/**
 * Routes for signing in: the account service, the log-ins of all sales channels, phone numbers and the real-name check.
 */
import type { ServerEntry, ServerGroup } from '../../state/rows';
import { type Answer, act, ask, askAccount, askAges, askOpenly } from './call';

export type AccountAnswer<Data> = { status: 0; data: Data } | { status: 1; data: string };

export interface ServerList {
  serverList: ServerEntry[];
  loginHis: { serverId: number; lastLoginTime: number }[];
  serverGrpInfo: ServerGroup[];
}

/** The account's player on a server that was merged into this one. */
export interface MergedRole {
  uid: number;
  serverName: string;
  playInfo: { kelmoIconUrl: string; vip_lv: number };
}

/** The token or, with state 201, the players from which the user has to choose. */
export type LoginAnswer = Answer<
  string,
  { isVerifyAccount?: boolean },
  { state: 201; data: { userList: MergedRole[] } }
>;

const CHANNEL_LOGIN =
  'isGuest=onChannel isChannel=onChannel channelID:text userID:text sessionID:text gamepackage=hostPackage platform=platform kelmoOpenID:text uid';

export const account = {
  getServerList: askAccount(
    'user/getServerList',
    'appId=appId packageName=channelName platform serverType verify=verify openId:text groupIds:ids',
  ).ownWith<AccountAnswer<ServerList>>(),
  /** `notice` tells the player what to do if no code is sent to his phone. */
  getKelmoSmsNew: askAccount('user/gameGetSms', 'telNo:phone appId=appId verify=verify encrypt=true').callbackWith<
    AccountAnswer<{ notice?: string }>
  >(),
  loginKelmoAccountWithPhone: askAccount(
    'user/gameLoginSms',
    'telNo:phone smsCode:text packageName=package platform=platform appId=appId verify=verify encrypt=true',
  ).callbackWith<AccountAnswer<{ openId: string }>>(),
  loginKelmoAccountGuest: askAccount(
    'user/gameLoginGuest',
    'clientId:text packageName=package platform=platform channelID:text sessionID:text appId=appId verify=verify',
    'clientId channelID sessionID',
  ).callbackWith<AccountAnswer<{ openId: string }>>(),
  loginKelmoChannelAgeOnline: askAges('addiction_prevention/channelAgeOnline', 'age').callbackWith<{
    code: number;
    msg: string;
  }>(),

  loginGameAccount: askOpenly(
    'login/loginaccountwithkelmoopenid',
    'isGuest=guestOrChannel isChannel=channelOffIOS clientid:filled gamepackage=accountPackage platform=platform kelmoOpenID:text channelName=channelName uid',
  ).callbackWith<LoginAnswer>(),
  loginGameAccountYijie: askOpenly(
    'login/loginaccountwithkelmoopenidyijie',
    'isGuest=onChannel isChannel=onChannel channelID:text userID:filled sessionID:text gamepackage=package platform=platform kelmoOpenID:text uid',
  ).callbackWith<LoginAnswer>(),
  loginGameAccountQuick: askOpenly('login/loginaccountwithkelmoopenidquick', CHANNEL_LOGIN).callbackWith<LoginAnswer>(),
  loginGameAccountSteam: askOpenly('login/loginaccountwithkelmoopenidSteam', CHANNEL_LOGIN).callbackWith<LoginAnswer>(),
  loginGameAccountX7sy: askOpenly('login/loginaccountwithkelmoopenidx7sy', CHANNEL_LOGIN).callbackWith<LoginAnswer>(),
  loginGameAccountHuawei: askOpenly(
    'login/loginaccountwithkelmoopenidhuawei',
    'playerid:text player_level player_sign:text player_name:text ts:text isGuest=onChannel isChannel=onChannel gamepackage=hostPackage platform=platform kelmoOpenID:text uid',
  ).callbackWith<LoginAnswer>(),
  loginGameAccountGoogle: askOpenly(
    'login/loginaccountwithkelmoopenidgoogle',
    'autoCode:text kelmoOpenID:text gamepackage=hostPackage platform=platform isGuest=onChannel isChannel=onChannel googleToken:text uid',
  ).callbackWith<LoginAnswer>(),
  loginGameAccountFacebook: askOpenly(
    'login/loginaccountwithkelmoopenidfacebook',
    'autoCode:text kelmoOpenID:text gamepackage=hostPackage platform=platform isGuest=onChannel isChannel=onChannel input_token:text uid',
  ).callbackWith<LoginAnswer>(),

  getSms: askOpenly('login/getsms', 'phone:phone gamepackage=package platform=platform encrypt=true').callback(),
  bindPhone: ask(
    'login/bindphone',
    'phone:phone sms:text gamepackage=package platform=platform encrypt=true',
  ).callback(),
  verifyplayeraccount: ask('verifyaccount/verifyplayeraccount', 'identityCardName:text identityCardID:text').callback(),
  checkaccountstate: ask('verifyaccount/checkaccountstate').callback(),
  ChangeUserName: act('game/updateuserinfo', 'nickname:text').callback(),
};

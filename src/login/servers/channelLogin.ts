/** The log-in to a game server: each sales channel has a route of its own and proves the player by its own values. */
import { host } from '../../engine/host/host';
import type { LoginAnswer } from '../../net/routes/account';
import { services } from '../../services';
import { Channel } from '../../state/channels';
import { GameDataManager as data } from '../../state/GameDataManager';

type Login = (openId: string, uid: number, answered: (reply: LoginAnswer) => void) => void;

const http = () => services.HttpManager;

const byKelmo: Login = (openId, uid, answered) =>
  http().loginGameAccount(data.getKelmoAccountName(), openId, uid, answered);

const byYijie: Login = (openId, uid, answered) =>
  http().loginGameAccountYijie(
    data.getYijieChannelID(),
    data.getKelmoAccountName(),
    data.getYijieSessionID(),
    openId,
    uid,
    answered,
  );

const byGoogle: Login = (openId, uid, answered) =>
  http().loginGameAccountGoogle(data.getGoogleUserID(), openId, data.getGoogleSessionID(), uid, answered);

const byFacebook: Login = (openId, uid, answered) =>
  http().loginGameAccountFacebook(data.getGoogleUserID(), openId, data.getGoogleSessionID(), uid, answered);

const BY_CHANNEL: Readonly<Record<number, Login>> = {
  [Channel.own]: byKelmo,
  [Channel.quick]: (openId, uid, answered) =>
    http().loginGameAccountQuick(data.getQuickChannelID(), '', data.getQuickSessionID(), openId, uid, answered),
  [Channel.huawei]: (openId, uid, answered) =>
    http().loginGameAccountHuawei(
      data.getQuickChannelID(),
      Number.parseInt(data.getHuaweiLevel(), 10),
      data.getQuickSessionID(),
      'player',
      data.getHuaweiTs(),
      openId,
      uid,
      answered,
    ),
  [Channel.overseas]: (...login) => (data.getOverSeaChannel() === 'facebook' ? byFacebook : byGoogle)(...login),
  [Channel.x7sy]: (openId, uid, answered) =>
    http().loginGameAccountX7sy('', '', data.getX7sySessionID(), openId, uid, answered),
  [Channel.steam]: (openId, uid, answered) => {
    const id = data.getSteamSessionID();
    http().loginGameAccountSteam('', id, id, openId, uid, answered);
  },
};

export function channelLogin(uid: number, answered: (reply: LoginAnswer) => void): void {
  const login = host.isIOS ? byKelmo : (BY_CHANNEL[services.WebviewBind.webChannelVersion()] ?? byYijie);
  login(data.getKelmoOpenID(), uid, answered);
}

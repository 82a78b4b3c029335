/**
 * Values that a log-in leaves behind: the servers, the chosen one, the tokens and names, and the channels' own values.
 */
import { host } from '../../engine/host/host';
import { getItem, setItem } from '../../engine/host/storage';
import { services } from '../../services';
import type * as rows from '../rows';
import { GameData } from './GameData';

/** Time after which a stored log-in ends: seven days. */
const LOGIN_LASTS = 604_800_000;

/** Packages of channels whose players see only some of the servers. */
const LIMITED_PACKAGES = ['com.quorvel.wmkd.guopan.liuliu', 'com.quorvel.wmkd.x7sy'];
const LIMITED_SERVERS: readonly unknown[] = [42, 43, 44, 45, 46, 47, 48, 49, 51, 52, 53, 54, 55];

export const MAINTENANCE = 0;
export const NOT_YET_OPEN = 3;

// ---------------------------------------------------------------- servers

let servers: rows.ServerEntry[] = [];
let groups: rows.ServerGroup[] = [];
const chosen = { gameServerAddress: '', socketServerAddress: '' };

export function setServerListData(list: rows.ServerEntry[]): void {
  servers = serverListDataDeal(list);
}
export const getServerListData = () => servers;

export function serverListDataDeal(list: rows.ServerEntry[]): rows.ServerEntry[] {
  if (!LIMITED_PACKAGES.includes(services.Common.getPackageName())) return list;
  return list.filter(({ serverId }) => LIMITED_SERVERS.includes(serverId));
}

export function setServerGroupData(list: rows.ServerGroup[]): void {
  groups = list;
}
export const getServerGroupData = () => groups;

/** The server of the last visit, else the one played most recently, else the newest; closed ones only when all are. */
export function getDefaultServerData(): rows.ServerEntry | undefined {
  const known = getItem('kelmoopenid') ? getItem('serverId') : '';
  const open = servers.filter((server) => ![MAINTENANCE, NOT_YET_OPEN].includes(server?.serverStatus ?? MAINTENANCE));
  const lastPlayed = open.filter((server) => server.lastLoginTime);
  return (
    (known && open.find(({ serverId }) => String(serverId) === known)) ||
    lastPlayed.sort((a, b) => b.lastLoginTime! - a.lastLoginTime!)[0] ||
    open.sort((a, b) => b.orderId - a.orderId)[0] ||
    servers[0]
  );
}

export function resetServerAddress(game: string, socket: string, serverID: number | string): void {
  chosen.gameServerAddress = game;
  chosen.socketServerAddress = socket;
  GameData.serverID = serverID;
}
export const gameServerAddress = () => chosen.gameServerAddress;
export const socketServerAddress = () => chosen.socketServerAddress;

export function getServerID(): number | string {
  GameData.serverID ||= getItem('serverId') ?? '';
  return GameData.serverID;
}
export const saveServerID = () => setItem('serverId', GameData.serverID);

// ---------------------------------------------------------------- values that outlive a run

/** A text that is held in memory and read from the store when nothing is held. */
function kept(key: string) {
  let held = '';
  return {
    get: () => {
      held ||= getItem(key) ?? '';
      return held;
    },
    set: (value: unknown) => {
      held = value ? String(value) : '';
    },
    save: () => setItem(key, held),
  };
}

const token = kept('usertoken');
export const getUserToken = token.get;
export const setUserToken = token.set;

const openId = kept('kelmoopenid');
export const getKelmoOpenID = openId.get;
export const saveKelmoOpenID = openId.save;
export function setKelmoOpenID(id?: string | null): void {
  openId.set(id);
  services.TADataManager?.dealLogin(id);
}

const accountName = kept('acountName');
export const getKelmoAccountName = accountName.get;
/** Holds and stores the name in scrambled form. */
export function setKelmoAccountName(name: string): void {
  accountName.set(services.HttpManager.encrypto(name));
  accountName.save();
}

/** A stored log-in ends seven days after its time was first noted. */
export function loginTimeDeal(): void {
  if (GameData.serverType === 2) return;
  const now = host.now();
  const since = getItem('loginTime');
  if (since && !(now - Number(since) > LOGIN_LASTS)) return;
  setItem('usertoken', '');
  setItem('kelmoopenid', '');
  setKelmoOpenID(null);
  setItem('loginTime', now);
}

// ---------------------------------------------------------------- the channels' own values

const reads = (key: string) => () => getItem(key) ?? '';
const writes = (key: string) => (value: unknown) => setItem(key, value ?? '');

export const getQuickChannelID = reads('QuickChannelID');
export const setQuickChannelID = writes('QuickChannelID');
export const getQuickSessionID = reads('QuickSessionID');
export const setQuickSessionID = writes('QuickSessionID');
export const getHuaweiTs = reads('HuaweiTs');
export const setHuaweiTs = writes('HuaweiTs');
export const getHuaweiLevel = reads('HuaweiLevel');
export const setHuaweiLevel = writes('HuaweiLevel');
export const getHuaweiOrder = reads('HuaweiOrder');
export const setHuaweiOrder = writes('HuaweiOrder');
export const setGoogleAutoCode = writes('GoogleAutoCode');
export const getGoogleUserID = reads('GoogleUserID');
export const setGoogleUserID = writes('GoogleUserID');
export const getGoogleSessionID = reads('GoogleSessionID');
export const setGoogleSessionID = writes('GoogleSessionID');
export const getOverSeaChannel = reads('overSeaChannel');
export const setOverSeaChannel = writes('overSeaChannel');
export const getX7sySessionID = reads('X7sySessionID');
export const setX7sySessionID = writes('X7sySessionID');
export const getSteamSessionID = reads('SteamSessionID');
export const setSteamSessionID = writes('SteamSessionID');
export const getSteamOrder = reads('SteamOrder');
export const setSteamOrder = writes('SteamOrder');
export const getYijieChannelID = () => '';
export const getYijieSessionID = () => '';

// ---------------------------------------------------------------- package names

const IOS_PACKAGE = 'com.quorvel.prlq';
const MAIN_PACKAGE = 'com.quorvel.wmkd';

/** Name of a package: on iOS the main edition has another one. */
const onIOS = (name: string) => (host.isIOS && name === MAIN_PACKAGE ? IOS_PACKAGE : name);

export function getPackageName(): string {
  return host.isAndroid ? services.WebviewBind.webYiJiePackage() : onIOS(services.HttpManager.GAMEPACKAGE_NAME);
}

export function getPackageNameVQ(): string {
  const { GAMEPACKAGE_NAME, GAMEPACKAGE_NAME_VQ } = services.HttpManager;
  if (host.isAndroid) return GAMEPACKAGE_NAME_VQ || getPackageName();
  return host.isIOS ? getPackageName() : GAMEPACKAGE_NAME;
}

export function getPackageNameTA(): string {
  const { GAMEPACKAGE_NAME, GAMEPACKAGE_NAME_VQ } = services.HttpManager;
  const own = GAMEPACKAGE_NAME_VQ || GAMEPACKAGE_NAME;
  return host.isAndroid ? services.Common.getPackageNameTA() || own : onIOS(own);
}

// ---------------------------------------------------------------- the log-in form

/** Seconds until another code can be asked for. */
export const TIMES = 60;

export const AUTH_DETAIL_CONTENT = `权限申请列表


为了保障您正常的游戏体验，我们需要申请以下权限。
您可以随时在系统设置中关闭这些权限，隐私详情请在首次登录时查看。

读取电话状态
用于识别您的设备以及运营商免流量服务（注：拒绝授权将无法正常进行游戏）

读写内部存储
用于快速存取本地信息（注：拒绝授权将无法正常进行游戏）

读取手机日志
仅读取与本游戏有关的数据，以便上报并修复您遇到的问题

从媒体资料中读取位置信息
仅用于获取玩家所在位置`;

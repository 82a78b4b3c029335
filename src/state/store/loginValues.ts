/**
 * Values that belong to a log-in: the list of servers, the chosen server, tokens and names, and values of the sales
 * channels.
 */
import { host } from '../../engine/host/host';
import { getItem, setItem } from '../../engine/host/storage';
import { services } from '../../services';
import type * as rows from '../rows';
import { ServerType } from '../serverTypes';
import { GameData } from './GameData';

/** Time after which a stored log-in expires: seven days. */
const LOGIN_LASTS = 604_800_000;

/** Packages whose players can use only some of the servers. */
const LIMITED_PACKAGES = ['com.quorvel.wmkd.guopan.liuliu', 'com.quorvel.wmkd.x7sy'];
const LIMITED_SERVERS: readonly unknown[] = [42, 43, 44, 45, 46, 47, 48, 49, 51, 52, 53, 54, 55];

export const MAINTENANCE = 0;
export const NOT_YET_OPEN = 3;

// ---------------------------------------------------------------- servers

let servers: rows.ServerEntry[] = [];
let groups: rows.ServerGroup[] = [];
const chosenAddresses = { gameServerAddress: '', socketServerAddress: '' };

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

/**
 * The server that is preselected: the last one used, else the one most recently played, else the newest. Closed servers
 * are chosen only when all are closed.
 */
export function getDefaultServerData(): rows.ServerEntry | undefined {
  const lastServerId = getItem('kelmoopenid') ? getItem('serverId') : '';
  const open = servers.filter((server) => ![MAINTENANCE, NOT_YET_OPEN].includes(server?.serverStatus ?? MAINTENANCE));
  const lastPlayed = open.filter((server) => server.lastLoginTime);
  return (
    (lastServerId && open.find(({ serverId }) => String(serverId) === lastServerId)) ||
    lastPlayed.sort((a, b) => b.lastLoginTime! - a.lastLoginTime!)[0] ||
    open.sort((a, b) => b.orderId - a.orderId)[0] ||
    servers[0]
  );
}

export function resetServerAddress(game: string, socket: string, serverID: number | string): void {
  chosenAddresses.gameServerAddress = game;
  chosenAddresses.socketServerAddress = socket;
  GameData.serverID = serverID;
}
export const gameServerAddress = () => chosenAddresses.gameServerAddress;
export const socketServerAddress = () => chosenAddresses.socketServerAddress;

export function getServerID(): number | string {
  GameData.serverID ||= getItem('serverId') ?? '';
  return GameData.serverID;
}
export const saveServerID = () => setItem('serverId', GameData.serverID);

// ---------------------------------------------------------------- values that outlive a run

/** A stored text that is cached in memory. */
function storedText(key: string) {
  let cached = '';
  return {
    get: () => {
      cached ||= getItem(key) ?? '';
      return cached;
    },
    set: (value: unknown) => {
      cached = value ? String(value) : '';
    },
    save: () => setItem(key, cached),
  };
}

const token = storedText('usertoken');
export const getUserToken = token.get;
export const setUserToken = token.set;

const openId = storedText('kelmoopenid');
export const getKelmoOpenID = openId.get;
export const saveKelmoOpenID = openId.save;
export function setKelmoOpenID(id?: string | null): void {
  openId.set(id);
  services.TADataManager?.dealLogin(id);
}

const accountName = storedText('acountName');
export const getKelmoAccountName = accountName.get;
/** Stores the name in encrypted form. */
export function setKelmoAccountName(name: string): void {
  accountName.set(services.HttpManager.encrypto(name));
  accountName.save();
}

/**
 * Removes the stored log-in. In WeChat the account stays, since players can't sign in to it again there: without a
 * stored one they get a new account.
 */
export function forgetStoredLogin(): void {
  setItem('usertoken', '');
  if (!host.isWeChat) setItem('kelmoopenid', '');
}

/** Logs the player out when seven days have passed since the stored time, except in the usual edition. */
export function loginTimeDeal(): void {
  if (GameData.serverType === ServerType.USUAL) return;
  const now = host.now();
  const startTime = getItem('loginTime');
  if (startTime && !(now - Number(startTime) > LOGIN_LASTS)) return;
  forgetStoredLogin();
  setKelmoOpenID(null);
  setItem('loginTime', now);
}

// ---------------------------------------------------------------- the channels' own values

const readStored = (key: string) => () => getItem(key) ?? '';
const writeStored = (key: string) => (value: unknown) => setItem(key, value ?? '');

export const getQuickChannelID = readStored('QuickChannelID');
export const setQuickChannelID = writeStored('QuickChannelID');
export const getQuickSessionID = readStored('QuickSessionID');
export const setQuickSessionID = writeStored('QuickSessionID');
export const getHuaweiTs = readStored('HuaweiTs');
export const setHuaweiTs = writeStored('HuaweiTs');
export const getHuaweiLevel = readStored('HuaweiLevel');
export const setHuaweiLevel = writeStored('HuaweiLevel');
export const getHuaweiOrder = readStored('HuaweiOrder');
export const setHuaweiOrder = writeStored('HuaweiOrder');
export const setGoogleAutoCode = writeStored('GoogleAutoCode');
export const getGoogleUserID = readStored('GoogleUserID');
export const setGoogleUserID = writeStored('GoogleUserID');
export const getGoogleSessionID = readStored('GoogleSessionID');
export const setGoogleSessionID = writeStored('GoogleSessionID');
export const getOverSeaChannel = readStored('overSeaChannel');
export const setOverSeaChannel = writeStored('overSeaChannel');
export const getX7sySessionID = readStored('X7sySessionID');
export const setX7sySessionID = writeStored('X7sySessionID');
export const getSteamSessionID = readStored('SteamSessionID');
export const setSteamSessionID = writeStored('SteamSessionID');
export const getSteamOrder = readStored('SteamOrder');
export const setSteamOrder = writeStored('SteamOrder');
export const getYijieChannelID = () => '';
export const getYijieSessionID = () => '';

// ---------------------------------------------------------------- package names

const IOS_PACKAGE = 'com.quorvel.prlq';
const MAIN_PACKAGE = 'com.quorvel.wmkd';

/** On iOS the main package has another name. */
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
  const configuredName = GAMEPACKAGE_NAME_VQ || GAMEPACKAGE_NAME;
  return host.isAndroid ? services.Common.getPackageNameTA() || configuredName : onIOS(configuredName);
}

// ---------------------------------------------------------------- the log-in form

/** Seconds before another code can be requested. */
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

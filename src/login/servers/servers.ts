/** Loads the list of servers from the account service, sorts it, and selects the default server. */
import { TipsLayer } from '../../app/popups/TipsLayer';
import { Common } from '../../app/util/Common';
import { settings } from '../../net/deployment';
import type { ServerList } from '../../net/routes/account';
import { services } from '../../services';
import { GameDataManager } from '../../state/GameDataManager';
import { ServerType } from '../../state/serverTypes';

type Done = (() => void) | null | undefined;

/** Repeats the request until the account service returns a list. Each repetition is started by the player. */
async function askForServers(serverType?: number): Promise<ServerList> {
  for (;;) {
    const { HttpManager } = services;
    const openId = GameDataManager.getKelmoOpenID() || '';
    const reply = await HttpManager.getServerList(Common.platformNum(), openId, serverType);
    if (reply.status === 0) return reply.data;
    await new Promise<void>((retry) => {
      TipsLayer.getInstance().showDetermineDialog(String(reply.data), retry);
      TipsLayer.getInstance().removePanelClick();
    });
  }
}

export async function getServerListData(callback?: Done): Promise<void> {
  const list = await askForServers();
  if (GameDataManager.serverType === ServerType.MIXED) await getServerListDataIOS(callback, list);
  else storeServers(list, callback);
}

/** Adds the phone servers above a certain number to those of the edition's own type. */
export async function getServerListDataIOS(callback: Done, serverListAnd: ServerList): Promise<void> {
  const { serverList, loginHis, serverGrpInfo } = await askForServers(ServerType.PHONES);
  const newer = serverList.filter(({ serverId }) => serverId > settings.StartServerNum);
  storeServers(
    {
      serverList: [...newer, ...serverListAnd.serverList],
      loginHis: [...loginHis, ...serverListAnd.loginHis],
      serverGrpInfo,
    },
    callback,
  );
}

function storeServers({ serverList, loginHis, serverGrpInfo }: ServerList, callback: Done): void {
  const lastLogins = new Map(
    loginHis.map(({ serverId, lastLoginTime }) => [String(serverId), new Date(lastLoginTime).getTime()]),
  );
  for (const server of serverList) {
    const lastLoginTime = lastLogins.get(String(server.serverId));
    if (lastLoginTime) server.lastLoginTime = lastLoginTime;
  }
  GameDataManager.setServerListData(serverList.sort((a, b) => b.orderId - a.orderId));
  GameDataManager.setServerGroupData(serverGrpInfo?.sort((a, b) => a.orderId - b.orderId));
  chooseDefaultServer();
  callback?.();
}

export function chooseDefaultServer(): void {
  const server = GameDataManager.getDefaultServerData();
  if (server) GameDataManager.resetServerAddress(server.serverAddress, server.socketAddress, server.serverId);
}

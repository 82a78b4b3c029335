/** Ends the player's log-in on this device and returns to the start screen, so that another account can sign in. */
import { Common } from '../../app/util/Common';
import { setItem } from '../../engine/host/storage';
import { returnToStart, tellLoginEnd } from '../../net/transport/endLogin';
import { services } from '../../services';
import { Channel } from '../../state/channels';
import { GameDataManager } from '../../state/GameDataManager';
import { noneYet } from '../../state/store/GameData';

const OF_THE_PLAYER = ['usertoken', 'speedType', 'kelmoopenid', 'serverId'];

/** Log-outs of channels that have accounts of their own. */
const CHANNEL_LOGOUT: Readonly<Record<number, () => void>> = {
  [Channel.quick]: () => services.WebviewBind.quickLogout(),
  [Channel.overseas]: () => services.WebviewBind.overSeaLogout(),
  [Channel.x7sy]: () => services.WebviewBind.X7syLogout(),
};

export function forgetPlayer(): void {
  tellLoginEnd();
  for (const key of OF_THE_PLAYER) setItem(key, '');
  GameDataManager.setUserToken('');
  GameDataManager.setKelmoOpenID(null);
  GameDataManager.$playerInfo = noneYet();
}

export function returnToStartScreen(): void {
  services.MainMenuController?.getInstance().remove();
  services.SocketManager.disconnectSocket();
  returnToStart();
}

export function logOutOfChannel(): void {
  if (Common.platformType() === 'android') CHANNEL_LOGOUT[services.WebviewBind.webChannelVersion()]?.();
}

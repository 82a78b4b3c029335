/** Events about the end of a log-in, announcements, rewards and red dots. */
import { MessageHelper } from '../../app/bus/MessageHelper';
import { NetMessageConst } from '../../app/bus/NetMessageConst';
import { TipsLayer } from '../../app/popups/TipsLayer';
import { toast } from '../../app/popups/toast';
import { host } from '../../engine/host/host';
import { getItem } from '../../engine/host/storage';
import { services } from '../../services';
import { Functions } from '../../state/Functions';
import { GameDataManager } from '../../state/GameDataManager';
import { ObjectManager } from '../../state/ObjectManager';
import { HttpManager } from '../HttpManager';
import type { Pushes } from '../routes';
import { tellLoginEnd } from '../transport/endLogin';

const HIDE_MENU_AFTER = 1000;

const menu = () => services.MainMenuController.getInstance();

function globalMessage([message]: Pushes['globalMessage']): void {
  if (!message) return;
  const banners = services.NoticationController.getInstance();
  banners.enqueue(message, message.level);
  if (!banners.isShowing()) banners.showNotication();
}

/** The account was signed in elsewhere. Removes the stored log-in and closes all pages. */
function exitGame({ content }: Pushes['exitGame']): void {
  services.BattleManager.setAutomaticWalk(false);
  // If the other log-in is in another tab of this browser, the stored one belongs to it.
  if (getItem('usertoken') === GameDataManager.getUserToken()) GameDataManager.forgetStoredLogin();
  GameDataManager.setKelmoOpenID();
  tellLoginEnd();
  toast(content);
  host.after(HIDE_MENU_AFTER, () => menu().hideRightButton());
}

function stopServer({ content }: Pushes['stopServer']): void {
  services.BattleManager.setAutomaticWalk(false);
  menu().hideRightButton();
  tellLoginEnd();
  // The menu must not reappear until the player has walked.
  menu().setEndMoving('doing');
  toast(content);
}

function exitGameVerifyAccount({ data }: Pushes['exitGameVerifyAccount']): void {
  const tips = TipsLayer.getInstance();
  tips.showDetermineDialog(data.msg, () => Functions.exitGame());
  tips.removePanelClick();
}

function pvpRankRewards(): void {
  HttpManager.getpvprewards((reply) => {
    if (reply.state !== 0) toast(reply.data);
    else if (reply.data) ObjectManager.$gameMap.finishTask(reply, 'pvp奖励');
  });
}

function redPoint({ data }: Pushes['redPoint']): void {
  for (const entry of data) {
    if (entry.type === 'kaifuqitianle') {
      services.QiTianLeRedPoint.getInstance().setData(entry);
      menu().showQiTianLeRedPoint();
      const sevenDays = services.QiTianLeActivityController.getInstance();
      if (sevenDays.isVisible()) sevenDays.refreshRedPoint();
    } else {
      services.ActivityRedPoint.getInstance().setData(entry);
      menu().showActivityRedPoint();
      menu().showLiBaoRedPoint();
      services.ActivityController.getInstance().refreshRedPoint();
    }
  }
}

function warlord(push: Pushes['warlord']): void {
  services.WarlordDataManage.getInstance().formatWarlordData(push.data);
  MessageHelper.event(NetMessageConst.MESSAGE_WARLORD, push);
}

function warlordPop({ data }: Pushes['warlordPop']): void {
  // The season may have started after the log-in.
  services.WarlordDataManage.getInstance().isShowView = true;
  services.WarlordTipsView.showTips(data.addExp);
}

export const account = {
  globalMessage,
  exitGame,
  stopServer,
  exitGameVerifyAccount,
  pvpRankRewards,
  redPoint,
  warlord,
  warlordPop,
};

/**
 * Agreements and other web pages of the publisher. They open in the web view of the native runtime; other hosts have
 * none.
 */
import { toast } from '../app/popups/toast';
import { host } from '../engine/host/host';
import { settings } from '../net/deployment';
import { GameDataManager } from '../state/GameDataManager';

/** Tells the privacy page where in the game an account can be deleted. */
const WHERE_TO_DELETE = encodeURIComponent('点击账号-系统设置-注销账号');

/** The game's number on the page for deleting accounts. */
const GAME = '5';

const addresses = {
  agreement: () => settings.agreementPage,
  privacy: () => `${settings.privacyPage}?accountset=${WHERE_TO_DELETE}`,
  children: () => settings.childrenPage,
  deletion: () => {
    const player = new URLSearchParams({
      token: settings.deletionToken,
      game: GAME,
      username: String(GameDataManager.$playerInfo?.uid ?? ''),
    });
    return `${settings.deletionPage}?${player}`;
  },
};

export const webPages = {
  addresses,

  /** Opens a page. Returns false if the host can't show any. */
  open(page: keyof typeof addresses): boolean {
    if (!host.isNative) {
      toast('该平台暂不支持查看');
      return false;
    }
    host.webView.open(addresses[page]());
    return true;
  },

  close(): void {
    if (host.isNative) host.webView.close();
  },
};

/** Settings of a deployment: where its servers are and how it introduces itself to them. */
import { GameDataManager } from '../state/GameDataManager';

export const settings = {
  GAMEPACKAGE_NAME: 'com.quorvel.wmkd',
  /** A second package name for the account platform; empty for none. */
  GAMEPACKAGE_NAME_VQ: '',
  API_VERSION: 440,
  $clientVersionValue: '4.4.0',
  /** Kind of server list; 6 shows fixed texts in their traditional form. */
  serverType: 2,
  /** First number of the second list, where two lists of servers are joined. */
  StartServerNum: 88,
  /** Address of the account service, with its closing "/". */
  KelmoAddress: '/account/',
  AntiAddictionAddress: '/account/',
  KelmoAppID: 'LocalGame00000000000000000000001',
  KelmoVerify: 'local0game0verify0value000000001',
  /** Key and number base of the phone-number scrambler. */
  ENCRYPT_KEY: 7351,
  ENCRYPT_HEX: 24,
  appStoreAddress: '',
  /**
   * Words that a player reads before a purchase where the game server takes no money; empty where only apps can buy.
   */
  freeOrders: '本地服务器不收取任何费用',
  /** Receiver of usage events; empty for none. */
  analyticsAppId: 'local',
  analyticsAddress: '',
  /** Pages that the log-in forms link to. */
  agreementPage: '/pages/agreement.html',
  privacyPage: '/pages/privacy.html',
  childrenPage: '/pages/children.html',
  deletionPage: '/pages/deletion.html',
  /** Token with which the deletion page opens for a signed-in player. */
  deletionToken: '',
};

GameDataManager.serverType = settings.serverType;

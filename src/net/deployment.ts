/** Settings of a deployment: addresses of its servers, and names and keys for them. */
import { GameDataManager } from '../state/GameDataManager';
import { ServerType } from '../state/serverTypes';

export const settings = {
  GAMEPACKAGE_NAME: 'com.quorvel.wmkd',
  /** A second package name for the account platform; empty for none. */
  GAMEPACKAGE_NAME_VQ: '',
  API_VERSION: 440,
  $clientVersionValue: '4.4.0',
  serverType: ServerType.USUAL,
  /** Number with which the second list starts, where two lists of servers are combined. */
  StartServerNum: 88,
  /** Address of the account service, with "/" at the end. */
  KelmoAddress: '/account/',
  AntiAddictionAddress: '/account/',
  KelmoAppID: 'LocalGame00000000000000000000001',
  KelmoVerify: 'local0game0verify0value000000001',
  /** Key and number base for encoding phone numbers. */
  ENCRYPT_KEY: 7351,
  ENCRYPT_HEX: 24,
  appStoreAddress: '',
  /** Text before a purchase where the game server takes no money. Empty where only apps can buy. */
  freeOrders: '本地服务器不收取任何费用',
  /** Receiver of usage events. An empty address turns them off. */
  analyticsAppId: 'local',
  analyticsAddress: '',
  /** Pages that the log-in forms link to. */
  agreementPage: '/pages/agreement.html',
  privacyPage: '/pages/privacy.html',
  childrenPage: '/pages/children.html',
  deletionPage: '/pages/deletion.html',
  /** Token for opening the deletion page as a signed-in player. */
  deletionToken: '',
};

GameDataManager.serverType = settings.serverType;

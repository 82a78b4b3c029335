/** Steps from the server list into the game: the boot scene, open payments, and the data for the first map. */
import { MessageHelper } from '../app/bus/MessageHelper';
import { NetMessageConst } from '../app/bus/NetMessageConst';
import { toast } from '../app/popups/toast';
import { SceneManager } from '../app/scene/SceneManager';
import { Common } from '../app/util/Common';
import { host } from '../engine/host/host';
import { setItem } from '../engine/host/storage';
import { sound } from '../engine/sound';
import { HOUR } from '../engine/time/units';
import { claimFoodTicket } from '../net/foodTicket';
import type { ReplyOf } from '../net/routes';
import { hasEnded } from '../net/routes/call';
import { returnToStartWith } from '../net/transport/endLogin';
import { ownAnswer } from '../net/transport/replyStates';
import { keepShares } from '../party/player/keepShares';
import type { PendingOrder } from '../screens/pay/pendingOrders';
import { services } from '../services';
import { Channel } from '../state/channels';
import { Functions } from '../state/Functions';
import { GameDataManager } from '../state/GameDataManager';
import { ObjectManager } from '../state/ObjectManager';
import type { FarmServerRecord } from '../state/rows';
import { noneYet } from '../state/store/GameData';
import { Scene_Boot } from './Scene_Boot';
import { ConnectDiscount } from './servers/ConnectDiscount';

/** Time after which an unconfirmed payment is no longer asked about. */
const ORDER_LASTS = 7 * 24 * HOUR;

interface IdleReply {
  state: number;
  data?: unknown;
}

export abstract class GameEntry {
  /** Earnings of the heroes while the player was away, until the first map has shown them. */
  private _valueGuaJi: IdleReply | null = null;
  private _farmersData: FarmServerRecord[] | null = null;
  /** Requests for rewards that the log-in has started. */
  private claims: unknown[] = [];

  abstract removeLoginLayer(): void;
  abstract removeServerListLayer(): void;
  abstract removeStartLayer(): void;
  abstract removeNoticeLayer(): void;

  enterGame(): void {
    const clouds = services.InterludeLayer?.getInstance();
    clouds?.show();
    clouds?.isPlay();
    sound.stopSound(GameDataManager.$SND_FILE_BEGIN);
    // Data of the previous player must not be used for this one.
    GameDataManager.$gameFarms = noneYet();
    this._valueGuaJi = null;
    this.claims = [];
    SceneManager.run(Scene_Boot);
    SceneManager.resume();
    this.removeLoginLayer();
    this.removeServerListLayer();
    this.removeStartLayer();
    this.removeNoticeLayer();
    void this.checkOrder();
    const channel = services.WebviewBind.webChannelVersion();
    if (channel === Channel.huawei) services.WebviewBind.hw_check_order();
    if (channel === Channel.overseas) services.WebviewBind.check_google_order();
    const constants = services.Const;
    if (constants) {
      constants.ISBIGMAP = !!Functions.getConfigValue('BigMap');
      constants.ISRPG = Functions.isRPG();
    }
  }

  /** Asks the server about open payments. Payments that are confirmed or too old are removed from the list. */
  async checkOrder(): Promise<void> {
    const orders = Common.platformType() === 'ios' ? [] : services.Payment.getInstance().getAllOrderData();
    const openOrders: PendingOrder[] = [];
    for (const order of orders) if (!(await isSettled(order))) openOrders.push(order);
    setItem('orderData', JSON.stringify(openOrders));
    await this.getPlayerInfo();
  }

  async getPlayerInfo(): Promise<void> {
    if (!GameDataManager.getUserToken()) return;
    await this.collectIdleRewards();
    const reply = await services.HttpManager.getPlayerInfo();
    if (reply.state === 0) {
      await gameObjects();
      this.startPlaying(reply.data);
    } else if (!hasEnded(reply.state)) returnToStartWith(String(reply.data));
    this.claims.push(services.SaplingController?.getInstance().getTree());
    const player = reply.state === 0 ? reply.data.playinfo : null;
    if (player) services.PlayerInfoController?.getInstance().setCe(player.allCE, player.mostCE);
  }

  /**
   * Waits for the rewards that the log-in has requested. Later replies include them already, so adding them afterwards
   * would count them twice.
   */
  async whenClaimed(): Promise<void> {
    await Promise.all(this.claims);
  }

  getRewardsGuaJiOver(): IdleReply | null {
    return this._valueGuaJi;
  }
  clearRewardGuaJiOver(): void {
    this._valueGuaJi = null;
  }
  getFarmersData(): FarmServerRecord[] | null {
    return this._farmersData;
  }
  setFarmersData(farmers?: FarmServerRecord[] | null): void {
    this._farmersData = farmers ?? null;
  }

  private collectIdleRewards(): Promise<void> {
    return new Promise((resolve) => {
      services.HttpManager.getGuaJiOver((reply) => {
        if (reply.state === 0 && reply.data) this._valueGuaJi = reply;
        else if (reply.state === 1) this._valueGuaJi = null;
        else if (reply.state !== 0) toast(reply.data);
        resolve();
      });
    });
  }

  /** Requests the data for the first map in parallel. The map opens as soon as the formations have arrived. */
  private startPlaying({ localDateStamp, uid, playinfo }: PlayerReply): void {
    services.SocketManager?.initSocket(GameDataManager.getUserToken());
    services.ActivityController?.getInstance().getActivityData();
    Functions.setSystemTime(localDateStamp);
    ConnectDiscount.init();
    void claimFoodTicket();
    GameDataManager.$playerInfo = Object.assign(playinfo, { uid });
    // Needs the player's record, which determines his campaign.
    if (GameDataManager.getIsSRPG()) services.SRPGApp?.Main();
    services.TADataManager.propertiesSet();
    if (host.now() - playinfo.create_time > HOUR) services.WebviewBind.downloadAllRes();
    playinfo.soulitems = playinfo.soulitems?.filter(({ count }) => count !== 0) ?? [];
    GameDataManager.$gameFarms?.addFarms(playinfo.farmers, localDateStamp);
    this.setFarmersData(playinfo.farmers);
    ownAnswer(() => services.HttpManager.getUserManorData()).then((reply) => {
      if (reply.state === 0) GameDataManager.$gameFarms?.addManor(reply.data.farmlandData);
    });
    services.HttpManager.getuserformationsdata().then(openMap);
    services.ManorController?.getInstance().hasManorVisit();
    askForPass();
    ownAnswer(() => services.HttpManager.getskilldata(uid)).then(applyBonds);
    const arena = services.HttpManager.getpvprewards((reply) => {
      if (reply.state !== 0) toast(reply.data);
      else if (reply.data) ObjectManager.$gameMap?.finishTask(reply, '获得pvp奖励');
    });
    this.claims.push(arena);
  }
}

type PlayerReply = Extract<Awaited<ReturnType<typeof services.HttpManager.getPlayerInfo>>, { state: 0 }>['data'];

/** True if the order can be removed from the list. Orders that no channel can check remain. */
async function isSettled({ orderId, method, timeStamp }: PendingOrder): Promise<boolean> {
  const isQuickApp = host.isAndroid && services.WebviewBind.webChannelVersion() === Channel.quick;
  const { checkwechatorder, checkaliorder, checkSteamorder, CheckQuickOrder } = services.HttpManager;
  const checks = { wechatpay: checkwechatorder, alipay: checkaliorder, steam: checkSteamorder };
  const check = checks[method as keyof typeof checks] ?? (isQuickApp ? CheckQuickOrder : null);
  if (!check) return false;
  const { state } = await check(orderId);
  return state === 0 || host.now() - timeStamp > ORDER_LASTS;
}

/**
 * Waits for the objects that the boot scene creates in its first step, since a reply can arrive earlier. Never resolves
 * if the log-in ends meanwhile.
 */
function gameObjects(): Promise<void> {
  const token = GameDataManager.getUserToken();
  return new Promise((resolve) => {
    const check = () => {
      if (token !== GameDataManager.getUserToken()) return;
      if (GameDataManager.$gameFarms) resolve();
      else host.after(16, check);
    };
    check();
  });
}

function openMap(reply: ReplyOf<'userformations/getuserformationsdata'>): void {
  const formations = services.FormationsData;
  if (reply.state === 0 && formations) formations.allFormations = reply.data;
  const Scene_Map = services.Scene_Map;
  if (Scene_Map) SceneManager.goto(Scene_Map);
}

function askForPass(): void {
  const route = NetMessageConst.MESSAGE_WARLORD_GETWARLORDDATA;
  void services.HttpManager.requst(route, {});
  MessageHelper.once(route, GameEntry, ({ state }) => {
    const pass = services.WarlordDataManage?.getInstance();
    if (pass && (state === 0 || state === 5)) pass.isShowView = state === 0;
  });
}

/** Adds the traits of the player's active bonds to the rows of the heroes' table. */
function applyBonds(reply: { state: number; data?: unknown }): void {
  if (reply.state !== 0) {
    toast(reply.data);
    return;
  }
  // Heroes may exist already. They keep their percentage of health when the maximum changes.
  keepShares(() => {
    for (const { actorID, seid } of reply.data as { actorID: number; seid: number | string }[]) {
      const row = GameDataManager.getActorsData(Number(actorID));
      if (!row || !String(row.seid).split('&').includes(String(seid))) continue;
      const effect = GameDataManager.$dataSpecialMap?.get(Number(seid));
      if (effect) row.traits.push(...effect.traits);
    }
  });
}

/** Applies what the server has given or taken to the player's state, the screen and the statistics. */

import { LOSS, TipsLayer } from '../../app/popups/TipsLayer';
import { toast } from '../../app/popups/toast';
import { trackCoins } from '../../net/analytics/trackCoins';
import { ReplyState } from '../../net/routes/call';
import type { ChangeRecord, RewardReply } from '../../net/routes/records';
import { services } from '../../services';
import { Functions } from '../../state/Functions';
import { GameDataManager } from '../../state/GameDataManager';
import { isCoinsOrFood, itemIds, LEADER } from '../../state/ids';
import { ObjectManager } from '../../state/ObjectManager';
import type { HeroRecord, RewardObject } from '../../state/rows';
import { holdForPage } from '../holdEvent';
import type { Game_Map } from '../world/Game_Map';
import { splitTaskEquip } from './splitTaskEquip';
import { takeEquipment } from './takeEquipment';
import { mapText } from './text';

/** Items that cost gold to make. */
const TREASURES: readonly number[] = [itemIds.jadeDisc, itemIds.zither];
/** Id of a task whose reply has already been applied when it arrives here. */
export const APPLIED_TASK = 'pycyw1iaba00scwjxyjq';
/** A new hero joins the line-up automatically if the party has fewer heroes than this. */
const SMALL_PARTY = 5;
const TIME_TO_READ = 2500;

/** Tells the player why he gets no reward. The toast stays longer than usual, so that he can read it. */
const refuse = (reason: unknown) =>
  TipsLayer.getInstance().displayTips(String(reason ?? ''), undefined, null, TIME_TO_READ);
const showLoss = (content: string) => TipsLayer.getInstance().pushContent(content, LOSS);

/** Reports a cost to the statistics. The totals before and after are not known here, so they are -1. */
function trackCost(changeNum: number, reason: string): void {
  const cost = { itemName: '铜币', changeType: '消耗', changeNum, beforeNum: -1, behindNum: -1, reason };
  services.TADataManager.trackDeal('coin_change', cost);
}

/** Parses a JSON list. Returns an empty list for any other text. */
function parseList(json = ''): unknown[] {
  try {
    const list = JSON.parse(json);
    return Array.isArray(list) ? list : [];
  } catch {
    return [];
  }
}

export const MapRewards = {
  async executeTask(taskId = ''): Promise<void> {
    await this.whileEventWaits(async () => {
      const reply = await services.HttpManager.completeTask(taskId, this.getCurrentEventId(), this.mapId());
      if (reply.state === 0) this.finishTask(reply);
      else refuse(reply.state === ReplyState.DONE_BEFORE ? mapText(2, '任务不能重复完成') : reply.data);
      if (this._activityTaskId === taskId) this._activityTaskId = null;
    });
  },

  async exchangeItem(json?: string): Promise<void> {
    const items = parseList(json);
    if (!items.length) return;
    const reply = await services.HttpManager.exchangeItem(items);
    if (reply.state !== 0) return toast(reply.data);
    if (!reply.data) return;
    this.finishTask(reply);
    ObjectManager.$gameParty.takeTotals(reply.data.playerItems);
    services.MenuTopController?.getInstance().refreshUserInfo();
  },

  /** Applies the reply to a task. Losses are shown as toasts, gains in the list of rewards. */
  finishTask({ data }: { data?: RewardReply }, reason = ''): void {
    if (!data) return;
    const { taskInfo } = data;
    const cause = reason || (taskInfo ? `${taskInfo.mapid}_${taskInfo.eventname}` : '');
    if (taskInfo) this.TaskTD({ data });
    for (const { actorID } of data.milkActors ?? []) {
      const { piece } = GameDataManager.getActorsData(actorID) ?? { piece: 0 };
      GameDataManager.$gameDicMilk.addMilk(actorID, LEADER, -piece);
    }
    if (taskInfo) {
      applyCurrencies(taskInfo, cause);
      const levelUp = taskInfo.id === APPLIED_TASK ? null : applyChanges(taskInfo, data.changeActors);
      splitTaskEquip(data);
      this.formatFlagData({ data });
      const gains = Functions.getRewardItems(taskInfo as RewardObject).filter(({ count }) => count > 0);
      if (gains.length) services.RewardsListLayer?.getInstance().setRewardsDataTaskInfo(gains, taskInfo.merit);
      // The popup appears when the player has closed the list of rewards.
      levelUp?.displayScreen();
    }
    TipsLayer.getInstance().displayTips();
    takePurses(data, cause);
    takeGoods(this, data);
    services.MenuTopController?.getInstance().refreshUserInfo();
  },

  /** Reports to the statistics the gold spent on affection and on treasures. */
  TaskTD({ data }: { data: RewardReply & { items?: { id: number; count: number }[] } }): void {
    const gold = data.taskInfo?.gold ?? 0;
    if (gold >= 0) return;
    if (data.taskInfo?.milks?.length) trackCost(gold, '守城武将');
    if (data.items?.some(({ id, count }) => TREASURES.includes(Number(id)) && count < 0)) {
      trackCost(gold, '合成珍宝');
    }
  },

  /** Adds the record of the changed flag to each flag in the list of rewards. */
  formatFlagData<T extends { data: RewardReply }>(reply: T): T {
    const { changeFlag = [], taskInfo } = reply.data;
    for (const record of changeFlag) {
      for (const entry of taskInfo?.flag ?? []) {
        if (String(entry.id) === String(record.flagID)) Object.assign(entry, { flagData: record });
      }
    }
    return reply;
  },

  insertActor(records: readonly HeroRecord[]): void {
    if (!records.length) return;
    const popup = services.GetHeroController?.getInstance();
    for (const record of records) {
      if (ObjectManager.$gameParty.allMembers().length < SMALL_PARTY) this.actorInsertFormation(Number(record.actorID));
      ObjectManager.$gameActors.joinActors([record]);
      ObjectManager.$gameParty.addActor(record.actorID, record.classID);
      popup?.addHero(ObjectManager.$gameActors.actor(record.actorID));
      ObjectManager.$gamePlayer.refresh();
    }
    services.PlayerInfoController?.getInstance().setRefreshCe();
    if (!popup) return;
    holdForPage();
    // If the popup is already open, it shows the new heroes after the current one.
    if (!popup.isBusy()) popup.GetAllHero();
  },

  /** Puts a hero into the first free cell of the current line-up. */
  actorInsertFormation(actorID: number): void {
    const current = services.FormationsData?.getCurrentFormation();
    const open = current && GameDataManager.$gameFormations?.[current.formationType]?.formation;
    if (!open) return;
    for (const [row, cells] of (open as readonly (readonly number[])[]).entries()) {
      const free = cells.findIndex((isOpen, column) => isOpen === 1 && !current.formation[row]![column]);
      if (free < 0) continue;
      current.formation[row]![free] = actorID;
      return;
    }
  },
} satisfies ThisType<Game_Map>;

function applyCurrencies({ gold = 0, food = 0 }: ChangeRecord, reason: string): void {
  const { gold: ownGold, food: ownFood } = GameDataManager.$playerInfo;
  if (gold < 0) showLoss(mapText(5, '失去了 ') + -gold + mapText(6, '铜钱'));
  trackCoins('铜币', ownGold, ownGold + gold, reason);
  if (food < 0) showLoss(mapText(9, '失去了 ') + -food + mapText(10, '粮草'));
  trackCoins('粮草', ownFood, ownFood + food, reason);
}

type LevelUp = InstanceType<typeof services.HeroUpgradeLayer>;

/** Applies the changes that a task has made. Returns the popup for the leader's new level if he has reached one. */
function applyChanges(info: ChangeRecord, changeActors: HeroRecord[] = []): LevelUp | null {
  const { $dataItems, $dataArmors, $dataWeapons } = GameDataManager;
  const nameOf = (table: { [id: number]: { name: string } | null }, id: number | string) =>
    table[Number(id)]?.name ?? '';
  const heroName = (id: number | string) => Functions.getItemName(id, 'actor');

  for (const { id, count } of info.items) {
    if (!isCoinsOrFood(id)) ObjectManager.$gameParty.gainUserItem($dataItems[Number(id)], count);
    if (count < 0) showLoss(`${mapText(12, '失去了 ')}${nameOf($dataItems, id)} *${-count}`);
  }
  const equipment = [
    [info.armors, 14, $dataArmors],
    [info.weapons, 16, $dataWeapons],
    [info.armorpiece, 18, $dataArmors],
    [info.weaponpiece, 20, $dataWeapons],
  ] as const;
  for (const [pieces, line, table] of equipment) {
    for (const { id, count } of pieces ?? []) {
      if (count <= 0) showLoss(`${mapText(line, '失去了 ')}${nameOf(table, id)} *${Math.abs(count)}`);
    }
  }
  for (const { a, b, delta } of info.milks) GameDataManager.$gameDicMilk.addMilk(a, b, delta);
  for (const { id, count } of info.souls ?? []) {
    ObjectManager.$gameParty.gainSoul({ id: Number(id) }, count);
    if (count <= 0) showLoss(mapText(27, '失去了 ') + heroName(id) + mapText(28, ' 碎片 *') + Math.abs(count));
  }
  const levelUp = applyHeroes(changeActors);
  for (const { id, count } of info.exp ?? []) {
    if (count < 0) showLoss(heroName(id) + mapText(30, '失去了经验') + -count);
  }
  return levelUp;
}

const isFighting = () => services.BattleManager.getIsInBattle() || !!services.BattleControler?.sBattleCtrl;

/** Updates the heroes. The popup shows the leader's old values, too, so it is created before the update. */
function applyHeroes(changed: HeroRecord[]): LevelUp | null {
  const heroes = ObjectManager.$gameActors;
  const rises = changed.some(({ actorID, lv }) => Number(actorID) === LEADER && lv > heroes.getActorLevel(LEADER));
  const Popup = rises && !isFighting() && services.HeroUpgradeLayer;
  const popup = Popup ? new Popup() : null;
  popup?.setOldLeadData(LEADER);
  heroes.refreshActors(changed);
  return popup;
}

/** Takes over the new totals. A total that is missing or 0 changes nothing. */
function takePurses({ gold, food, yuanbao }: RewardReply, reason: string): void {
  const info = GameDataManager.$playerInfo;
  if (gold) info.gold = gold;
  if (food) info.food = food;
  if (!yuanbao) return;
  trackCoins('元宝', info.yuanbao, yuanbao, reason);
  info.yuanbao = yuanbao;
}

function takeGoods(map: Game_Map, data: RewardReply): void {
  takeEquipment(data);
  const { addActors, milkActors, composeActors } = data;
  if (addActors && milkActors && composeActors) map.insertActor([...addActors, ...milkActors, ...composeActors]);
  if (composeActors) {
    for (const { actorID, count } of data.reduceSoulItems ?? [])
      ObjectManager.$gameParty.reduceSoul({ id: actorID }, count);
  }
}

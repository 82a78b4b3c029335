/** Applies the server's settlement of a battle to the player's goods, and stores it for the result page. */
import { toast } from '../../app/popups/toast';
import type { Settlement } from '../../net/routes/records';
import { services } from '../../services';
import { Functions } from '../../state/Functions';
import { isPublicMine } from '../../state/farmTypes';
import { GameDataManager } from '../../state/GameDataManager';
import { ObjectManager } from '../../state/ObjectManager';
import type { ActorRow, EquipRow, ItemRow } from '../../state/rows';
import { state } from '../BattleState';
import { FormationsData } from '../formation/FormationsData';

type Row = ItemRow | EquipRow;
type Vip = Settlement['vipEffect'];

export interface Rewards extends Vip {
  gold: number;
  exp: Settlement['actorAddExpData'];
  food: number;
  items: (ItemRow & { count: number; totalNum: number })[];
  souls: { data: ActorRow; count: number }[];
  equipFragments: Row[];
  equipSuits: Row[];
  /** New rank in the arena, or 0 after any other battle. */
  arenaRank: number;
  bossHarm?: number;
}

const text = (index: number, defaultText: string) => Functions.getMultilingualString(107, index, defaultText);

function rowOf({ type, itemID }: { type: string; itemID: number }): Row | undefined {
  const { $dataItems, $dataWeapons, $dataArmors } = GameDataManager;
  const tables: Readonly<Record<string, readonly (Row | null | undefined)[]>> = {
    item: $dataItems,
    weapon: $dataWeapons,
    armor: $dataArmors,
  };
  return tables[type]?.[itemID] ?? undefined;
}
const rowsOf = (goods: readonly { type: string; itemID: number }[] = []): Row[] =>
  goods.flatMap((good) => rowOf(good) ?? []);

// -------------------------------------------------------------- the record

export function resetRewards(data: Settlement): void {
  const { vipEffect, addGold, addFood, actorAddExpData, addItems, addSoulItems } = data;
  const equipFragments = rowsOf(data.addEquipFragmentItems);
  state._rewards = {
    ...vipEffect,
    gold: addGold,
    exp: actorAddExpData,
    food: addFood,
    arenaRank: data.arenaRank ?? 0,
    souls: addSoulItems.flatMap(({ itemID, count }) => {
      const hero = GameDataManager.getActorsData(itemID);
      return hero ? [{ data: hero, count }] : [];
    }),
    equipFragments,
    equipSuits: rowsOf(data.addEquipSuitItems),
    items: addItems.flatMap(({ itemID, count }) => {
      const item = GameDataManager.$dataItems[itemID];
      return item ? [{ ...item, count, totalNum: count }] : [];
    }),
  };
  for (const fragment of equipFragments) ObjectManager.$gameParty.gainEquipFragment(fragment as EquipRow, 1);
}

/** Adds coins and food, which a battle brings only in the map mode, and complete pieces of equipment. */
function updateLocalData({ addEquipSuitItems, composeEquips = [] }: Settlement): void {
  const party = ObjectManager.$gameParty;
  const { gold = 0, food = 0, addGoldRate = 0 } = state._rewards;
  if (Functions.isRPG()) {
    party.gainGold(gold + Math.floor(gold * addGoldRate));
    party.gainFood(food);
  }
  for (const piece of [...addEquipSuitItems, ...composeEquips]) {
    const row = rowOf(piece);
    if (row) party.gainItem(row as EquipRow, 1, piece);
  }
}

function showTipsWindow({ composeEquips = [], addSoulItems }: Settlement): void {
  for (const piece of composeEquips) {
    toast(`${text(14, '合成装备 ')}${rowOf(piece)?.name ?? ''}${text(15, '数量:')}1${text(16, '个')}`);
  }
  for (const { itemID, count } of addSoulItems) ObjectManager.$gameParty.gainSoul({ id: itemID }, count);
}

/** Removes entries with a count of 0. */
export function sortOutSoulItems(): void {
  GameDataManager.$playerInfo.soulitems = GameDataManager.$playerInfo.soulitems.filter(({ count }) => count !== 0);
}

/** Food that the battle costs. Players with a VIP level pay less. */
export function foodToPay(): number {
  const { _reduceFoodNum: cost, _rewards: rewards } = state;
  return cost - Math.floor(cost * (rewards.reduceFoodRate ?? 0));
}
export function reduceFood(): void {
  GameDataManager.$playerInfo.food -= foodToPay();
}

/** Takes the food, and returns false if the player has too little. Then he pays nothing and gets no goods. */
export function payFood({ reduceFood: cost }: Pick<Settlement, 'reduceFood'>): boolean {
  state._reduceFoodNum = cost;
  state._foodEnough = GameDataManager.$playerInfo.food >= cost;
  if (state._foodEnough) reduceFood();
  return state._foodEnough;
}

// -------------------------------------------------------------- applying a reply

type End = 'battle' | 'war' | 'sweep';

const OCCUPIED: Readonly<Record<number, readonly [text: number, name: string]>> = {
  1: [4, '农田'],
  3: [5, '经验果树'],
  4: [6, '武力果树'],
  5: [7, '耐力果树'],
  6: [8, '智力果树'],
  7: [9, '灵力果树'],
  8: [10, '敏捷果树'],
  9: [11, '幸运果树'],
  15: [12, '河蚌'],
};

/** After a fight for a farm, assigns the heroes to it. */
function occupyFarm({ actors, addFarms, localDateStamp = 0 }: Settlement): void {
  const player = GameDataManager.$playerInfo;
  const party = ObjectManager.$gameParty;
  if (!FormationsData.isTmp()) return;
  const first = addFarms?.[0];
  // A tree in the wild is not one of the player's farms, but his heroes work there, too.
  const farmType = first?.farmType ?? actors.find(({ isFarmer }) => isFarmer)?.isFarmer;
  const name = farmType && OCCUPIED[farmType];
  if (name) toast(text(13, '战斗胜利，成功占领') + text(...name));
  if (first) {
    player.farmers = [...(player.farmers ?? []), ...addFarms];
    for (const hero of party.battleMembers()) party.setFarmerWithActorid(hero.actorId(), first.farmType);
    GameDataManager.$gameFarms.addFarms(addFarms, localDateStamp);
    state._farmType = first.farmType;
    if (isPublicMine(FormationsData.getFarmType())) {
      ObjectManager.$gameMap.setEventName(FormationsData.getFarmEventID(), player.nickname);
    }
  }
}

/** Takes over the heroes' new values. They are healed, except in an invasion, where they keep their health and mana. */
function takeHeroes({ actors }: Settlement): void {
  const party = ObjectManager.$gameParty;
  if (!GameDataManager.isManZuRuQin) {
    party.restoreFullHp();
    party.restoreFullMp();
    ObjectManager.$gameActors.refreshActors(actors);
    return;
  }
  const heroes = party.members();
  const values = heroes.map(({ hp, mp }) => ({ hp, mp }));
  ObjectManager.$gameActors.refreshActors(actors);
  for (const [index, hero] of heroes.entries()) {
    hero.setHp(values[index]!.hp);
    hero.setMp(values[index]!.mp);
  }
}

function keepLadderCount({ tiantiData }: Settlement): void {
  if (!tiantiData) return;
  const entry = GameDataManager.$playerInfo.tiantiData.find(
    ({ mapID, eventID }) => mapID === tiantiData.mapID && eventID === tiantiData.eventID,
  );
  if (entry) entry.count = tiantiData.count;
  else GameDataManager.$playerInfo.tiantiData.push(tiantiData);
  // The general's name on the map contains the count.
  const map = ObjectManager.$gameMap;
  if (map.mapId() === tiantiData.mapID) map.event(tiantiData.eventID)?.updateEventNameData();
}

/** Stops the automatic search for enemies when there is not enough food. */
function stopForHunger(): void {
  if (!state._isAutomaticWalk) return;
  state._isAutomaticWalk = false;
  services.DetectController?.getInstance().hide();
  toast(text(3, '粮草不足，不能自动托管'));
}

interface Steps {
  /** Called when the rewards have been stored, for reports. */
  recorded?: () => void;
  /** Called when everything has been applied except new heroes. */
  applied?: () => void;
}

export function applySettlement(data: Settlement, end: End, { recorded, applied }: Steps = {}): void {
  const party = ObjectManager.$gameParty;
  resetRewards(data);
  recorded?.();
  updateLocalData(data);
  showTipsWindow(data);
  for (const { itemID, count } of data.addItems) party.gainUserItem(GameDataManager.$dataItems[itemID], count);
  for (const spent of data.reduceSoulItems) party.gainSoul(spent, -spent.count);
  for (const fragments of data.reduceEquipFragmentItems ?? []) party.reduceEquipFragment(fragments);
  if (!payFood(data)) stopForHunger();
  for (const { id1_id2, value } of data.milkData ?? []) GameDataManager.$gameDicMilk.setMilk(id1_id2, value);
  takeHeroes(data);
  if (state._isAutomaticWalk && data.autoBattleCount) {
    services.DetectController?.getInstance().setPowerData(data.autoBattleCount);
  }
  if (end === 'sweep' && !Functions.isRPG()) {
    party.gainGold(data.addGold);
    party.gainFood(data.addFood - data.reduceFood);
  }
  occupyFarm(data);
  keepLadderCount(data);
  applied?.();
  ObjectManager.$gameMap.insertActor(data.composeActors);
}

/** Applies the settlement of a battle that was skipped. */
export function battleEndDataDeal({ data }: { data: Settlement }): void {
  applySettlement(data, 'sweep');
}

/** Getters for the rewards, with the names that pages and reports use. */
export const rewardReaders = {
  rewardsGold: () => state._rewards.gold ?? 0,
  rewardsExp: () => state._rewards.exp ?? [],
  rewardsItems: () => state._rewards.items ?? [],
  rewardsSoulItems: () => state._rewards.souls ?? [],
  rewardsEquipFragments: () => state._rewards.equipFragments ?? [],
  rewardsEquipSuits: () => state._rewards.equipSuits ?? [],
  rewardsAddExpRate: () => state._rewards.addExpRate ?? 0,
  rewardsAddGoldRate: () => state._rewards.addGoldRate ?? 0,
  rewardsReduceFoodRate: () => state._rewards.reduceFoodRate ?? 0,
  rewardsDropEquipItemRate: () => state._rewards.dropEquipItemRate ?? 0,
};

/** Takes the server's settlement of a battle: books it in the player's goods, and keeps it for the result's screen. */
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
  /** New place in the arena; 0 after a battle for something else. */
  arenaRank: number;
  bossHarm?: number;
}

const party = () => ObjectManager.$gameParty;
const player = () => GameDataManager.$playerInfo;
const text = (index: number, usual: string) => Functions.getMultilingualString(107, index, usual);

function rowOf({ type, itemID }: { type: string; itemID: number }): Row | undefined {
  const { $dataItems, $dataWeapons, $dataArmors } = GameDataManager;
  const tables: Readonly<Record<string, readonly (Row | null | undefined)[]>> = {
    item: $dataItems,
    weapon: $dataWeapons,
    armor: $dataArmors,
  };
  return tables[type]?.[itemID] ?? undefined;
}
const rowsOf = (things: readonly { type: string; itemID: number }[] = []): Row[] =>
  things.flatMap((thing) => rowOf(thing) ?? []);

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
  for (const fragment of equipFragments) party().gainEquipFragment(fragment as EquipRow, 1);
}

/** Books coins and food of the map mode, and whole pieces of equipment. */
function updateLocalData({ addEquipSuitItems, composeEquips = [] }: Settlement): void {
  const { gold = 0, food = 0, addGoldRate = 0 } = state._rewards;
  if (Functions.isRPG()) {
    party().gainGold(gold + Math.floor(gold * addGoldRate));
    party().gainFood(food);
  }
  for (const piece of [...addEquipSuitItems, ...composeEquips]) {
    const row = rowOf(piece);
    if (row) party().gainItem(row as EquipRow, 1, piece);
  }
}

function showTipsWindow({ composeEquips = [], addSoulItems }: Settlement): void {
  for (const piece of composeEquips) {
    toast(`${text(14, '合成装备 ')}${rowOf(piece)?.name ?? ''}${text(15, '数量:')}1${text(16, '个')}`);
  }
  for (const { itemID, count } of addSoulItems) party().gainSoul({ id: itemID }, count);
}

/** Drops entries whose count is 0. */
export function sortOutSoulItems(): void {
  player().soulitems = player().soulitems.filter(({ count }) => count !== 0);
}

/** Food that the battle costs: less for players of rank. */
export function foodToPay(): number {
  const { _reduceFoodNum: cost, _rewards: rewards } = state;
  return cost - Math.floor(cost * (rewards.reduceFoodRate ?? 0));
}
export function reduceFood(): void {
  player().food -= foodToPay();
}

/** Takes the food. A player who can't pay all of it pays nothing, and gets no goods. */
export function payFood({ reduceFood: cost }: Pick<Settlement, 'reduceFood'>): boolean {
  state._reduceFoodNum = cost;
  state._foodEnough = player().food >= cost;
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

/** Puts the heroes who have won a farm to work there. */
function occupyFarm({ actors, addFarms, localDateStamp = 0 }: Settlement): void {
  if (!FormationsData.isTmp()) return;
  const first = addFarms?.[0];
  // A tree in the wild is not among the player's farms, though his heroes stay there too.
  const kind = first?.farmType ?? actors.find(({ isFarmer }) => isFarmer)?.isFarmer;
  const name = kind && OCCUPIED[kind];
  if (name) toast(text(13, '战斗胜利，成功占领') + text(...name));
  if (first) {
    player().farmers = [...(player().farmers ?? []), ...addFarms];
    for (const hero of party().battleMembers()) party().setFarmerWithActorid(hero.actorId(), first.farmType);
    GameDataManager.getGameFarms().addFarms(addFarms, localDateStamp);
    state._farmType = first.farmType;
    if (isPublicMine(FormationsData.getFarmType())) {
      ObjectManager.$gameMap.setEventName(FormationsData.getFarmEventID(), player().nickname);
    }
  }
}

/** Takes the heroes over. A victory heals them; in an invasion wounds stay, and only experience is taken over. */
function takeHeroes({ actors }: Settlement): void {
  if (!GameDataManager.isManZuRuQin) {
    party().restoreFullHp();
    party().restoreFullMp();
    ObjectManager.$gameActors.refreshActors(actors);
    return;
  }
  const wounded = party().members();
  const left = wounded.map(({ hp, mp }) => ({ hp, mp }));
  ObjectManager.$gameActors.refreshActors(actors);
  for (const [index, hero] of wounded.entries()) {
    hero.setHp(left[index]!.hp);
    hero.setMp(left[index]!.mp);
  }
}

function noteLadder({ tiantiData }: Settlement): void {
  if (!tiantiData) return;
  const known = player().tiantiData.find(
    ({ mapID, eventID }) => mapID === tiantiData.mapID && eventID === tiantiData.eventID,
  );
  if (known) known.count = tiantiData.count;
  else player().tiantiData.push(tiantiData);
  // The sign over the hero's head shows it when the player is back on the map.
  const map = ObjectManager.$gameMap;
  if (map.mapId() === tiantiData.mapID) map.event(tiantiData.eventID)?.updateEventNameData();
}

/** Ends the search for enemies when there is no food left for it. */
function stopForHunger(): void {
  if (!state._isAutomaticWalk) return;
  state._isAutomaticWalk = false;
  services.DetectController?.getInstance().hide();
  toast(text(3, '粮草不足，不能自动托管'));
}

interface Steps {
  /** Runs when the record is complete, for reports. */
  recorded?: () => void;
  /** Runs when everything is booked but the heroes who have joined. */
  applied?: () => void;
}

export function applySettlement(data: Settlement, end: End, { recorded, applied }: Steps = {}): void {
  resetRewards(data);
  recorded?.();
  updateLocalData(data);
  showTipsWindow(data);
  for (const { itemID, count } of data.addItems) party().gainUserItem(GameDataManager.$dataItems[itemID], count);
  for (const spent of data.reduceSoulItems) party().gainSoul(spent, -spent.count);
  for (const fragments of data.reduceEquipFragmentItems ?? []) party().reduceEquipFragment(fragments);
  if (!payFood(data)) stopForHunger();
  for (const { id1_id2, value } of data.milkData ?? []) GameDataManager.getGameDicMilk().setMilk(id1_id2, value);
  takeHeroes(data);
  if (state._isAutomaticWalk && data.autoBattleCount) {
    services.DetectController?.getInstance().setPowerData(data.autoBattleCount);
  }
  if (end === 'sweep' && !Functions.isRPG()) {
    party().gainGold(data.addGold);
    party().gainFood(data.addFood - data.reduceFood);
  }
  occupyFarm(data);
  noteLadder(data);
  applied?.();
  ObjectManager.$gameMap.insertActor(data.composeActors);
}

/** Takes the settlement of a battle that was not fought. */
export function battleEndDataDeal({ data }: { data: Settlement }): void {
  applySettlement(data, 'sweep');
}

/** The record's values under the names by which screens and reports ask for them. */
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

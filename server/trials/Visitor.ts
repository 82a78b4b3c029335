/**
 * Somebody who plays as most people would, through the server's own answers: goes on with the story while he is strong
 * enough, does what the day asks for, and spends what he has on the five heroes of his line-up.
 */
import { random, randomBelow } from '../../src/engine/base/random';
import type { BodyOf, ReplyOf, Route } from '../../src/net/routes/index';
import { campaign } from '../../world/check/fights/campaign';
import { offers } from '../../world/index';
import { kindHeldAt } from '../../world/maps/events/holdings';
import { maps } from '../../world/maps/index';
import { HALF_PRICE } from '../../world/offers/festivals/openingDays';
import { openings } from '../../world/offers/openings';
import { troopId } from '../../world/tables/battle/troops';
import { GRADES, gearId } from '../../world/tables/equipment/gear';
import { shopIds } from '../../world/tables/features/shops';
import { soldiers } from '../../world/tables/heroes/classes';
import { people } from '../../world/tables/heroes/people';
import { heroNames } from '../../world/tables/heroes/roster';
import { crops } from '../../world/tables/items/crops';
import { itemIds } from '../../world/tables/items/ids';
import { type ArmorType, slotOf, type WeaponType, weaponTypes } from '../../world/tables/kinds';
import { fixedMaps, placeIds, places } from '../../world/tables/places';
import type { Answers } from '../answers';
import { runsFor } from '../player/activities/calendar';
import { opponents } from '../player/fights/arena';
import { generalAt } from '../player/fights/generals';
import { gear } from '../player/goods/gear';
import { itemCount, items, purse, souls } from '../player/goods/goods';
import { heroes, LEADER, leaderLevel } from '../player/heroes/heroes';
import { formations, isFree, standing } from '../player/heroes/lineup';
import { farms } from '../player/lands/farms';
import { profile } from '../player/profile';
import { gearRow } from '../player/tables';
import { isDone } from '../player/tasks';
import type { Player } from '../Realm';
import { Refusal } from '../refuse';
import { passMinutes } from './clock';

/** Minutes that things take, with the way there. */
const TAKES = { talk: 5, fight: 1.2, errand: 2, sweep: 0.1, rounds: 4 };
const FREE_ARENA = 5;
const SWEEPS = 20;
/** By the difference of levels; heroes of the same level as their enemies win most fights. */
const chanceToWin = (ahead: number) => Math.min(Math.max(0.9 + ahead * 0.08, 0.1), 0.99);
/** Below that chance he looks for something easier first. */
const DARES = 0.6;

const [ENCOUNTER, TROOP, FARM, MINE, GENERAL, ARENA] = [0, 1, 2, 4, 6, 8];
/** The number that every town's general has on its map. */
const GENERAL_EVENT = 1;
const WITH_ITEM = 1;
const GEAR_LEVELS = 8;
const ENOUGH_STONES = 1000;
/** Shards of the fourth star. */
const STAR = 80;
/** Coins and yuanbao that he keeps in hand. */
const RESERVE = { gold: 3000, yuanbao: 100 };

const { atkFruit, defFruit, intsFruit, intsdefFruit, burstFruit, fortuneFruit } = itemIds;
const FRUITS = [atkFruit, defFruit, intsFruit, intsdefFruit, burstFruit, fortuneFruit];

const FRUIT_TREES = crops.flatMap(([, kind], index) =>
  kind > 3 && kind < 10 ? itemIds.firstSeedling + index * 4 : [],
);
/** The shop of the manor. */
const SEEDS = 8;
const COMMON: readonly ArmorType[] = ['坐骑', '书籍', '辅助', '饰品'];
const isWeapon = (kind: WeaponType | ArmorType): kind is WeaponType =>
  (weaponTypes as readonly string[]).includes(kind);

const levelOf = (place: number) => places.find(({ id }) => id === place)?.level ?? 1;
const towns = places.filter(({ troops, spot }) => troops && spot);

interface Gain {
  minutes: number;
  coins: number;
  food: number;
  yuanbao: number;
  experience: number;
}

export interface Habits {
  name: string;
  /** Minutes of each day. */
  minutes: number;
  /** Cards that he buys as soon as he sees them. */
  cards: readonly string[];
}

export class Visitor {
  /** Place in the campaign. */
  private step = 0;
  private left = 0;
  private hasCards = false;
  /** What each part of the day has brought so far. */
  readonly earned: Record<string, Gain> = {};

  constructor(
    readonly player: Player,
    readonly habits: Habits,
    private readonly answers: Answers,
  ) {}

  /** The reply, or null when the server refuses. */
  private ask<R extends Route>(route: R, fields: Partial<BodyOf<R>> = {}): ReplyOf<R> | null {
    const answer = this.answers[route] as unknown as (player: Player, fields: object) => ReplyOf<R>;
    try {
      return this.player.realm.store.attempt(() => answer(this.player, fields));
    } catch (error) {
      if (error instanceof Refusal) return null;
      throw error;
    }
  }

  private look<T>(what: (player: Player) => T): T {
    return this.player.realm.store.attempt(() => structuredClone(what(this.player)));
  }
  private get level(): number {
    return this.look(leaderLevel);
  }
  private get team(): number[] {
    return this.look((player) => standing(formations(player).kept[0]!.formation));
  }
  /** Heroes who have nothing to do. */
  private get idle(): number[] {
    const team = this.team;
    return this.look((player) =>
      Object.keys(heroes(player))
        .map(Number)
        .filter((id) => id !== LEADER && !team.includes(id) && isFree(player, id)),
    );
  }
  /** Whether the story has opened a button of the menu. */
  private has(guide: string): boolean {
    const step = Object.keys(openings).find((one) => openings[one]!.some(({ guides }) => guides?.includes(guide)));
    return this.look((player) => isDone(player, `main${step}`));
  }
  private count(item: number): number {
    return this.look((player) => itemCount(player, item));
  }

  private takes(minutes: number): void {
    passMinutes(minutes);
    this.left -= minutes;
  }

  /** Notes what a part of the day brings, and how long it takes. */
  private during(part: string, does: () => void): void {
    const worth = (): Gain =>
      this.look((player) => {
        const { gold, food, yuanbao } = purse(player);
        return { minutes: -this.left, coins: gold, food, yuanbao, experience: heroes(player)[LEADER]!.exp };
      });
    const before = worth();
    does();
    const after = worth();
    this.earned[part] ??= { minutes: 0, coins: 0, food: 0, yuanbao: 0, experience: 0 };
    for (const name of Object.keys(after) as (keyof Gain)[]) this.earned[part][name] += after[name] - before[name];
  }

  // ---------------------------------------------------------------- a day

  visit(): void {
    const { minutes } = this.habits;
    this.left = minutes;
    this.during('log-in', () => this.arrives());
    this.during('farms', () => this.harvests());
    // The story comes first, but the day's duties get their half.
    this.during('story', () => this.goesOn(this.has('Activity') ? minutes / 2 : 0));
    if (this.has('LeiTai')) this.during('arena', () => this.duels(minutes > 60 ? FREE_ARENA : 3));
    this.during('generals', () => this.challenges());
    if (this.has('XingXia')) this.during('errands', () => this.runsErrands(minutes / 6));
    this.during('story', () => this.goesOn(0));
    this.during('fights', () => {
      while (this.left > TAKES.fight) this.roams();
    });
    this.during('spending', () => this.spends());
    this.during('tasks', () => this.claims());
    this.during('farms', () => this.plants());
    if (this.has('Auto')) this.ask('game/guaji', { mapid: this.hunts().id });
  }

  private arrives(): void {
    this.ask('game/guajiOver');
    this.ask('activity/getpvprewards');
    this.takes(TAKES.rounds);
    if (!this.has('Activity')) return;
    this.buysCards();
    this.ask('activity/signon', { isBuy: false });
    for (const [type] of this.habits.cards.entries()) this.ask('yueka/getyuekarewards', { type: type + 1 });
  }

  private buysCards(): void {
    if (this.hasCards) return;
    this.hasCards = true;
    for (const id of this.habits.cards) {
      const order = this.ask('order/applysteamorder', { id }) as { data: { orderId: string } } | null;
      if (order) this.ask('order/checkSteamorder', { orderId: order.data.orderId });
    }
    if (this.habits.cards.length) this.ask('activity/getfirstpayrmbrewards');
  }

  // ---------------------------------------------------------------- fights

  private fights(type: number, ahead: number, asked: Partial<BodyOf<'game/getenemytroopid'>>): boolean {
    const formation = this.look((player) => formations(player).kept[0]!);
    const begun = this.ask('game/getenemytroopid', {
      battleType: type,
      heroformation: formation.formation,
      heroformationtype: formation.formationType,
      eventID: 0,
      enemyLevel: 0,
      ...asked,
    });
    this.takes(TAKES.fight);
    if (!begun) return false;
    const isVictory = random() < chanceToWin(ahead);
    this.ask('game/battleendrewards', { actors: [], isVictory });
    return isVictory;
  }

  /** Where he looks for enemies: the strongest whom he can well beat. */
  private hunts() {
    const level = this.level;
    return towns.findLast((town) => town.level <= level + 1) ?? towns[0]!;
  }

  /** Half of his fights are with soldiers, half with spirits whose shards he still needs. */
  private roams(): void {
    const { id, level } = this.hunts();
    const spirits = randomBelow(2) ? this.seeks() : null;
    if (spirits) this.fights(TROOP, this.level - spirits.level, { mapID: spirits.id, troopID: spirits.troop });
    else this.fights(ENCOUNTER, this.level - level, { mapID: id });
  }

  /** The nearest spirits of heroes who have not joined yet, or whose next star he can't pay. */
  private seeks() {
    const [level, team, held, own] = [this.level, this.team, this.look(souls), this.look(heroes)];
    const { $dataTroops, $dataEnemies } = this.player.realm.tables;
    const reached = towns.filter((town) => town.level <= level + 1).reverse();
    const isWanted = (hero: number) => !own[hero] || (team.includes(hero) && (held[hero] ?? 0) < STAR);
    for (const town of reached) {
      for (const role of ['spirit1', 'spirit2', 'spirit3'] as const) {
        const troop = troopId(town.id, role);
        if (!troop) continue;
        const { enemyId1, enemyId2 } = $dataTroops[troop];
        const shown = [enemyId1, enemyId2].flatMap((id) => $dataEnemies[id].soul || []);
        if (shown.some(isWanted)) return { ...town, troop };
      }
    }
    return null;
  }

  /** Goes on with the story until so many minutes are left. */
  private goesOn(until: number): void {
    while (this.left > until + TAKES.talk && this.step < campaign.length) {
      const { place, role, times = 1, ends } = campaign[this.step]!;
      const ahead = this.level - levelOf(place);
      if (role && chanceToWin(ahead) < DARES) {
        this.roams();
        continue;
      }
      const isDone =
        !role ||
        Array.from({ length: times }).every(() =>
          this.fights(TROOP, ahead, { mapID: place, troopID: troopId(place, role) }),
        );
      if (!isDone) continue;
      if (ends) {
        this.takes(TAKES.talk);
        const taskID = `main${ends.join('-')}`;
        this.ask('game/completetask', { taskID, mapID: offers.tasks[taskID]!.map! });
      }
      this.step += 1;
    }
  }

  private duels(times: number): void {
    for (let time = 0; time < times && this.left > 0; time++) {
      const [best] = this.look((player) => opponents(player)).slice(-1);
      if (!best) return;
      const rival = this.look(({ realm }) => leaderLevel({ uid: best.uid, realm }));
      this.fights(ARENA, this.level - rival, { mapID: placeIds.arena, rankNum: best.rankNum, pvpConsumeType: 1 });
    }
  }

  /** The famous general of a town grows with each defeat; once beaten he can be swept. */
  private challenges(): void {
    const { id } = this.hunts();
    const place = { mapID: id, eventID: GENERAL_EVENT };
    const troopID = troopId(id, 'general');
    if (!troopID) return;
    for (let time = 0; time < (this.habits.minutes > 60 ? 3 : 1); time++) {
      const { count = 0 } = this.look((player) => generalAt(player, place) ?? null) ?? {};
      this.fights(GENERAL, this.level - count - 1, { ...place, troopID });
    }
    for (let time = 0; time < SWEEPS; time++) {
      if (!this.ask('tianti/sweepnpc', { ...place, troopID })) return;
      this.takes(TAKES.sweep);
    }
  }

  /** Walks for those that he has time for, and sends others with orders for the rest. */
  private runsErrands(minutes: number): void {
    const end = this.left - minutes;
    while (this.left > end) {
      const taken = this.ask('activity/getCircleMission', { isFirst: true }) as {
        data: { data: { mapData: { mapId: number }; itemID?: number }[] } | null;
      } | null;
      const errand = taken?.data?.data[0];
      if (!errand) return;
      const isSent = this.ask('activity/clearCircleMission');
      if (!isSent && !this.ask('activity/completeCircleMission', { mapID: errand.mapData.mapId })) return;
      this.takes(isSent ? TAKES.sweep : TAKES.errand);
    }
  }

  // ---------------------------------------------------------------- fields

  private harvests(): void {
    for (const { mapID, eventID, until } of this.look((player) => farms(player).held))
      if (until <= Date.now()) this.ask('farmland/receivefarmland', { mapid: mapID, eventID });
    this.ask('exercise/stopexercisenew');
  }

  private plants(): void {
    const fields = Array.from({ length: 12 }, (_, index) => ({ mapID: fixedMaps.manor, eventID: index + 1 }));
    if (this.has('ZhuangYuan')) {
      for (const field of fields) {
        const [hero] = this.idle;
        if (!hero) break;
        this.ask('farmland/openfarmland', field);
        const tree = offers
          .goodsOf(SEEDS, 0)
          .find(({ itemID }) => itemID === FRUIT_TREES[field.eventID % FRUIT_TREES.length]);
        if (this.ask('shop/buyitem', { shopID: SEEDS, id: tree!.id, labelIndex: 0 }))
          this.ask('farmland/planttrees', { ...field, itemID: tree!.itemID });
        if (this.count(itemIds.fertiliser)) this.ask('farmland/useitems', { ...field, count: 1 });
        this.ask('farmland/protectfarmland', { ...field, actorIDArray: [hero], actorformation: 0 });
      }
    }
    for (const mapID of [placeIds.zhuoxian, placeIds.xinye]) {
      for (const event of maps.get(mapID)!.events) {
        const [hero] = this.idle;
        if (!event || !hero || !kindHeldAt(event)) continue;
        const place = { mapID, eventID: event.id, farmType: kindHeldAt(event), troopID: troopId(mapID, 'patrol') };
        this.fights(FARM, this.level - levelOf(mapID), { ...place, heroformation: [[hero]] });
      }
    }
    if (this.has('PengLai')) this.digs();
    const [student] = this.idle;
    const slot = { mapID: fixedMaps.houses, eventID: 1 };
    this.ask('exercise/unlockposition', slot);
    if (student) this.ask('exercise/startexercisenew', { data: [{ ...slot, actorID: student }] });
  }

  /** Sends two heroes to the wood and the stone of the island. */
  private digs(): void {
    for (const mapID of [fixedMaps.woodMine, fixedMaps.earthMine]) {
      for (const event of maps.get(mapID)!.events) {
        const [hero] = this.idle;
        if (!event || !kindHeldAt(event) || !hero) continue;
        const place = { mapID, eventID: event.id, farmType: kindHeldAt(event) };
        if (this.fights(MINE, this.level - levelOf(mapID), { ...place, heroformation: [[hero]] })) break;
      }
    }
  }

  // ---------------------------------------------------------------- what it is spent on

  private spends(): void {
    this.opens();
    if (this.has('ZhuangYuan')) this.ask('zhuangyuan/zhuangyuanlevelup');
    const team = this.team;
    const others = this.look((player) => Object.keys(heroes(player)).map(Number)).filter((id) => !team.includes(id));
    for (const id of [...team, ...others]) {
      if (team.includes(id)) this.dresses(id);
      this.ask('game/actorstarup', { actorID: id });
      for (const fruit of [itemIds.expFruit, ...FRUITS]) {
        const count = this.count(fruit);
        if (count) this.ask('game/actoruseitem', { actorID: id, itemID: fruit, count });
      }
      this.ask('game/actorgradeup', { actorID: id });
      this.ask('game/actorQualityUpNew', { actorID: id });
    }
    const { civilianPostId, militaryPostId } = this.look(profile);
    if (this.has('GuanZhi')) {
      this.ask('game/offcialPostLevelUp', { postType: 1, id: civilianPostId });
      this.ask('game/offcialPostLevelUp', { postType: 2, id: militaryPostId });
    }
    this.strengthens(team);
    this.buysShards(team);
    for (const { type, id } of this.look((player) => runsFor(player)))
      if (type === 'luckyTurnTableYuanbao')
        while (
          this.count(itemIds.wheelTicket) &&
          this.ask('activity/getluckyturntablerewards', { activityID: id, count: 1 })
        );
    for (const { id, type } of offers.openingDays)
      if (type === HALF_PRICE) this.ask('activity/buykaifusevendaysrewards', { id, payType: WITH_ITEM });
    for (let time = 0; time < 5 && this.count(itemIds.yuanbao) > RESERVE.yuanbao; time++)
      this.ask('game/yuanbaobuygoods', { type: 'gold', yuanbao: 10, times: 1 });
  }

  /** Chests and bags. */
  private opens(): void {
    const gifts = this.player.realm.tables.$dataGifts;
    const own = this.look(heroes);
    for (const id of Object.keys(this.look(items)).map(Number)) {
      const rows = gifts.filter((gift) => gift?.itemid === id);
      // Of several heroes he takes one who has not joined yet.
      const row = rows.find((gift) => gift?.souls[0] && !own[gift.souls[0].id]) ?? rows[0];
      if (row) this.ask('giftpackage/exchangegiftpackage', { itemID: id, count: this.count(id), selectedID: row.id });
    }
  }

  /** From the smith, the best that his level asks for and his purse allows. */
  private dresses(id: number): void {
    const hero = this.look((player) => heroes(player)[id]!);
    const { weapons, armor } = soldiers[people[heroNames[id - 1]!]![1]];
    const best = Math.min(GRADES, 1 + Math.floor(hero.lv / GEAR_LEVELS));
    for (const kind of [weapons[0]!, armor, ...COMMON]) {
      const slot = isWeapon(kind) ? 0 : slotOf[kind] - 1;
      const type = isWeapon(kind) ? 'weapon' : 'armor';
      const worn = hero.equips[slot];
      const gradeWorn = worn ? (gearRow(this.player.realm, type, worn.itemID)?.basiclevel ?? 0) : 0;
      for (let grade = best; grade > gradeWorn; grade--) {
        const piece = this.buysPiece(type, gearId(kind, grade));
        if (!piece) continue;
        this.ask('game/changeEquip', { actorID: id, changeIndex: slot, wearEquipID: piece });
        if (worn) this.ask('game/sellequip', { selfIDArray: [worn.selfID], type: 0 });
        break;
      }
    }
  }

  /** The number of the new piece; 0 when the smith has none, or wants too much. */
  private buysPiece(type: 'weapon' | 'armor', itemID: number): number {
    for (const labelIndex of [0, 1]) {
      const offer = offers.goodsOf(shopIds.smith, labelIndex).find((row) => row.type === type && row.itemID === itemID);
      const bought = offer && this.ask('shop/buyitem', { shopID: shopIds.smith, id: offer.id, labelIndex });
      if (bought) return (bought as { data: { addEquips: { selfID: number }[] } }).data.addEquips[0]!.selfID;
    }
    return 0;
  }

  private strengthens(team: readonly number[]): void {
    const spare = this.look((player) => Object.keys(gear(player).bag).map(Number));
    if (spare.length) this.ask('game/sellequip', { selfIDArray: spare, type: 0 });
    const stones = offers.goodsOf(shopIds.general, 0).findLast(({ itemID }) => itemID === itemIds.strengthenStone)!;
    while (this.count(itemIds.strengthenStone) < ENOUGH_STONES && this.count(itemIds.coins) > stones.price * 2)
      if (!this.ask('shop/buyitem', { shopID: shopIds.general, id: stones.id, labelIndex: 0 })) break;
    const worn = () =>
      this.look((player) => team.flatMap((id) => heroes(player)[id]!.equips.flatMap((one) => one ?? [])));
    for (let round = 0; round < 10; round++) {
      const raised = worn().filter(
        ({ selfID }) =>
          this.count(itemIds.coins) > RESERVE.gold && this.ask('game/equiplevelup', { selfIDs: [selfID] }),
      );
      if (!raised.length) return;
    }
  }

  private buysShards(team: readonly number[]): void {
    const shards = offers.goodsOf(shopIds.generals, 0);
    for (const id of team) {
      const offer = shards.find((row) => row.itemID === id && row.payType === itemIds.meritScroll);
      if (offer)
        for (let one = 0; one < offer.maxCount; one++)
          this.ask('shop/buyitem', { shopID: shopIds.generals, id: offer.id, labelIndex: 0 });
    }
  }

  // ---------------------------------------------------------------- rewards

  private claims(): void {
    for (let time = 0; time < this.habits.minutes / 5; time++) this.ask('warlord/addIntervalTimes');
    if (this.has('Activity')) for (const { id } of offers.dailyTasks) this.ask('activity/receivedailyactivity', { id });
    for (const { id } of offers.dailyBoxes) this.ask('activity/receivedailyactivitybox', { id });
    if (this.has('QiTianLe'))
      for (const { id } of offers.openingDays) this.ask('activity/getkaifusevendaysrewards', { id });
    for (const [level] of offers.levelGifts) this.ask('game/completetask', { taskID: `level${level}`, mapID: 1 });
    this.ask('warlord/getWarlordReward');
  }
}

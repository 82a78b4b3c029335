/** Battles between formations. The server chooses the enemies and pays for the result; the client alone fights. */
import { randomBelow, randomOf } from '../../../src/engine/base/random';
import type { BattleEntry } from '../../../src/net/routes/battles';
import type { BodyOf } from '../../../src/net/routes/index';
import type { HeroResult, Settlement } from '../../../src/net/routes/records';
import { BattleType } from '../../../src/state/battleTypes';
import { isPublicMine } from '../../../src/state/farmTypes';
import { formulaIds } from '../../../src/state/formulaIds';
import { LEADER, mapIds } from '../../../src/state/ids';
import { offers } from '../../../world/index';
import { maps } from '../../../world/maps/index';
import { SPIRITS_BELOW } from '../../../world/offers/bosses';
import type { Answers } from '../../answers';
import { timeNow } from '../../clock';
import { addToday } from '../../player/days';
import { reportDeed } from '../../player/deeds';
import { arenaRank, attempts, challenge, takeRankOf } from '../../player/fights/arena';
import { type Battle, battle, demandTroop, fightersIn } from '../../player/fights/battle';
import { bossOn, harmOfFight, sendAgainst } from '../../player/fights/bosses';
import { generalRecord, meetGeneral } from '../../player/fights/generals';
import { applyResults } from '../../player/fights/invasion';
import { beatenLevel, learningOf } from '../../player/fights/measure';
import { enemiesOf, foodCost, loot, settle, smallLoot } from '../../player/fights/spoils';
import { keepVictory } from '../../player/fights/wars';
import { purse } from '../../player/goods/goods';
import { Ledger } from '../../player/goods/Ledger';
import { heroes, leaderLevel } from '../../player/heroes/heroes';
import { demandFree, formations, heroesInGrid, isFree, sideOf } from '../../player/heroes/lineup';
import { farmAt, farmRecord, kindAt, occupy } from '../../player/lands/farms';
import {
  beginAttack,
  garrisonOf,
  guardsOn,
  MOST_MINES,
  mineAt,
  minesOf,
  repel,
  seizesLeft,
  takeMine,
} from '../../player/lands/mines';
import { attackTree, endAttack } from '../../player/lands/trees';
import { tellTooLate } from '../../player/news';
import { isOnRealm } from '../../player/profile';
import { restedStamina, staminaNow } from '../../player/stamina';
import { formula } from '../../player/tables';
import type { Player } from '../../Realm';
import { demand, refuse } from '../../refuse';

type Asked = BodyOf<'game/getenemytroopid'>;

/** No battle is won in less time, in milliseconds, even at the highest speed. */
const SHORTEST = 1500;

/** An event may ask for enemies up to so many levels above its place or the leader. */
const LEVEL_ROOM = 10;
const LEAST_STAMINA = 3;

const cityOf = ({ realm }: Player, map: number) => realm.tables.$dataCities.findLast((row) => row?.id === map);

/** The level that the event names, within its limits. Without one, the level of the place. */
function levelFor(player: Player, { mapID, enemyLevel }: Asked): number {
  const localLevel = cityOf(player, mapID)?.level ?? 1;
  return Math.max(
    1,
    Math.min(Math.floor(enemyLevel) || localLevel, Math.max(localLevel, leaderLevel(player)) + LEVEL_ROOM),
  );
}

/** The troops that a player can meet on a map, with their chances. A map without a list uses that of its city. */
function wanderers(player: Player, map: number): { troopId: number; weight: number }[] {
  const encounters = maps.get(map)?.encounterList ?? [];
  const city = cityOf(player, map);
  if (encounters.length || !city) return encounters;
  const { batman, monster, herogenie1, herogenie2, herogenie3 } = city;
  const rare = [herogenie1, herogenie2, herogenie3].map((troopId) => ({ troopId, weight: 1 }));
  return [{ troopId: batman, weight: 4 }, { troopId: monster, weight: 2 }, ...rare].filter(({ troopId }) => troopId);
}

function encounter(player: Player, { mapID, isAuto }: Asked): BattleEntry {
  const met = wanderers(player, mapID);
  demand(met.length, '此地没有敌人');
  if (isAuto) demand(staminaNow(player).count >= LEAST_STAMINA, '体力不足');
  const { troopId } = randomOf(met);
  const level = (cityOf(player, mapID)?.level ?? 1) + randomBelow(3) - 1;
  return { enemyTroopID: troopId, enemyLevel: Math.max(1, level) };
}

function troop(player: Player, request: Asked): BattleEntry {
  demandTroop(request.mapID, request.troopID);
  return { enemyTroopID: request.troopID, enemyLevel: levelFor(player, request) };
}

/** A mine is defended by the heroes of its holder. Without a holder, guards stand there. */
function mineBattle(player: Player, request: Asked): BattleEntry {
  demandSettlers(player, request);
  demand(seizesLeft(player) > 0, '今日抢占次数已用完');
  demand(minesOf(player) < MOST_MINES, '已达到最大占矿数量');
  const held = mineAt(player, request);
  demand(!farmAt(player, request), '这座矿已经是你的');
  if (!beginAttack(player, request)) return { enemyTroopID: 0, enemyLevel: 0, enemies: [] };
  addToday(player, 'seizes');
  if (!held) {
    const { troop: enemyTroopID, level: enemyLevel } = guardsOn(player, request.mapID);
    return { enemyTroopID, enemyLevel };
  }
  const { holder, farm } = held;
  return { enemyTroopID: 0, enemyLevel: leaderLevel(holder), ...garrisonOf(holder, farm), enemyUID: holder.uid };
}

function playerBattle(player: Player, uid: number | null | undefined): BattleEntry {
  const rival = { uid: uid ?? 0, realm: player.realm };
  demand(uid !== player.uid && isOnRealm(player.realm, rival.uid), '对手已经离开');
  const [lineup] = formations(rival).kept;
  return { enemyTroopID: 0, enemyLevel: leaderLevel(rival), ...sideOf(rival, lineup!), enemyUID: rival.uid };
}

function arenaBattle(player: Player, { rankNum, pvpConsumeType }: Asked): BattleEntry {
  const { rival, ledger } = challenge(player, rankNum ?? 0, pvpConsumeType ?? 0);
  return {
    ...playerBattle(player, rival.uid),
    ...attempts(player),
    yuanbao: purse(player).yuanbao,
    consumeItemData: ledger.itemTotals,
  };
}

/** Refuses the leader and busy heroes: the winners stay and work there. */
function demandSettlers(player: Player, request: Asked): void {
  const { heroformation, farmType, battleType } = request;
  const kind = kindAt(request);
  demand(kind && kind === farmType && isPublicMine(kind) === (battleType === BattleType.PUBLIC_FARM), '这里不能占领');
  const team = heroesInGrid(heroformation);
  demand(team.length && !team.includes(LEADER), '请选择明月以外的武将');
  demandFree(player, team);
}

/** A tree is defended by the heroes of its holder. The troop -1 tells the client that the reply brings them. */
function treeBattle(player: Player, { treeID, heroformation, heroformationtype }: Asked): BattleEntry {
  const { rival, side } = attackTree(player, treeID ?? 0, heroformation, heroformationtype);
  return { enemyTroopID: -1, enemyLevel: leaderLevel(rival), ...side, enemyUID: rival.uid };
}

/** Sends the heroes against the boss of the map, which each of them can fight only once. */
function bossBattle(player: Player, { mapID, heroformation }: Asked): BattleEntry {
  const boss = bossOn(player.realm, mapID) ?? refuse('这里没有首领');
  const { row, plan, life } = boss;
  demand(life.hp > 0, '首领已经倒下');
  const team = heroesInGrid(heroformation);
  demandFree(player, team);
  sendAgainst(player, boss, team);
  const enemyLevel = plan.level - SPIRITS_BELOW;
  return { enemyTroopID: row.troopId, enemyLevel, bigBossHP: life.hp, bigBossMaxHP: plan.health };
}

const ENTRIES: Readonly<Record<number, (player: Player, request: Asked) => BattleEntry>> = {
  [BattleType.ENCOUNTER]: encounter,
  [BattleType.CITY]: troop,
  [BattleType.FARM]: (player, request) => {
    demandSettlers(player, request);
    demand(!farmAt(player, request), '这里已经是你的产业');
    return troop(player, request);
  },
  [BattleType.STORY]: troop,
  [BattleType.PUBLIC_FARM]: mineBattle,
  [BattleType.GENERAL]: (player, request) => ({
    ...troop(player, request),
    enemyLevel: meetGeneral(player, request).count + 1,
  }),
  [BattleType.PLAYER]: (player, { enemyUid }) => playerBattle(player, enemyUid),
  [BattleType.ARENA]: arenaBattle,
  [BattleType.BOSS]: bossBattle,
  [BattleType.TREE]: treeBattle,
};

function settleVictory(player: Player, results: readonly HeroResult[], now: Battle): Settlement {
  const ledger = new Ledger(player);
  const enemies = now.troop ? enemiesOf(player, now.troop) : [];
  const level = enemies.length ? beatenLevel(player, now.team, now.level) : now.level;
  const cost = foodCost(now.team.length, level);
  const isGuardian = now.type === BattleType.GENERAL && now.mapID === mapIds.tower;
  const prize = isGuardian ? offers.towerPrize(level) : smallLoot(enemies, level);
  const learning = learningOf(player, now.team, results);
  const haul = loot(ledger, enemies, level, now.team, { ...learning, cost, prize });
  const settlement = settle(ledger, haul, cost, now.team);
  return { ...settlement, ...WON[now.type]?.(player, { ...now, level }) };
}

/** Additional results of a victory, by the type of the battle. */
const WON: Readonly<Record<number, (player: Player, won: Battle) => Partial<Settlement>>> = {
  [BattleType.FARM]: takeFarm,
  [BattleType.PUBLIC_FARM]: (player, won) => {
    if (!takeMine(player, won)) {
      tellTooLate(player, '这座矿');
      return {};
    }
    reportDeed(player, 'mine');
    return takeFarm(player, won);
  },
  [BattleType.GENERAL]: (player, won) => {
    const general = meetGeneral(player, won);
    // `won.level` is limited by the team's strength, and so is the general's growth.
    general.count = Math.max(general.count, won.level);
    return { tiantiData: generalRecord(general) };
  },
  [BattleType.ARENA]: (player, { rival }) => {
    takeRankOf(player, rival);
    return { arenaRank: arenaRank(player) };
  },
  [BattleType.TREE]: (player) => {
    if (!endAttack(player, true)) tellTooLate(player, '这棵果树');
    return {};
  },
};

/** Sends the winners to work. Heroes who have got other work since the battle began stay out. */
function takeFarm(player: Player, { farmType, team, formationType, ...place }: Battle): Partial<Settlement> {
  const free = team.filter((id) => isFree(player, id));
  if (!free.length || farmAt(player, place)) return {};
  return { addFarms: [farmRecord(occupy(player, place, farmType, free, { formationType }))] };
}

/** Battles that count as fights against a boss: generals of cities, guardians of the tower, and bosses of the realm. */
const AGAINST_LEADERS: readonly number[] = [BattleType.CITY, BattleType.GENERAL, BattleType.BOSS];

/** A lost battle costs food, too. A client that escapes also reports it as lost. */
function settleDefeat(player: Player, now: Battle): Settlement {
  if (now.type === BattleType.PUBLIC_FARM) repel(player, now);
  if (now.type === BattleType.TREE) endAttack(player, false);
  const cost = foodCost(now.team.length, now.level);
  const settlement = settle(new Ledger(player), { gold: 0, food: 0 }, cost, now.team);
  return now.type === BattleType.BOSS ? { ...settlement, bossHarm: harmOfFight(player) } : settlement;
}

export const answers: Answers = {
  'game/getenemytroopid': (player, request) => {
    const team = fightersIn(player, request.heroformation);
    const entry = (ENTRIES[request.battleType] ?? refuse('此处暂时无法开战'))(player, request);
    battle(player).now = {
      type: request.battleType,
      mapID: request.mapID,
      eventID: request.eventID,
      farmType: request.farmType ?? 0,
      troop: Math.max(0, entry.enemyTroopID),
      level: entry.enemyLevel,
      team,
      formationType: request.heroformationtype,
      isAuto: request.isAuto,
      rival: entry.enemyUID ?? 0,
      since: timeNow(),
    };
    return { data: entry };
  },

  'game/battleendrewards': (player, { actors, isVictory, isManZuRuQin, from }) => {
    const open = battle(player);
    const now = open.now ?? refuse('战斗已经结算');
    demand(!isVictory || timeNow() - now.since >= SHORTEST, '战斗尚未结束');
    open.now = null;
    if (AGAINST_LEADERS.includes(now.type)) reportDeed(player, 'boss');
    if (now.type === BattleType.ARENA) reportDeed(player, 'arena');
    if (now.type === BattleType.BOSS) reportDeed(player, 'worldBoss');
    if (now.mapID === mapIds.tower) reportDeed(player, 'tower');
    if (isVictory) reportDeed(player, 'battle');
    if (isVictory && now.isAuto) reportDeed(player, 'search');
    const ownHeroes = heroes(player);
    for (const { actorID, hp, mhp, mp, mmp } of actors) {
      const hero = ownHeroes[actorID];
      if (hero) Object.assign(hero, { hp: within(hp, mhp), mp: within(mp, mmp) });
    }
    if (isManZuRuQin) applyResults(player, isManZuRuQin, actors);
    if (!isVictory) return { data: settleDefeat(player, now) };
    if (from) keepVictory(player, from);
    const settlement = settleVictory(player, actors, now);
    if (!now.isAuto) return { data: settlement };
    const stamina = restedStamina(player);
    stamina.count = Math.max(0, stamina.count - formula(player.realm, formulaIds.staminaCost));
    return { data: { ...settlement, autoBattleCount: stamina.count } };
  },
};

const within = (value: number, most: number) => Math.round(Math.min(Math.max(value, 0), most));

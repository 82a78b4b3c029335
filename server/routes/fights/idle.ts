/** The search for enemies while the player is away: its stamina, and the rewards of the team. */
import { random } from '../../../src/engine/base/random';
import { formulaIds } from '../../../src/state/formulaIds';
import { LEADER, STAMINA_PRICE_ROW } from '../../../src/state/ids';
import { itemIds } from '../../../world/tables/items/ids';
import type { Answers } from '../../answers';
import { correctFutureStart, timeNow } from '../../clock';
import { reportDeed } from '../../player/deeds';
import { oddsAgainst } from '../../player/fights/measure';
import { enemiesOf, loot } from '../../player/fights/spoils';
import { purse } from '../../player/goods/goods';
import { Ledger } from '../../player/goods/Ledger';
import { heroes } from '../../player/heroes/heroes';
import { isFree, teamOf } from '../../player/heroes/lineup';
import { fullAt, MOST_STAMINA, restedStamina, spendAllAlong, staminaNow } from '../../player/stamina';
import { formula } from '../../player/tables';
import { perPlayer } from '../../Realm';
import { demand, refuse } from '../../refuse';

/** The running search. `since` is 0 when there is none. */
const search = perPlayer('search', () => ({ map: 0, team: [] as number[], since: 0 }), correctFutureStart);

const RUNS_ALREADY = 3;
const BATTLE_TAKES = 120_000;

export const answers: Answers = {
  'game/autobattledetail': (player) => {
    const stamina = staminaNow(player);
    return { data: { count: stamina.count, maxCount: MOST_STAMINA, endTime: fullAt(stamina) } };
  },
  'game/buytili': (player) => {
    const stamina = restedStamina(player);
    const price = Number(player.realm.tables.$gameConfig[STAMINA_PRICE_ROW]!.value);
    new Ledger(player).money('gold', (stamina.count - MOST_STAMINA) * price);
    stamina.count = MOST_STAMINA;
    return { data: { gold: purse(player).gold } };
  },
  'game/guaji': (player, { mapid }) => {
    const ownSearch = search(player);
    if (ownSearch.since) refuse('挂机已经开始', RUNS_ALREADY);
    demand(
      player.realm.tables.$dataCities.some((row) => row?.id === mapid),
      '此地没有敌人',
    );
    restedStamina(player);
    const team = teamOf(player);
    Object.assign(ownSearch, { map: mapid, team: team.length ? team : [LEADER], since: timeNow() });
    return { data: {} };
  },
  /** The team fights a battle every two minutes, as long as its stamina lasts. */
  'game/guajiOver': (player) => {
    const ownSearch = search(player);
    demand(ownSearch.since, '没有进行挂机');
    const mostBattles = Math.floor((timeNow() - ownSearch.since) / BATTLE_TAKES);
    const battles = spendAllAlong(player, formula(player.realm, formulaIds.staminaCost), mostBattles);
    ownSearch.since = 0;
    const city = player.realm.tables.$dataCities.findLast((row) => row?.id === ownSearch.map)!;
    const ledger = new Ledger(player);
    const team = ownSearch.team.filter((id) => heroes(player)[id] && isFree(player, id));
    const enemies = enemiesOf(player, city.batman);
    const odds = oddsAgainst(player, team, city.level);
    let won = 0;
    for (let fought = 0; fought < battles; fought++) {
      if (random() >= odds) continue;
      won++;
      const { gold, food } = loot(ledger, enemies, city.level, team);
      ledger.money('gold', gold);
      ledger.money('food', food);
    }
    if (won) reportDeed(player, 'search', won);
    const { actorAddExpData, addItems } = ledger.spoils();
    const { gold, food } = ledger.moneyChange;
    const allData = [
      // The reply has no other place for food that the team has found.
      ...(food ? [{ itemID: itemIds.food, type: 'item', count: food }] : []),
      ...ledger.pieces.map(({ itemID, type }) => ({ itemID, type, count: 1 })),
      ...ledger.fragments.map(({ itemid, itemtype, count }) => ({ itemID: itemid, type: `${itemtype}_p`, count })),
      ...ledger.spoils().addSoulItems.map((soul) => ({ ...soul, type: 'soul' })),
    ];
    return { data: { addGold: gold, actorAddExpData, addItems, allData } };
  },
};

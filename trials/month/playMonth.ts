/**
 * Lets several people play on one realm for some days. Notes their state after each day, and everything that is wrong
 * then.
 */
import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { loadAnswers } from '../../server/main';
import { ladderRank } from '../../server/player/drill/ladder/season';
import { arenaRank } from '../../server/player/fights/arena';
import { items, purse } from '../../server/player/goods/goods';
import { heroes, leaderLevel } from '../../server/player/heroes/heroes';
import { manor } from '../../server/player/lands/manor';
import { openedToday } from '../../server/player/openings';
import { newRole } from '../../server/player/roles';
import { storyProgress } from '../../server/player/tasks';
import { type Player, Realm } from '../../server/Realm';
import { Store } from '../../server/Store';
import { setRandom } from '../../src/engine/base/random';
import type { Pushes } from '../../src/net/routes/index';
import { realms } from '../../world/offers/realms';
import { itemIds } from '../../world/tables/items/ids';
import { startClock, stopClock, together, waitUntil } from './clock';
import { unsound } from './sound';
import { type Gain, type Habits, Visitor } from './Visitor';
import { visit } from './visit';
import { powerOf } from './worth';

/** Things that can become too many or too few. */
const GOODS = [
  'strengthenStone',
  'bronzeOrder',
  'silverOrder',
  'meritScroll',
  'gradeScroll',
  'sweepOrder',
  'fertiliser',
  'wood',
  'stone',
  'militaryOrder',
  'manpower',
  'brokenFlag',
] as const;

function stateOf(player: Player) {
  const ownItems = items(player);
  const ownHeroes = Object.values(heroes(player));
  const { $dataClasses } = player.realm.tables;
  const { gold: coins, food, yuanbao } = purse(player);
  const goods = GOODS.map((name) => [name, ownItems[itemIds[name]] ?? 0]);
  return {
    level: leaderLevel(player),
    power: powerOf(player),
    steps: storyProgress(player),
    'new features': openedToday(player),
    heroes: ownHeroes.length,
    stars: ownHeroes.reduce((sum, { classID }) => sum + $dataClasses[classID]!.classlevel - 1, 0),
    manor: manor(player).level,
    'rank in the arena': arenaRank(player),
    'rank on the ladder': ladderRank(player),
    coins,
    food,
    yuanbao,
    ...(Object.fromEntries(goods) as Record<(typeof GOODS)[number], number>),
  };
}

export type State = ReturnType<typeof stateOf>;

/** Messages about other players that are counted. */
const NEWS: Partial<Record<keyof Pushes, string>> = {
  publicFarmFailed: 'attacks on his mines',
  treeActivityFailed: 'attacks on his trees',
  tradeShop: 'goods that others have bought',
};

class SharedRealm extends Realm {
  readonly heard = new Map<number, Record<string, number>>();

  override push<Event extends keyof Pushes>(event: Event, _: Pushes[Event], uid = 0): void {
    const name = NEWS[event];
    if (!name) return;
    const counts = this.heard.get(uid) ?? {};
    this.heard.set(uid, { ...counts, [name]: (counts[name] ?? 0) + 1 });
  }
}

export interface Played {
  habits: Habits;
  /** State after each day. */
  days: State[];
  earned: Readonly<Record<string, Gain>>;
  heard: Readonly<Record<string, number>>;
  faults: string[];
}

/** The first day, which is a Monday. Months count from 0. */
const FIRST_DAY = [2026, 9, 5] as const;
const hourOf = (day: number, hour: number) => {
  const [year, month, first] = FIRST_DAY;
  return new Date(year, month, first + day, hour).getTime();
};

/** Plays the days. `watch` is called with each visitor after each of his visits. */
export async function playMonth(
  visitors: readonly Habits[],
  days: number,
  seed = 1,
  watch?: (visitor: Visitor) => void,
): Promise<Played[]> {
  const folder = mkdtempSync(join(tmpdir(), 'month-'));
  const { answers } = await loadAnswers();
  startClock(new Date(...FIRST_DAY));
  setRandom(seed);
  const store = new Store(folder);
  try {
    const realm = new SharedRealm(realms[0]!, store, () => {});
    const lives = visitors.map((habits) => {
      const visitor = new Visitor(
        store.transaction(() => newRole(realm, '')),
        habits,
        answers,
      );
      return { visitor, played: { habits, days: [], earned: visitor.earned, heard: {}, faults: [] } as Played };
    });
    const live = async ({ visitor, played }: (typeof lives)[number]) => {
      const { hour, every = 1 } = visitor.habits;
      for (let day = 0; day < days; day++) {
        await waitUntil(hourOf(day, hour));
        if (day % every === 0) {
          await visit(visitor);
          watch?.(visitor);
          visitor.ask('treeactivity/gettreeactivityrewards');
          played.faults.push(...visitor.look(unsound).map((fault) => `day ${day + 1}: ${fault}`));
        }
        played.days.push(visitor.look(stateOf));
      }
    };
    await together(lives.map((life) => () => live(life)));
    return lives.map(({ visitor, played }) => ({ ...played, heard: realm.heard.get(visitor.player.uid) ?? {} }));
  } finally {
    store.close();
    rmSync(folder, { recursive: true });
    setRandom();
    stopClock();
  }
}

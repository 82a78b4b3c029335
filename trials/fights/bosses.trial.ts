/**
 * Measures the damage of one fight against each boss that all players fight together. The teams are those of `npm run
 * month` at that level: first the line-up, then the best of the other heroes.
 */
import { beforeAll, expect, it, vi } from 'vitest';
import { heroes } from '../../server/player/heroes/heroes';
import { formations, heroesInGrid } from '../../server/player/heroes/lineup';
import { combatPower } from '../../server/player/heroes/strength';
import { profile } from '../../server/player/profile';
import { BattleManager } from '../../src/battle/BattleManager';
import { playMonth } from '../month/playMonth';
import type { Visitor } from '../month/Visitor';
import { visitors } from '../month/visitors';
import '../../src/net/SocketManager';
import { services } from '../../src/services';
import { BattleType } from '../../src/state/battleTypes';
import { GameDataManager } from '../../src/state/GameDataManager';
import { ObjectManager } from '../../src/state/ObjectManager';
import type { FormationRecord } from '../../src/state/rows';
import { bossPlans, SPIRITS_BELOW } from '../../world/offers/bosses';
import { bosses } from '../../world/tables/maps';
import { fightBattle, startMaps } from './mapBattle';
import { isChosen } from './only';
import { makeParty } from './player';

const TRIALS = Number(process.env['TRIALS'] ?? 3);
const LEVELS = [12, 25, 35, 45, 60, 75];
/** Largest difference between a team's level and the level that is tested. */
const NEAR = 2;
const TEAM = 5;
/** Percent of the boss's health that one fight should take, for a team of the right level. */
const AIM = [8, 15] as const;

/** A visitor who plays only a short time, so that there are also teams of the first levels. */
const inPassing = { name: 'ten minutes', hour: 18, minutes: 10, cards: [] };

function seen(visitor: Visitor) {
  return visitor.look((player) => {
    const ownHeroes = heroes(player);
    const { civilianPostId, militaryPostId } = profile(player);
    const powers = Object.fromEntries(
      Object.values(ownHeroes).map((hero) => [hero.actorID, combatPower(player, hero)]),
    );
    return {
      level: visitor.level,
      name: visitor.habits.name,
      own: ownHeroes,
      powers,
      lineup: formations(player).kept[0]!,
      posts: { civilianPostId, militaryPostId },
    };
  });
}
type Seen = ReturnType<typeof seen>;

const mean = (numbers: readonly number[]) => numbers.reduce((sum, number) => sum + number, 0) / (numbers.length || 1);

/** The boss of the current fight: its health at the beginning, and the damage so far. It can't fall in one fight. */
const boss = { health: 0, harm: 0 };
const ofEach = () => Math.ceil((boss.health - boss.harm) / ObjectManager.$gameTroop._enemies.length);

beforeAll(() => {
  startMaps();
  const controller = {
    getBossID: () => 1,
    getActivityID: () => 1,
    getBossRealTimeHP: () => boss.health,
    bossMaxHP: ofEach,
  };
  Object.assign(services, { PveController: { getInstance: () => controller } });
  vi.spyOn(services.SocketManager, 'sendAttackHurtValue').mockImplementation((harm) => {
    boss.harm += Math.max(0, Math.round(harm));
    for (const enemy of ObjectManager.$gameTroop._enemies) enemy.setHp(ofEach());
  });
});

/** The same formation with other heroes. Cells stay empty if there are too few. */
function withTeam({ formation, ...lineup }: FormationRecord, team: readonly number[]): FormationRecord {
  const remaining = [...team];
  return { ...lineup, formation: formation.map((row) => row.map((id) => (id ? (remaining.shift() ?? 0) : 0))) };
}

function harmBy({ own, posts, lineup }: Seen, team: readonly number[], id: number): number {
  if (!team.length) return 0;
  Object.assign(GameDataManager.$playerInfo, posts);
  makeParty(structuredClone(Object.values(own)), withTeam(lineup, team));
  ObjectManager.$gameParty.updatePartyFormationBuff();
  const harms = Array.from({ length: TRIALS }, (_, seed) => {
    Object.assign(boss, { health: 1e8, harm: 0 });
    BattleManager.setBattleType(BattleType.BOSS);
    fightBattle(bosses[id]!.troopId, bossPlans[id - 1]!.level - SPIRITS_BELOW, seed + 1);
    return boss.harm;
  });
  return mean(harms);
}

const chosen = bossPlans.filter(isChosen);
it.runIf(chosen.length)('tells what a fight takes from each boss', async () => {
  const met: Seen[] = [];
  await playMonth([...visitors, inPassing], 30, 1, (visitor) => met.push(seen(visitor)));
  const rows = LEVELS.flatMap((level) => {
    const near = met.filter((candidate) => Math.abs(candidate.level - level) <= NEAR);
    const teams = near.filter(({ name }, index) => near.findIndex((candidate) => candidate.name === name) === index);
    return chosen.map((plan) => {
      const { hero, health, level: suits } = plan;
      const id = bossPlans.indexOf(plan) + 1;
      const fights = teams.map((player) => {
        const team = heroesInGrid(player.lineup.formation);
        const others = Object.keys(player.own)
          .map(Number)
          .filter((id) => !team.includes(id))
          .sort((a, b) => player.powers[b]! - player.powers[a]!)
          .slice(0, TEAM);
        const [first, second] = [team, others].map((ids) => harmBy(player, ids, id)) as [number, number];
        const power = team.reduce((sum, id) => sum + player.powers[id]!, 0);
        return { first, second, part: first / power };
      });
      const percent = (harms: readonly number[]) => Math.round((mean(harms) / health) * 1000) / 10;
      const share = percent(fights.map(({ first }) => first));
      return {
        level,
        boss: hero,
        teams: teams.length,
        harm: Math.round(mean(fights.map(({ first }) => first))),
        'one fight, %': share,
        'all heroes, %': percent(fights.map(({ first, second }) => first + second)),
        'harm / power': Math.round(mean(fights.map(({ part }) => part)) * 100) / 100,
        isFine: suits !== level || (share >= AIM[0] && share <= AIM[1]),
      };
    });
  });
  // The beginning of a game for tests has silenced the console.
  vi.mocked(console.log).mockRestore();
  console.table(rows);
  expect(rows.filter(({ isFine }) => !isFine)).toEqual([]);
});

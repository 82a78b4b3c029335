/**
 * The whole story fought by the computer through the real rules, again and again: with the heroes, levels and gear that
 * a player has by then, who fights each battle once and never looks for more. Tells the share of victories.
 */
import { beforeAll, expect, it, vi } from 'vitest';
import '../../../src/app/screens/ScreenManager';
import { setRandom } from '../../../src/engine/random';
import { setItem } from '../../../src/engine/storage';
import { formation, heroRecord, newGame } from '../../../src/party/testing';
import { services } from '../../../src/services';
import { GameDataManager } from '../../../src/state/GameDataManager';
import { ObjectManager } from '../../../src/state/ObjectManager';
import '../../../src/state/play/Game_System';
import '../../../src/state/play/Game_Temp';
import '../../../src/net/HttpManager';
import { BattleManager } from '../../../src/battle/BattleManager';
import { Window_BattleLog } from '../../../src/battle/view/Window_BattleLog';
import type { EquipInstance } from '../../../src/state/rows';
import { missions } from '../../offers/missions';
import { startFormation, startHeroes } from '../../offers/newPlayer';
import { troopId, troops } from '../../tables/battle/troops';
import { gearId } from '../../tables/equipment/gear';
import { classId, STAR_LEVEL, soldiers } from '../../tables/heroes/classes';
import { people } from '../../tables/heroes/people';
import { heroNames } from '../../tables/heroes/roster';
import { places } from '../../tables/places';
import { campaign } from './campaign';

const TRIALS = Number(process.env['TRIALS'] ?? 40);
const MOST_STEPS = 60_000;
const WON = 0;

beforeAll(() => {
  newGame();
  Object.assign(ObjectManager.$gameMap, { tiantiType: () => 1 });
  Object.assign(ObjectManager, { $gameScreen: { onBattleStart: vi.fn() } });
  Object.assign(services, { Game_Farms: class {} });
  GameDataManager.initData();
  vi.spyOn(services.HttpManager, 'battleRewards').mockReturnValue(new Promise(() => {}));
  setItem('AutoAttack', 'true');
});

const kindOf = (hero: number) => people[heroNames[hero - 1]!]![1];
const GEAR_LEVELS = 8;

/** Weapon and armour of the grade that the shops on the way sell. */
function gearOf(hero: number, level: number): (EquipInstance | null)[] {
  const { weapons, armor } = soldiers[kindOf(hero)];
  const grade = 1 + Math.floor(level / GEAR_LEVELS);
  const piece = (type: 'weapon' | 'armor', itemID: number): EquipInstance => ({
    selfID: hero * 10 + (type === 'weapon' ? 1 : 2),
    itemID,
    type,
    lv: 1,
    baseAttribute: [],
    specialEffectID: 0,
    fixEffect: [],
    randomEffects: [],
  });
  return [piece('weapon', gearId(weapons[0]!, grade)), piece('armor', gearId(armor, grade)), null, null, null, null];
}

function lineUp(level: number): void {
  const star = STAR_LEVEL.findLastIndex((least) => level >= least) + 1;
  const records = startHeroes.map((id) =>
    heroRecord(id, { lv: level, classID: classId(kindOf(id), star), equips: gearOf(id, level) }),
  );
  ObjectManager.$gameActors = new services.Game_Actors();
  ObjectManager.$gameParty = new services.Game_Party();
  ObjectManager.$gameActors.addActors(records);
  ObjectManager.$gameParty.restoreActorsFormServer(records);
  Object.assign(formation, structuredClone(startFormation));
  ObjectManager.$gameParty.setBattleMembers();
}

/** The outcome, and the rounds that it took. */
function fight(troop: number, enemyLevel: number, seed: number) {
  setRandom(seed);
  for (const hero of ObjectManager.$gameParty.members()) hero.recoverAll();
  const log = new Window_BattleLog();
  let result = -1;
  let rounds = 0;
  BattleManager.setTempLevel(enemyLevel);
  BattleManager.setup(troop, true, true);
  BattleManager.setLogWindow(log);
  BattleManager.setEventCallback((outcome) => {
    result = outcome;
  });
  BattleManager.startBattle();
  for (let step = 0; step < MOST_STEPS && result < 0; step++) {
    rounds = Math.max(rounds, ObjectManager.$gameTroop.turnCount());
    BattleManager.update();
    log.update();
  }
  return { result, rounds };
}

const experienceFor = (level: number) => {
  const [basis, extra, a, b] = GameDataManager.$dataClasses[1]!.expParams as [number, number, number, number];
  return Math.floor(
    (basis * (level - 1) ** (0.9 + a / 250) * level * (level + 1)) / (6 + level ** 2 / 50 / b) +
      (level - 1) * extra +
      0.5,
  );
};

/** What a step of the main story teaches the leader. */
function lesson([chapter, step]: readonly [number, number]): number {
  const stage = missions.find(({ type, data }) => type === 1 && data.missionid === chapter)!.data.stage[step - 1]!;
  return stage.taskInfo.exp?.find(({ id }) => id === startHeroes[0])?.count ?? 0;
}

it('tells how often each fight of the story is won', () => {
  let [experience, level] = [0, 1];
  const learn = (amount: number) => {
    experience += amount;
    while (experience >= experienceFor(level + 1)) level += 1;
  };
  const rows = campaign.flatMap(({ name, place, role, times = 1, ends, aim }) => {
    if (!role) {
      if (ends) learn(lesson(ends));
      return [];
    }
    const enemyLevel = places.find(({ id }) => id === place)!.level;
    const troop = troopId(place, role);
    const before = level;
    lineUp(level);
    const outcomes = Array.from({ length: TRIALS }, (_, seed) => fight(troop, enemyLevel, seed + 1));
    const won = outcomes.filter(({ result }) => result === WON);
    const row = troops[troop]!;
    const enemies = [row.enemyId1, row.enemyId2, row.enemyId3, row.enemyId4, row.enemyId5].filter(Boolean);
    for (let time = 0; time < times; time++)
      learn(enemies.reduce((sum, id) => sum + GameDataManager.$dataEnemies[id]!.exp * enemyLevel, 0));
    if (ends) learn(lesson(ends));
    const share = Math.round((won.length / TRIALS) * 100);
    return [
      {
        fight: name,
        heroes: before,
        enemies: enemyLevel,
        won: share,
        aim: aim.join('-'),
        rounds: Math.round(outcomes.reduce((sum, { rounds }) => sum + rounds, 0) / TRIALS),
        isFine: share >= aim[0] && share <= aim[1],
      },
    ];
  });
  vi.mocked(console.log).mockRestore();
  console.table(rows);
  expect(rows.filter(({ isFine }) => !isFine).map(({ fight: name }) => name)).toEqual([]);
});

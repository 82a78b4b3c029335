import { expect, it } from 'vitest';
import { ATTACK_SKILL, LEADER } from '../../../src/state/ids';
import { offers } from '../../../world/index';
import { startHeroes } from '../../../world/offers/newPlayer';
import { heroId } from '../../../world/tables/heroes/roster';
import { itemIds } from '../../../world/tables/items/ids';
import { answers } from '../../routes/heroes/heroes';
import { endWar, wars } from '../fights/wars';
import { gear } from '../goods/gear';
import { items, purse } from '../goods/goods';
import { Ledger } from '../goods/Ledger';
import { loosePlayer } from '../testing';
import { addHero, heroes, leaderLevel, usableExperience } from './heroes';
import { teachesTeam } from './lessons';
import { formations } from './lineup';
import { changeClass } from './skills';
import { combatPower } from './strength';

it('the story brings the leader to the same level in each kind of realm', () => {
  const [onMaps, inTactics] = (['map', 'tactics'] as const).map((mode) => {
    const player = loosePlayer(mode);
    return offers.mainSteps.map((step) => {
      new Ledger(player).give({ exp: offers.tasks[step]!.reward.exp ?? [] });
      return leaderLevel(player);
    });
  });
  expect(inTactics).toEqual(onMaps);
  // Experience from a war is given as it is. Only rewards of the story are converted.
  const player = loosePlayer('tactics');
  expect(new Ledger(player).learn(LEADER, 100)).toBe(100);
  expect(leaderLevel(player)).toBe(2);
});

it('a better quality makes a hero stronger, and each asks for fruit of its own', () => {
  const player = loosePlayer('tactics');
  const hero = addHero(player, heroId('周仓'));
  Object.assign(hero, { qualityLV: 3, gradeLV: 9, plusAttribute: [0, 0, 648, 0, 0, 0, 0, 0], lv: 60 });
  Object.assign(purse(player), { gold: 1e7, food: 1e7 });
  items(player)[itemIds.gradeScroll] = 500;
  const rises = () => answers['game/actorqualityup']!(player, { apiVersion: 440, actorID: hero.actorID });
  const before = combatPower(player, hero);
  rises();
  expect(hero.qualityLV).toBe(4);
  expect(hero.gradeLV).toBe(9);
  expect(combatPower(player, hero)).toBeGreaterThan(before);
  expect(rises).toThrow('还需服用果子162颗');
});

it('whoever joins stands near the leader, and learns on from there', () => {
  const player = loosePlayer('map');
  new Ledger(player).learn(LEADER, 100_000);
  const hero = addHero(player, heroId('关平'));
  expect(hero.lv).toBe(leaderLevel(player) - 2);
  new Ledger(player).learn(hero.actorID, 1e6);
  expect(hero.lv).toBe(leaderLevel(player));
});

it('whoever joins brings a weapon and armour that his class can wear, and nothing precious', () => {
  const player = loosePlayer('map');
  new Ledger(player).learn(LEADER, 1e8);
  const bag = Object.keys(gear(player).bag);
  new Ledger(player).hero(heroId('关平'));
  const worn = heroes(player)[heroId('关平')]!.equips;
  const { $dataWeapons, $dataArmors } = player.realm.tables;
  const grades = [$dataWeapons[worn[0]!.itemID], $dataArmors[worn[1]!.itemID]].map((row) => row!.basiclevel);
  expect([grades, worn.slice(2), Object.keys(gear(player).bag)]).toEqual([[2, 2], [null, null, null, null], bag]);
});

it.each(['map', 'tactics'] as const)('heroes reach the highest level in a realm of kind %s', (mode) => {
  const player = loosePlayer(mode);
  const learn = () => new Ledger(player).learn(LEADER, 1e9);
  learn();
  expect([leaderLevel(player), learn()]).toEqual([player.realm.tables.$dataActors[LEADER]!.maxLevel, 0]);
});

it.each(['map', 'tactics'] as const)('the book promises what heroes learn in a realm of kind %s', (mode) => {
  const player = loosePlayer(mode);
  const [eager, fresh] = ['关平', '周仓'].map((name) => addHero(player, heroId(name)).actorID) as [number, number];
  // He has learned all that the leader's level allows.
  new Ledger(player).learn(eager, 1e6);
  const reward = [eager, fresh, LEADER].map((id) => ({ id, count: 30 }));
  const promised = usableExperience(player, reward);
  const ledger = new Ledger(player);
  for (const { id, count } of [...reward].reverse()) ledger.learnOnMaps(id, count);
  const learnt = reward.map(({ id }) => ({ id, count: ledger.experience[id] ?? 0 }));
  expect(promised).toEqual(learnt.filter(({ count }) => count));
  expect(learnt[0]!.count).toBeLessThan(learnt[1]!.count);
});

it.each(['map', 'tactics'] as const)('in a realm of kind %s, the story teaches whomever the player leads', (mode) => {
  const player = loosePlayer(mode);
  const taught = () => {
    const exp = startHeroes.map((id) => ({ id, count: 30 }));
    return teachesTeam(player, { exp }).exp.map(({ id }) => id);
  };
  expect(taught()).toEqual(startHeroes);
  const team = [startHeroes[2]!, addHero(player, heroId('关羽')).actorID];
  if (mode === 'map') formations(player).kept[0]!.formation = [team];
  else {
    wars(player).now = 1;
    const fought = team.map((actorID) => ({ actorID }));
    endWar(player, 1, false, fought);
  }
  expect(taught()).toEqual(startHeroes.with(1, heroId('关羽')));
});

it.each([
  ['周仓', '盾击', 1],
  // 坚壁, which he learns then, only helps his friends.
  ['周仓', '攻击', 2],
  ['周仓', '断筋', 3],
  ['关羽', '青龙偃月斩', 3],
  // So does his own skill.
  ['曹操', '天下无双', 5],
])('with nobody in command, %s fights by %s at star %i', (name, skill, star) => {
  const player = loosePlayer('map');
  const { $dataSkills } = player.realm.tables;
  const hero = Object.assign(addHero(player, heroId(name)), { lv: 99 });
  for (let stars = 1; stars < star; stars++) changeClass(player.realm, hero, hero.classID + 1);
  expect($dataSkills[hero.escrowSkillId]!.name).toBe(skill);
});

it('a promotion leaves a hero the skill that the player has chosen for automatic fights', () => {
  const player = loosePlayer('map');
  const hero = Object.assign(addHero(player, heroId('韩当')), { escrowSkillId: ATTACK_SKILL });
  changeClass(player.realm, hero, hero.classID + 1);
  expect(hero.escrowSkillId).toBe(ATTACK_SKILL);
});

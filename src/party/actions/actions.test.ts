import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { setRandom } from '../../engine/base/random';
import { GameDataManager } from '../../state/GameDataManager';
import { ATTACK_SKILL } from '../../state/ids';
import { ObjectManager } from '../../state/ObjectManager';
import type { Trait } from '../../state/rows';
import type { Game_Enemy } from '../enemies/Game_Enemy';
import type { Game_Actor } from '../heroes/Game_Actor';
import { newGame, ownHeroes } from '../testing';
import { Game_Action } from './Game_Action';

let hero: Game_Actor;
let enemies: Game_Enemy[];

/** A hero with only the traits of the test, and enemies in a row before him. */
beforeEach(() => {
  newGame();
  [hero] = ownHeroes(1) as [Game_Actor];
  ObjectManager.$gameTroop.setup(2);
  enemies = ObjectManager.$gameTroop.members();
  enemies.forEach((enemy, index) => {
    Object.assign(enemy, { _matrixX: index, _matrixY: 0 });
    enemy.traitObjects = () => enemy.states();
  });
  setRandom(() => 0);
});
afterEach(() => setRandom());

function attack(...traits: Partial<Trait>[]): Game_Action {
  hero.traitObjects = () => [{ traits: traits as Trait[] }];
  const action = new Game_Action(hero);
  action.setAttack();
  action.setTarget(0);
  return action;
}

it.each([
  [undefined, 1],
  [0.5, 0.5],
  [1.5, 1],
])('a penetrating attack with rate %s hits the next target with %s of its strength', (value, rate) => {
  const targets = attack({ code: 102, dataId: 1, value }).makeTargets();
  expect(targets).toEqual(enemies);
  expect(targets[1]!.getDamageRate()).toBe(rate);
});

it.each([
  ['a.atk * item.unknown', 0, 50, 0],
  ['a.atk +', 0, 0, 1],
  ['30', 30, 50, 0],
])('the formula "%s" does %i damage, mana adds %i, and %i line is logged', (formula, strength, fromMana, lineCount) => {
  const log = vi.spyOn(console, 'log').mockImplementation(() => {});
  GameDataManager.$dataSkills[ATTACK_SKILL]!.damage.formula = formula;
  const action = attack({ code: 120, dataId: 0, value: 0.5 });
  hero.setMp(50);
  expect(action.evalDamageFormula(enemies[0]!)).toBe(strength + fromMana);
  expect(hero.mp).toBe(fromMana ? 25 : 50);
  action.evalDamageFormula(enemies[0]!);
  expect(log.mock.calls.filter(([line]) => String(line).includes(formula))).toHaveLength(lineCount);
});

it('a hero who heals automatically chooses the friend with the least health, hurt or not', () => {
  const [healer, strong] = ownHeroes(1, 2) as [Game_Actor, Game_Actor];
  const HEAL = 2;
  Object.assign(GameDataManager.$dataSkills[HEAL]!, { scope: 7, damage: { type: 3, formula: '100' }, mpCost: 0 });
  healer.getEscrowSkillId = () => HEAL;
  healer.meetsSkillConditions = () => true;
  for (const friend of [healer, strong]) friend.recoverAll();
  Object.defineProperty(strong, 'mhp', { value: healer.mhp * 4 });
  strong.setHp(healer.mhp * 2);
  expect(new Game_Action(healer).new_bestAttackMode()).toEqual({ skillID: HEAL, targets: [healer] });
});

it.each([
  ['an attack', 1, {}, 100],
  ['an attack on a guarding target', 1, { isGuard: () => true, grd: 0 }, 50],
  ['an attack on a target with a strong guard', 1, { isGuard: () => true, grd: 2 }, 25],
  ['healing', 3, { isGuard: () => true, grd: 2 }, -100],
  ['healing with a reduced recovery rate', 3, { rec: 0.5 }, -50],
])('%s changes the damage by the right amount', (_, type, target, damage) => {
  Object.assign(GameDataManager.$dataSkills[ATTACK_SKILL]!.damage, { formula: '100', variance: 0, type, elementId: 1 });
  const [enemy] = enemies as [Game_Enemy];
  enemy.elementRate = () => 0;
  for (const [name, value] of Object.entries({ pdr: 0, mdr: 0, rec: 1, ...target })) {
    Object.defineProperty(enemy, name, { value });
  }
  expect(attack().makeDamageValue(enemy, false)).toBe(damage);
});

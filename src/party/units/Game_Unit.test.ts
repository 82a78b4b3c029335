import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { BattleManager } from '../../battle/BattleManager';
import { setRandom } from '../../engine/base/random';
import { setItem } from '../../engine/host/storage';
import { services } from '../../services';
import { ObjectManager } from '../../state/ObjectManager';
import type { Trait } from '../../state/rows';
import type { Game_Battler } from '../battlers/Game_Battler';
import { newGame, ownHeroes } from '../testing';

const party = () => ObjectManager.$gameParty;
/** Sets the traits of a battler, in place of all others. */
const give = (battler: Game_Battler, ...traits: Partial<Trait>[]) => {
  battler.traitObjects = () => [{ traits: traits.map((trait) => ({ dataId: 0, ...trait }) as Trait) }];
};
const kill = (battler: Game_Battler) => battler.setHp(0);

beforeEach(() => newGame());
afterEach(() => {
  setRandom();
  BattleManager.setBattleType(0);
  vi.restoreAllMocks();
});

describe('a side in battle', () => {
  it('revives a fallen hero with a part of his health, then with all of it, as often as his traits allow', () => {
    const [hero] = ownHeroes(1);
    party().onBattleStart();
    give(hero!, { code: 111, value: 0.5 }, { code: 137, value: 2 });
    const rises = [1, 2, 3].map(() => {
      kill(hero!);
      return [party().deadMembers().length, party().isAllDead(), hero!._hp / hero!.mhp, hero!.states().length];
    });
    expect(rises).toEqual([
      [1, false, 0.5, 0],
      [1, false, 1, 0],
      [1, true, 0, 1],
    ]);
    expect(hero!._damagePopup.filter(({ hpAffected }) => hpAffected)).toHaveLength(2);
  });

  it('selects random targets by the weight of its members', () => {
    const [first, second] = ownHeroes(1, 2);
    party().onBattleStart();
    const target = (drawn: number) => {
      setRandom(() => drawn);
      return party().randomTarget()?.index();
    };
    for (const hero of [first, second]) give(hero!);
    expect(target(0.99)).toBe(0);
    give(first!, { code: 23, value: 1 });
    give(second!, { code: 23, value: 3 });
    expect([0.2, 0.3, 0.99].map(target)).toEqual([0, 1, 1]);
    kill(first!);
    expect([-5, 0, 7].map((index) => party().smoothTarget(index)?.index())).toEqual([1, 1, 1]);
    expect(party().smoothDeadTarget(1)?.index()).toBe(0);
  });

  it('distributes the remaining health of the world boss', () => {
    const troop = ObjectManager.$gameTroop;
    troop.setup(1);
    BattleManager.setBattleType(9);
    const boss = { bossMaxHP: () => 9000, getBossRealTimeHP: () => 10_001 };
    Object.assign(services, { PveController: { getInstance: () => boss } });
    troop.onBattleStart();
    expect(troop.members().map(({ hp }) => hp)).toEqual(troop.members().map(() => Math.ceil(10_001 / 3)));
  });

  it.each([
    ['', 1],
    ['1', 1],
    ['3', 3],
    ['5', undefined],
  ])('converts the stored speed "%s" to %s', (stored, speed) => {
    const setSpeedType = vi.spyOn(BattleManager, 'setSpeedType');
    setItem('speedType', stored);
    party().onBattleStart();
    expect(setSpeedType).not.toHaveBeenCalled();
    party().onBattleEnd();
    ownHeroes(1);
    party().onBattleStart();
    expect(setSpeedType).toHaveBeenLastCalledWith(speed);
  });
});

/** Tests how strongly a hit is shown, and how long the field pauses. */
import { beforeEach, expect, it, vi } from 'vitest';
import { GameSprite } from '../../app/scene/GameSprite';
import type { Game_ActionResult } from '../../party/actions/Game_ActionResult';
import type { Game_Battler } from '../../party/battlers/Game_Battler';
import { state } from '../BattleState';
import { blowStrength } from './blows';
import { Ground } from './Ground';

it('the worse a blow, the longer it is felt, and what heals is none', () => {
  const stop = (result: Partial<Game_ActionResult>, isDead = false) => {
    const target = { mhp: 100, isDead: () => isDead, friendsUnit: () => ({ isAllDead: () => isDead }) };
    return blowStrength(target as Game_Battler, { hpAffected: true, ...result } as Game_ActionResult)?.stop;
  };
  const worse = [{ hpDamage: 5 }, { hpDamage: 30 }, { hpDamage: 30, critical: true }].map((result) => stop(result)!);
  worse.push(stop({ hpDamage: 5 }, true)!);
  expect(worse).toEqual([...new Set(worse)].toSorted((a, b) => a - b));
  expect([stop({ hpDamage: -30 }), stop({ hpDamage: 0, hpAffected: false })]).toEqual([undefined, undefined]);
});

beforeEach(() => {
  state._speedType = 1;
});

it('the field stands still for the hardest of several blows, and the battle waits for it', () => {
  const fades = vi.fn();
  const ground = new Ground(fades);
  const fighter = ground.addChild(new GameSprite());
  const moves = vi.spyOn(fighter, 'update');
  ground.stop(4);
  ground.stop(2);
  for (let step = 0; step < 4; step++) ground.update();
  expect(moves).toHaveBeenCalledTimes(0);
  expect(fades).toHaveBeenCalledTimes(4);
  expect(ground.isStopped()).toBe(false);
  ground.update();
  expect(moves).toHaveBeenCalledOnce();
});

import { beforeEach, expect, it } from 'vitest';
import '../../../battle/BattleManager';
import { newGame, ownHeroes } from '../../../party/testing';
import type { BondRecord } from '../../../state/rows';
import { nearestBond } from './sharedBonds';

const LEADER = 1;
const LIU = 2;
const GUAN = 3;
const ZHANG = 4;
const ZHUGE = 8;
const awake = (seid: number, actorID: number) => ({ seid, actorID }) as BondRecord;
/** The bond of the three brothers, and that of the lord with his strategist. */
const OATH = 100_000_055;
const LORD = 100_000_057;

beforeEach(() => {
  newGame();
  ownHeroes(LEADER, LIU, GUAN, ZHANG, ZHUGE);
});

it.each([
  ['one of whom any will do', [GUAN], [], '月照桃园', [GUAN], [LEADER]],
  ['nobody, where it has yet to be activated', [LIU, GUAN], [], '月照桃园', [LIU, GUAN], []],
  ['the third brother, once the oath is activated', [LIU, GUAN], [awake(OATH, GUAN)], '桃园结义', [GUAN, LIU], [ZHANG]],
  ['the fewest, of those that are activated', [LIU], [awake(OATH, LIU), awake(LORD, LIU)], '三顾茅庐', [LIU], [ZHUGE]],
])('the nearest bond lacks %s', (_, onField, active, name, there, missing) => {
  expect(nearestBond(onField, active)).toMatchObject({ name, there, missing });
});

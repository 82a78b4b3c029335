import { beforeEach, expect, it } from 'vitest';
import '../../../battle/BattleManager';
import { newGame, ownHeroes } from '../../../party/testing';
import type { BondRecord } from '../../../state/rows';
import { bondsInForce } from './sharedBonds';

const [LEADER, LIU, GUAN, ZHANG] = [1, 2, 3, 4];
const awake = (seid: number, actorID: number) => ({ seid, actorID }) as BondRecord;
/** The bond of the three brothers, and one that asks for any of them beside the leader. */
const OATH = 100_000_055;
const ORCHARD = 100_000_056;

beforeEach(() => {
  newGame();
  ownHeroes(LEADER, LIU, GUAN, ZHANG);
});

it.each([
  ['with all whom it asks for', [LIU, GUAN, ZHANG], [awake(OATH, GUAN)], ['桃园结义']],
  ['not while one of them is missing', [LIU, GUAN], [awake(OATH, GUAN)], []],
  ['with one of those of whom any will do', [LEADER, GUAN], [awake(ORCHARD, GUAN)], ['月照桃园']],
  ['not with its hero alone', [GUAN], [awake(ORCHARD, GUAN)], []],
  ['not before it is activated', [LIU, GUAN, ZHANG], [awake(OATH, LIU)], []],
])('a bond is in force %s', (_, onField, active, names) => {
  expect(bondsInForce(GUAN, onField, active).map(({ sename }) => sename)).toEqual(names);
});

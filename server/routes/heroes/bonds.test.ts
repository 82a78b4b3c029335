import { expect, it } from 'vitest';
import { LEADER } from '../../../src/state/ids';
import { heroId } from '../../../world/tables/heroes/roster';
import { addHero, heroOf } from '../../player/heroes/heroes';
import { loosePlayer } from '../../player/testing';
import { answers } from './bonds';

it('nobody swears a bond alone, also where one of several friends is enough', () => {
  const player = loosePlayer('map');
  heroOf(player, LEADER).lv = 10;
  const { actorID } = addHero(player, heroId('关羽'));
  const { seid } = player.realm.tables.$dataSpecialEffect.find((row) => row?.sename === '关氏父子')!;
  const swear = () => answers['specialskill/buyskill']!(player, { actorID, seid, apiVersion: 440 });
  expect(swear).toThrow('羁绊武将不足');
  addHero(player, heroId('关平'));
  expect(swear()).toMatchObject({ data: {} });
});

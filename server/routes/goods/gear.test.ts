import { expect, it } from 'vitest';
import { ownSkills } from '../../../world/tables/battle/skills';
import { heroId } from '../../../world/tables/heroes/roster';
import { addHero } from '../../player/heroes/heroes';
import { loosePlayer } from '../../player/testing';
import { answers } from './gear';

it('a hero fights by himself with a plain blow, a skill of his class or his own, and with no other', () => {
  const player = loosePlayer('map');
  const [[name, own], [, foreign]] = [...ownSkills] as [[string, number], [string, number]];
  const { actorID, classID } = addHero(player, heroId(name));
  const [lesson] = player.realm.tables.$dataClasses[classID]!.learnings;
  const choose = (skillId: number) => answers['game/setEscrowSkillId']!(player, { actorID, skillId, apiVersion: 440 });
  for (const skill of [1, lesson!.skillId, own])
    expect(choose(skill)).toMatchObject({ data: { escrowSkillId: skill } });
  expect(() => choose(foreign)).toThrow('尚未学会');
});

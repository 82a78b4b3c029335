import { beforeEach, describe, expect, it, vi } from 'vitest';
import { classId } from '../../../world/tables/heroes/classes';
import { Game_Actor } from '../../party/heroes/Game_Actor';
import { heroRecord, newGame, ownHeroes } from '../../party/testing';
import { GameDataManager } from '../../state/GameDataManager';
import { ObjectManager } from '../../state/ObjectManager';
import { disband } from '../control/leaveBattle';
import { SRPGApp } from '../SRPGApp';
import { newCampaign } from '../testing';

const OWN = 2;
const STRANGER = 9;
const unitOf = (hero: number) => SRPGApp.history.actors[hero - 1]!;

describe('the unit of a hero', () => {
  beforeEach(() => {
    newGame({}, 'tactics');
    newCampaign();
    vi.spyOn(GameDataManager, 'getIsSRPG').mockReturnValue(true);
    ownHeroes(OWN);
  });

  it('eats with him, and not with that of another player', () => {
    const fruit = [0, 0, 6, 0, 0, 0, 0, 0];
    new Game_Actor(OWN, 1).resetPluseAttribute(fruit);
    expect(unitOf(OWN).plusAttribute).not.toBe(fruit);
    ObjectManager.$gameActors.actor(OWN).resetPluseAttribute(fruit);
    expect(unitOf(OWN).plusAttribute).toBe(fruit);
  });

  it('walks as far as the class to which he goes over', () => {
    const steps = (classID: number) => {
      ObjectManager.$gameActors.refreshActors([heroRecord(OWN, { classID })]);
      return unitOf(OWN).GetBaseSpeed();
    };
    expect([steps(classId('骑兵')), steps(classId('刀盾兵'))]).toEqual([7, 4]);
  });

  it('is that of the tables while he belongs to nobody, whatever lists have shown of him', () => {
    ObjectManager.$gameActors.actor(STRANGER).setQuality(5);
    SRPGApp.history.battleFriend = [unitOf(STRANGER)];
    disband();
    expect(unitOf(STRANGER).getQuality()).toBe(1);
  });
});

import { expect, it } from 'vitest';
import { Game_Interpreter } from '../../../src/map/interpreter/Game_Interpreter';
import { enterMap, openMap } from '../../../src/map/testing';
import { formation, ownHeroes } from '../../../src/party/testing';
import { GameDataManager } from '../../../src/state/GameDataManager';
import { heroId } from '../../tables/heroes/roster';
import { placeIds } from '../../tables/places';
import { ranksTheNewcomer } from './firstSteps';

it('the line-up is pointed out only while the newcomer stands outside it, also if nobody has fought since', () => {
  const newcomer = heroId('赵云');
  openMap(['..']);
  enterMap(placeIds.hulaoPass, ['..']);
  ownHeroes(1, 17, newcomer);
  const isTold = [17, newcomer].map((second) => {
    GameDataManager.getGameMessage().clear();
    formation.formation = [[1, second], [], []];
    const run = new Game_Interpreter();
    run.setup(ranksTheNewcomer.pages[0]!.list, 1);
    for (let step = 0; step < 40; step++) run.update();
    return GameDataManager.getGameMessage().hasText();
  });
  expect(isTold).toEqual([true, false]);
});

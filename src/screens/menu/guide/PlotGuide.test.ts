import { beforeEach, expect, it, vi } from 'vitest';
import { FormationsData } from '../../../battle/formation/FormationsData';
import { newGame, ownHeroes } from '../../../party/testing';
import { services } from '../../../services';
import { GameDataManager } from '../../../state/GameDataManager';
import { PlotGuide } from './PlotGuide';

const http = { getManZuRuQinActors: vi.fn(), manZuRuQinStateChange: vi.fn(), manZuRuQinAttrChange: vi.fn() };

beforeEach(() => {
  newGame();
  ownHeroes(1, 2);
  for (const call of Object.values(http)) call.mockReset();
  Object.assign(services, { HttpManager: http });
});

it('an invasion changes the heroes of its own kind alone', () => {
  PlotGuide.setIsManZuRuQin('南蛮');
  PlotGuide.ManZuRuQinStateChange('南蛮', 1, 0.3, 0, false);
  PlotGuide.ManZuRuQinAttrChange('南蛮', 1, 0, 0.1);
  PlotGuide.ManZuRuQinStateChange('山越', 1, 1, 1, false);
  expect(http.manZuRuQinStateChange.mock.calls).toEqual([['南蛮', 1, 0.3, 0, false, expect.any(Function)]]);
  expect(http.manZuRuQinAttrChange.mock.calls).toEqual([['南蛮', 1, 0, 0.1, expect.any(Function)]]);
});

it('an invasion gives the line-up back that it has taken', () => {
  const formationLayerCallBack = vi.fn();
  Object.assign(services, { FormationController: { getInstance: () => ({ formationLayerCallBack }) } });
  GameDataManager.isManZuRuQin = '';
  const own = FormationsData.getCurrentFormation();
  own.formation = [[1, 2, 0]];
  PlotGuide.setIsManZuRuQin('南蛮');
  own.formation[0]![0] = 0;
  PlotGuide.setIsManZuRuQin('');
  expect(formationLayerCallBack.mock.calls[0]![0]).toEqual([[1, 2, 0]]);
});

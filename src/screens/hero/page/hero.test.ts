import { beforeEach, expect, it, vi } from 'vitest';
import { MessageHelper } from '../../../app/bus/MessageHelper';
import '../../../modules';
import { newGame, ownHeroes } from '../../../party/testing';
import { GameDataManager } from '../../../state/GameDataManager';
import { withFruit } from '../growth/takeFruit';
import { HeroInfoController } from './HeroInfoController';

beforeEach(() => {
  newGame();
  vi.spyOn(GameDataManager, 'getGameVariables').mockReturnValue({ value: () => 0 } as never);
  vi.spyOn(GameDataManager, 'getGameDicMilk').mockReturnValue({ getMilk: () => 0 } as never);
});

it('stays with its hero when what he gains moves him in the list', () => {
  const heroes = ownHeroes(2, 3, 4, 5);
  const page = HeroInfoController.getInstance();
  const list = () => page['_heroInfoLayer']!.getNode().List_herohead;
  const shown = () => page['_actorData']!._actorId;
  page.setLeftHeroData(heroes);
  page.showActorInfo(heroes[3]!, false, false, false);
  page.setHeroArrayIndex(page.getLeftHeroData().indexOf(heroes[3]!));
  const before = list().selectedIndex;
  heroes[3]!.resetEXP(heroes[3]!.currentExp() + 5000);
  MessageHelper.event('massage_bag_refresh_bagview');
  expect(shown()).toBe(5);
  expect(list().selectedIndex).not.toBe(before);
  // Whoever stands in his old place answers to a tap.
  list().selectedIndex = before;
  expect(shown()).toBe(page.getLeftHeroData()[before]!._actorId);
  page.remove();
});

it('foretells what fruit brings with the hero’s percentages', () => {
  const [hero] = ownHeroes(2);
  vi.spyOn(hero!, 'paramRate').mockReturnValue(0.5);
  const raised = withFruit(hero!, 'atk', 100);
  expect(hero!.plusAttribute[2]).toBe(0);
  expect(raised - hero!.atk).toBe(Math.round(100 * hero!.plusAttributeRate * 1.5));
});

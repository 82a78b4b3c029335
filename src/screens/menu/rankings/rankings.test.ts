import { beforeEach, expect, it, vi } from 'vitest';
import { newGame } from '../../../party/testing';
import { services } from '../../../services';
import { GameDataManager } from '../../../state/GameDataManager';
import { AchievementLayer } from './AchievementLayer';

type Answer = (reply: { state: number; data: unknown }) => void;
const getRandList = vi.fn<(type: string, answered: Answer) => void>();
const getActorRank = vi.fn<(type: string, answered: Answer) => void>();
const page = AchievementLayer.getInstance();

const players = (count: number) =>
  Array.from({ length: count }, (_, index) => ({
    uid: index + 1,
    playInfo: { nickname: `P${index + 1}`, lv: 9 },
    rankActors: 50 - index,
  }));
const painted = () => page.paintings.map(({ Label_box_playername }) => Label_box_playername.text);
const rows = () => page.List_achieve.cells.map((cell) => [cell.Label_rank.text, cell.Label_box_playername.text]);

beforeEach(() => {
  newGame();
  Object.assign(services, {
    HttpManager: { getRandList, getActorRank },
    TADataManager: { trackDeal: vi.fn() },
  });
  GameDataManager.$playerInfo.uid = 5;
  page.TouchPlayRankButton();
});
const answer = (data: unknown) => getRandList.mock.lastCall![1]({ state: 0, data });

it.each([
  [
    'many',
    5,
    ['P1', 'P2', 'P3'],
    [
      ['4', 'P4'],
      ['5', 'P5'],
    ],
  ],
  ['one', 1, ['P1', '', ''], []],
])('the first three are painted and all others stand below: %s', (_, count, first, below) => {
  answer(players(count));
  expect([painted(), rows()]).toEqual([first, below]);
});

it('the row of the player is marked, and only that one', () => {
  answer(players(6));
  expect(page.List_achieve.cells.map(({ image_mine }) => image_mine.visible)).toEqual([false, true, false]);
});

it('an answer that comes after another choice is not shown', () => {
  const [, late] = getRandList.mock.lastCall!;
  page.TouchHeroRankButton();
  late({ state: 0, data: players(5) });
  expect([page.Box_first.visible, rows()]).toEqual([false, []]);
});

it('another ranking takes the place of a long one that was scrolled', () => {
  const failed = vi.spyOn(console, 'error').mockImplementation(() => {});
  answer(players(60));
  page.List_achieve.scrollTo(page.List_achieve.maxScroll);
  page.TouchHeroRankButton();
  page.TouchPlayRankButton();
  answer(players(4));
  expect([rows(), failed.mock.calls]).toEqual([[['4', 'P4']], []]);
});

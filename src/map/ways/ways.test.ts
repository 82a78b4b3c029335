import { beforeEach, describe, expect, it, vi } from 'vitest';
import { TipsLayer } from '../../app/popups/TipsLayer';
import { serveFiles } from '../../engine/testing';
import { services } from '../../services';
import { Code } from '../../state/commandCodes';
import { GameDataManager } from '../../state/GameDataManager';
import { ObjectManager } from '../../state/ObjectManager';
import { command, enterMap, event, list, openMap, page, steps } from '../testing';
import { AStarPathFinding } from './AStarPathFinding';
import { MapGraphic } from './MapGraphic';

const ways = () => AStarPathFinding.getInstance();
const player = () => ObjectManager.$gamePlayer;
const FIELD = Array(5).fill('.'.repeat(5));
let told: ReturnType<typeof vi.spyOn>;

/** Sets the passages between maps. Each starts at a different tile. */
function passages(...keys: string[]): void {
  GameDataManager.$mapConfig = keys.map((key, index) => ({
    key: key.replace('!', ''),
    value: { x0: index, y0: 0, isVar: key.includes('!') },
  })) as never;
  MapGraphic.getInstance.forget();
}

/** An event that leads to another map. */
const gate = (id: number, x: number, mapId: number) =>
  event(id, x, 0, page({ priorityType: 0, trigger: 1, list: list(command(Code.TRAVEL, 0, mapId, 0, 0, 0, 0)) }));

beforeEach(() => {
  ways().setHasPath(false);
  ways().setPathFinding(false);
  told = vi.spyOn(TipsLayer.getInstance(), 'displayTips').mockImplementation(() => {});
  told.mockClear();
});

describe('tiles', () => {
  const path = (x: number, y: number) =>
    ways()
      .pathFinding(x, y)
      .map((node) => `${node.x}${node.y}`)
      .join(' ');

  it.each([
    ['down before right', FIELD, 2, 2, '01 02 12 22'],
    ['round a wall', ['..#..', '.#...', '.....'], 3, 0, '01 02 12 22 32 31 30'],
    ['up to a closed goal', ['..#'], 2, 0, '10 20'],
    ['nowhere', ['.#.'], 2, 0, ''],
    ['over a counter to its keeper', ['.=#'], 2, 0, '20'],
    ['up to the edge', ['...', '...'], -1, 1, '01 -11'],
    ['not beyond it', ['...', '...'], 4, 0, ''],
  ])('%s', (_, rows, x, y, expected) => {
    openMap(rows);
    expect(path(x, y)).toBe(expected);
  });

  it('lead through a hidden path', () => {
    openMap(['ohho']);
    expect(path(3, 0)).toBe('10 20 30');
  });

  it('lie further away on a trip', () => {
    openMap(['.'.repeat(40)]);
    const length = (x: number) => ways().pathFinding(x, 0).length;
    expect([length(30), length(31)]).toEqual([30, 0]);
    ways().setHasPath(true);
    expect(length(31)).toBe(31);
  });
});

describe('maps', () => {
  it.each([
    [['1_2', '1_4', '2_3', '4_3'], 3, [0, 2]],
    [['1_2', '1_4', '2_5', '4_5', '5_6'], 6, [1, 3, 4]],
    [['1_2', '1_3', '2_3'], 3, [1]],
    [['1_2', '1_2'], 2, [0]],
  ])('%j', (keys, target, taken) => {
    passages(...keys);
    expect(
      MapGraphic.getInstance()
        .dijkstra(1, target)
        .map(({ _value }) => _value.x0),
    ).toEqual(taken);
  });

  it.each([
    [9, 2, '当前地图不能寻路!'],
    [1, 3, '目标地图不能寻路!'],
    [2, 1, '没有找到从当前地图到目标地图的路径!'],
  ])('from %i to %i: %s', (from, to, message) => {
    openMap(FIELD);
    passages('1_2', '2_3!');
    expect(MapGraphic.getInstance().dijkstra(from, to)).toEqual([]);
    expect(told.mock.lastCall?.[0]).toBe(message);
  });
});

describe('a trip', () => {
  it('leads through the passage on which the player stands to a tile of the next map', () => {
    openMap(['....'], { events: [gate(1, 0, 2)] });
    passages('1_2');
    const begins = vi.fn();
    ways().startPathFinding(2, 3, 0, begins);
    expect(begins).toHaveBeenCalledOnce();
    steps(2);
    expect(player().isTransferring()).toBe(true);
    expect(player().newMapId()).toBe(2);
    expect(ways().hasPath()).toBe(true);
    enterMap(2, ['.....']);
    steps(3 * 8 + 1);
    expect(player().x).toBe(3);
    expect(ways().hasPath()).toBe(false);
    expect(ways().isPathFinding()).toBe(false);
    expect(told).not.toHaveBeenCalled();
  });

  it('goes round the passages of other places, unless nothing else leads to its goal', () => {
    const path = () => ways().pathFinding(3, 0);
    openMap(['....', '....'], { events: [gate(1, 2, 2)] });
    expect(path().map(({ x, y }) => `${x}${y}`)).toEqual(['10', '11', '21', '31', '30']);
    openMap(['....'], { events: [gate(1, 2, 2)] });
    expect(path()).toHaveLength(3);
  });

  it.each([
    ['goes on when the one in its way leaves', () => ObjectManager.$gameMap.event(1)!.locate(0, 1), 5],
    ['ends when he stays', () => {}, 1],
    ['makes room for a tap meanwhile', () => GameDataManager.gameTemp.setDestination(0, 0), 0],
  ])('%s', (_, happens, x) => {
    openMap(['......', '.#####'], { events: [event(1, 2, 0, page())] });
    ObjectManager.$gameMap.event(1)!.locate(0, 1);
    ways().startPathFinding(1, 5, 0);
    steps(1);
    ObjectManager.$gameMap.event(1)!.locate(2, 0);
    steps(60);
    expect([player().x, ways().hasPath()]).toEqual([1, true]);
    happens();
    steps(200);
    expect([player().x, ways().hasPath()]).toEqual([x, false]);
  });

  it('ends when the player is taken elsewhere on the way', () => {
    openMap(['.....']);
    ways().startPathFinding(1, 4, 0);
    steps(9);
    expect([player().x, ways().hasPath()]).toEqual([2, true]);
    enterMap(2, ['.....']);
    expect(ways().hasPath()).toBe(false);
  });

  it('ends with a word where no way leads on', () => {
    openMap(['.#..']);
    passages('1_2', '1_2');
    GameDataManager.$mapConfig![0]!.value.x0 = 3;
    ways().startPathFinding(2, 0, 0);
    steps(1);
    expect([told.mock.calls, ways().hasPath()]).toEqual([[['传送点未开启']], false]);
  });

  it('does not begin on its goal', () => {
    openMap(['..']);
    ways().startPathFinding(1, 0, 0);
    expect([told.mock.calls, ways().hasPath()]).toEqual([[['已经到达目的地了']], false]);
  });
});

it('a tap on somebody leads to him, also when he has walked on meanwhile', () => {
  openMap(['.........'], { events: [event(1, 4, 0, page({ list: list(command(Code.COMMENT, 0)) }))] });
  GameDataManager.gameTemp.setDestination(4, 0);
  steps(8);
  ObjectManager.$gameMap.event(1)!.locate(7, 0);
  steps(80);
  expect(player().x).toBe(6);
});

it('the face of whoever is tapped loads while the player is on his way', () => {
  const read = serveFiles({});
  openMap(['.....'], { events: [event(1, 4, 0, page({ list: list(command(Code.TEXT, 'miller')) }))] });
  GameDataManager.gameTemp.setDestination(4, 0);
  steps(1);
  expect(read).toEqual([expect.stringContaining('faces/miller.png')]);
});

it('whoever stops on somebody’s tile right before his goal speaks to the goal', () => {
  const talks = list(command(Code.COMMENT, 0));
  const below = page({ priorityType: 0, list: talks });
  openMap(['.....'], { events: [event(1, 3, 0, below), event(2, 4, 0, page({ list: talks }))] });
  const started = [1, 2].map((id) => vi.spyOn(ObjectManager.$gameMap.event(id)!, 'start'));
  // The strip that shows a trip clears the path when it closes.
  const strip = { hideFindWay: () => player().clearPathFindingResult(), showFindWay: vi.fn() };
  Object.assign(services, { DetectController: { getInstance: () => strip } });
  ways().startPathFinding(1, 4, 0);
  steps(80);
  Object.assign(services, { DetectController: undefined });
  expect(started.map(({ mock }) => mock.calls.length > 0)).toEqual([false, true]);
});

import { beforeEach, expect, it, vi } from 'vitest';
import { TipsLayer } from '../../app/popups/TipsLayer';
import { showScreen } from '../../app/screens/openScreens';
import { DisplayNode } from '../../engine/display/DisplayNode';
import { Code } from '../../state/commandCodes';
import { GameDataManager } from '../../state/GameDataManager';
import { ObjectManager } from '../../state/ObjectManager';
import { Command } from '../api/Command';
import { command, event, list, openMap, page, steps } from '../testing';
import { AStarPathFinding } from '../ways/AStarPathFinding';
import { MissionTrip } from './MissionTrip';
import { isAwaited, nearestFor } from './openSteps';

const STEP = { type: 1, missionId: 1, stageId: 3 };
const named = (name: string) => command(Code.COMMENT, `<Mission:${name}>`);
const says = (words: string) => [command(Code.TEXT, '', 0, 0, 2), command(Code.TEXT_LINE, words)];
const player = () => ObjectManager.$gamePlayer;
const message = () => GameDataManager.getGameMessage();
const bandit = (id: number, x: number) =>
  event(
    id,
    x,
    0,
    page({ list: list(named('1-1-3'), ...says('山贼')) }),
    page({ conditions: { selfSwitchValid: true } }),
  );

/** Runs the map for some steps, and the trip with it. */
function live(count: number): void {
  for (let step = 0; step < count; step++) {
    if (player().canMove()) MissionTrip.update();
    else GameDataManager.getGameTemp().clearDestination();
    steps(1);
  }
}
function readsOn(): void {
  expect(message().isBusy()).toBe(true);
  message().clear();
}

beforeEach(() => {
  vi.spyOn(TipsLayer.getInstance(), 'displayTips').mockImplementation(() => {});
  // A man on the road who speaks to everybody who passes.
  const passer = event(3, 4, 0, page({ priorityType: 0, trigger: 1, list: list(...says('站住')) }));
  openMap(['.'.repeat(12), '.'.repeat(12)], { events: [bandit(1, 8), bandit(2, 11), passer] });
  Command.setMissionStage(1, 1, 3, 1);
});

it('a step waits for those whose page names it, as long as it is open', () => {
  const [first, , passer] = ObjectManager.$gameMap.events();
  expect([isAwaited(first!), isAwaited(passer!)]).toEqual([true, false]);
  Command.setMissionStage(1, 1, 4, 1);
  expect(isAwaited(first!)).toBe(false);
});

it('an errand waits for whoever bears the name on its map', () => {
  const map = ObjectManager.$gameMap;
  const passer = map.event(3)!;
  const goal = (id: number) => ({ data: [{ mapData: { id, mapName: '', eventName: passer.event()!.name } }] }) as never;
  const isGoal = [map.mapId(), map.mapId() + 1].map((id) => {
    map._data = goal(id);
    return isAwaited(passer);
  });
  expect(isGoal).toEqual([true, false]);
});

it('whoever has been beaten is not looked for, though he comes back later', () => {
  const [first, second] = ObjectManager.$gameMap.events();
  player().locate(7, 0);
  expect(nearestFor(STEP)).toBe(first);
  ObjectManager.$gameMap.eraseEvent(1);
  expect([nearestFor(STEP), isAwaited(first!)]).toEqual([second, false]);
});

it('a trip goes on after a talk on the way, to the nearest one who is still to be met, and ends with him', () => {
  MissionTrip.begin(STEP, [1, 0, 1]);
  live(60);
  expect(player().x).toBe(4);
  readsOn();
  live(200);
  expect(player().x).toBe(7);
  readsOn();
  live(200);
  expect([player().x, AStarPathFinding.getInstance().hasPath()]).toEqual([7, false]);
});

it('a trip follows somebody who has stepped aside just before the player came', () => {
  player().locate(5, 1);
  MissionTrip.begin(STEP, [1, 0, 1]);
  while (player().x < 7) live(1);
  ObjectManager.$gameMap.event(1)!.locate(8, 1);
  live(300);
  expect(message().isBusy()).toBe(true);
});

it('a trip waits while the player reads a page', () => {
  MissionTrip.begin({ type: 2, missionId: 901, stageId: 1 }, [1, 9, 1]);
  live(12);
  const screen = showScreen(new DisplayNode(), () => {});
  live(120);
  const read = player().x;
  screen.destroy();
  live(120);
  expect([read < 9, player().x]).toEqual([true, 9]);
});

it.each([
  ['a talk', [], [false, false, false]],
  ['a fight', [command(Code.FIGHT, 0, 1, true, true)], [false, true, false]],
])('%s goes on by itself only between the first and the last that a step counts', (_, battle, expected) => {
  const COUNTER = 30;
  const words = [named('1-1-3'), ...says('看打'), ...battle];
  openMap(['.'.repeat(12)], { events: [event(1, 8, 0, page({ list: list(...words) }))] });
  player().locate(5, 0);
  MissionTrip.begin(STEP, [1, 8, 0], COUNTER, 2);
  live(60);
  expect(message().isBusy()).toBe(true);
  const goesOn = [0, 1, 2].map((count) => {
    GameDataManager.getGameVariables().setValue(COUNTER, count);
    return MissionTrip.carriesOn();
  });
  expect(goesOn).toEqual(expected);
});

it('a trip for somebody who has no step of his own ends with him, too', () => {
  Command.setMissionStage(2, 901, 1, 1);
  player().locate(5, 0);
  MissionTrip.begin({ type: 2, missionId: 901, stageId: 1 }, [1, 8, 0]);
  live(120);
  readsOn();
  live(200);
  expect([message().isBusy(), AStarPathFinding.getInstance().hasPath()]).toEqual([false, false]);
});

it('a trip goes on to the next one after a victory, unless the player walks elsewhere', () => {
  player().locate(5, 0);
  MissionTrip.begin(STEP, [1, 0, 1]);
  live(60);
  const beaten = () => {
    readsOn();
    GameDataManager.getGameSystem().onBattleWin();
    GameDataManager.getGameSelfSwitches().setValue([1, 1, 'A'].join(), true);
    ObjectManager.$gameMap.refresh();
  };
  beaten();
  live(200);
  expect([player().x, player().y]).toEqual([11, 1]);
  beaten();
  live(10);
  GameDataManager.getGameTemp().setDestination(5, 1);
  live(200);
  expect([player().x, player().y]).toEqual([5, 1]);
});

it('a trip ends with a lost fight, so that the player can prepare for the next one', () => {
  player().locate(5, 0);
  MissionTrip.begin(STEP, [1, 0, 1]);
  live(60);
  readsOn();
  GameDataManager.getGameSystem().onBattleStart();
  live(200);
  expect(message().isBusy()).toBe(false);
});

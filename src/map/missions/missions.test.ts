import { beforeEach, expect, it, vi } from 'vitest';
import { TipsLayer } from '../../app/popups/TipsLayer';
import { showScreen } from '../../app/screens/openScreens';
import { DisplayNode } from '../../engine/display/DisplayNode';
import { Code } from '../../state/commandCodes';
import { GameDataManager } from '../../state/GameDataManager';
import { ObjectManager } from '../../state/ObjectManager';
import { Command } from '../api/Command';
import '../search/DetectController';
import { command, event, list, openMap, page, steps } from '../testing';
import { findWayToStep } from './findWayToStep';
import { isAwaited, nearestFor } from './openSteps';

const STEP = { type: 1, missionId: 1, stageId: 3 };
const named = (name: string) => command(Code.COMMENT, `<Mission:${name}>`);
const says = (words: string) => [command(Code.TEXT, '', 0, 0, 2), command(Code.TEXT_LINE, words)];
const player = () => ObjectManager.$gamePlayer;
const message = () => GameDataManager.gameMessage;
const bandit = (id: number, x: number) =>
  event(
    id,
    x,
    0,
    page({ list: list(named('1-1-3'), ...says('山贼')) }),
    page({ conditions: { selfSwitchValid: true } }),
  );

/** Runs the map for some steps. During conversations it clears the tapped destination, as the map's scene does. */
function live(count: number): void {
  for (let step = 0; step < count; step++) {
    if (!player().canMove()) GameDataManager.gameTemp.clearDestination();
    steps(1);
  }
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

it('a trip leads to the nearest person of the step, and a talk on the way ends it', () => {
  findWayToStep(STEP, [1, 0, 1]);
  live(200);
  expect([player().x, message().isBusy()]).toEqual([4, true]);
  message().clear();
  live(200);
  expect(player().x).toBe(4);
  findWayToStep(STEP, [1, 0, 1]);
  live(200);
  expect([player().x, message().isBusy()]).toEqual([7, true]);
});

it('a trip follows whoever walks on meanwhile', () => {
  const first = ObjectManager.$gameMap.event(1)!;
  player().locate(5, 0);
  findWayToStep(STEP, [1, 0, 1]);
  live(4);
  first.locate(10, 1);
  live(200);
  expect([player().x, message().isBusy()]).toEqual([9, true]);
});

it('a trip waits while the player reads a page', () => {
  findWayToStep({ type: 2, missionId: 901, stageId: 1 }, [1, 9, 1]);
  live(12);
  const screen = showScreen(new DisplayNode(), () => {});
  live(120);
  const read = player().x;
  screen.destroy();
  live(120);
  expect([read < 9, player().x]).toEqual([true, 9]);
});

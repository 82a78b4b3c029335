import { beforeEach, describe, expect, it, vi } from 'vitest';
import { TipsLayer } from '../../../app/popups/TipsLayer';
import { SceneManager } from '../../../app/scene/SceneManager';
import { showScreen } from '../../../app/screens/openScreens';
import { DisplayNode } from '../../../engine/display/DisplayNode';
import { services } from '../../../services';
import { ObjectManager } from '../../../state/ObjectManager';
import { openMap, steps } from '../../testing';
import { AStarPathFinding } from '../../ways/AStarPathFinding';

const TROOP = 5;
const player = () => ObjectManager.$gamePlayer;
const walk = () => {
  player().moveStraight(player().x ? 4 : 6);
  steps(8);
};

let answer: (reply: object) => void;
const ask = vi.fn((...question: unknown[]) => {
  answer = question.pop() as typeof answer;
});
const met = vi.fn();

beforeEach(() => {
  const anywhere = { troopId: TROOP, weight: 1, regionSet: [] };
  openMap(['.,'], { encounterStep: 1, encounterList: [{ ...anywhere, regionSet: [3], weight: 99 }, anywhere] });
  ask.mockClear();
  met.mockClear();
  Object.assign(services, { HttpManager: { getEnemyTroopID: ask } });
  vi.spyOn(services.BattleManager, 'onEncounter').mockImplementation(() => {});
});

describe('enemies on the way', () => {
  it('are asked for once when the steps are used up; meanwhile nobody moves', () => {
    player().executeEncounter(met);
    expect(ask).not.toHaveBeenCalled();
    walk();
    for (let step = 0; step < 3; step++) {
      player().executeEncounter(met);
      steps(1);
    }
    expect([ask.mock.calls.length, player().canMove()]).toEqual([1, false]);
    answer({ state: 0, data: { enemyTroopID: TROOP, enemyLevel: 9 } });
    expect(met).toHaveBeenLastCalledWith(true);
    expect(services.BattleManager.getTempLevel()).toBe(9);
  });

  it('wait until the player has closed his page', () => {
    const page = showScreen(new DisplayNode(), () => {});
    walk();
    player().executeEncounter(met);
    page.destroy();
    expect([met.mock.lastCall, ask.mock.calls.length]).toEqual([[false], 0]);
    player().executeEncounter(met);
    expect(ask).toHaveBeenCalledOnce();
  });

  it.each([
    ['the server refuses', { state: 3, data: '' }, false],
    ['the server names nobody known', { state: 0, data: { enemyTroopID: 99_999 } }, false],
    ['the answer finds the player leaving', { state: 0, data: { enemyTroopID: TROOP, enemyLevel: 9 } }, true],
  ])('let the player go on and meet people as before when %s', (_, reply, leaves) => {
    services.BattleManager.setTempLevel(0);
    walk();
    player().executeEncounter(met);
    const leaving = vi.spyOn(SceneManager, 'isSceneChanging').mockReturnValue(leaves);
    answer(reply);
    leaving.mockRestore();
    steps(1);
    expect(met).toHaveBeenLastCalledWith(false);
    expect([services.BattleManager.getIsInBattle(), player().canMove()]).toEqual([false, true]);
    // If the level stayed set, the next battle of a story would be as hard as this one.
    expect(services.BattleManager.getTempLevel()).toBe(0);
  });

  it.each<[string, number, () => void]>([
    ['in a bush', 2, () => {}],
    ['on a trip', 0, () => AStarPathFinding.getInstance().setHasPath(true)],
    ['in the air', 0, () => vi.spyOn(player(), 'isInAirship').mockReturnValue(true)],
    ['with a charm', 1, () => vi.spyOn(ObjectManager.$gameParty, 'hasEncounterHalf').mockReturnValue(true)],
  ])('a step %s counts %i', (_, counted, set) => {
    player().locate(1, 0);
    set();
    const before = player()._encounterCount;
    player().updateEncounterCount();
    AStarPathFinding.getInstance().setHasPath(false);
    expect(before - player()._encounterCount).toBe(counted);
  });

  it.each([
    ['without strength', 2, () => {}],
    ['when the server knows of less strength', 10, () => answer({ state: 1, data: '体力不足' })],
  ])('are no longer looked for %s', (_, strength, happens) => {
    const hide = vi.fn();
    const toasts = vi.spyOn(TipsLayer.getInstance(), 'displayTips').mockImplementation(() => {});
    Object.assign(services, { DetectController: { getInstance: () => ({ getPowerData: () => strength, hide }) } });
    services.BattleManager.setAutomaticWalk(true);
    walk();
    player().executeEncounter(met);
    happens();
    expect([services.BattleManager.isAutomaticWalk(), hide.mock.calls.length]).toEqual([false, 1]);
    expect(toasts).toHaveBeenCalledWith('体力不足');
    Object.assign(services, { DetectController: undefined });
  });
});

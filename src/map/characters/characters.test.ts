import { describe, expect, it, vi } from 'vitest';
import { Input } from '../../app/input/Input';
import { advance } from '../../engine/testing';
import { tellLoginEnd } from '../../net/transport/endLogin';
import { services } from '../../services';
import { Code } from '../../state/commandCodes';
import { GameDataManager } from '../../state/GameDataManager';
import { ObjectManager } from '../../state/ObjectManager';
import type { MoveRoute } from '../../state/rows';
import { event, openMap, page, steps } from '../testing';

const map = () => ObjectManager.$gameMap;
const player = () => ObjectManager.$gamePlayer;
const person = (id = 1) => map().event(id)!;
const OPEN = Array(9).fill('.........');

const route = (codes: readonly (number | [number, ...unknown[]])[], changes: Partial<MoveRoute> = {}): MoveRoute => ({
  list: [...codes, 0].map((step) => {
    const [code, ...parameters] = [step].flat() as [number, ...unknown[]];
    return { code, parameters };
  }),
  repeat: false,
  skippable: false,
  wait: false,
  ...changes,
});
const DOWN = 1;
const LEFT = 2;
const RIGHT = 3;
const UP = 4;
const BACKWARD = 13;
const JUMP = 14;
const WAIT = 15;
const SCRIPT = 45;

/** Runs the map until the player stands still, for at most a hundred steps, and counts the steps. */
function stepsToStand(): number {
  let count = 0;
  do {
    player().update();
    count += 1;
  } while (!player().isStopping() && count < 100);
  return count;
}

describe('steps', () => {
  it.each([
    [1, 64],
    [3, 16],
    [4, 8],
    [6, 2],
  ])('at speed %i take %i', (speed, count) => {
    openMap(OPEN);
    player().setMoveSpeed(speed);
    player().moveStraight(6);
    expect([player().x, stepsToStand(), player()._realX]).toEqual([1, count, 1]);
  });

  it.each([
    [0, 0, 12, 18],
    [1, 0, 14, 24.5],
    [-2, 2, 18, 40.5],
  ])('a jump by %i, %i takes %i', (x, y, count, height) => {
    openMap(OPEN);
    player().locate(4, 4);
    player().jump(x, y);
    const heights = Array.from({ length: count }, () => {
      player().update();
      return player().jumpHeight();
    });
    expect(Math.max(...heights)).toEqual(height);
    expect(player().isJumping()).toBe(false);
    expect(player()._realX).toBe(4 + x);
    expect(player()._realY).toBe(4 + y);
  });

  it('glide over the edge of a map that loops, and stop at one that does not', () => {
    openMap(OPEN, { scrollType: 2 });
    player().setThrough(true);
    player().moveStraight(4);
    expect([player().x, player()._realX]).toEqual([8, 9]);
    stepsToStand();
    player().moveStraight(8);
    expect([player().isMovementSucceeded(), player().direction()]).toEqual([false, 8]);
  });
});

describe('passage', () => {
  it.each([
    ['a wall', '.#.', false, false],
    ['a wall open to all', '.o.', true, true],
    ['a hidden path', '.h.', true, false],
  ])('%s: player %s', (_, row, forPlayer, forOthers) => {
    openMap([row], { events: [event(1, 2, 0, page())] });
    expect([player().canPass(0, 0, 6), person().canPass(2, 0, 4)]).toEqual([forPlayer, forOthers]);
  });

  it('people on one level close the way to each other, vehicles too', () => {
    const above = page({ priorityType: 2 });
    openMap(['......'], {
      events: [event(1, 1, 0, page()), event(2, 3, 0, above), event(3, 2, 0, page({ through: true }))],
    });
    const open = (x: number) => player().canPass(x, 0, 6);
    expect(open(0)).toBe(false);
    expect(open(1)).toBe(true);
    expect(open(2)).toBe(true);
    expect([person(2).canPass(3, 0, 4), person(1).canPass(1, 0, 4)]).toEqual([true, false]);
    map().boat().setLocation(1, 5, 0);
    expect(open(4)).toBe(false);
    expect(player().posCanNewPlayer(4, 0, 6)).toBe(true);
    expect(player().posCanNewPlayer(1, 0, 6)).toBe(false);
  });

  it('the player is half hidden on a hidden path, not by looking for a way', () => {
    openMap(['.hho', '....']);
    player().findDirectionTo(3, 0);
    expect(player().isTranslucent()).toBe(false);
    player().moveStraight(6);
    expect(player().isTranslucent()).toBe(true);
    stepsToStand();
    player().findDirectionTo(3, 0);
    expect(player().isTranslucent()).toBe(true);
  });

  it('bushes hide feet on arrival, ladders turn upwards', () => {
    openMap(['.,^']);
    player().moveStraight(6);
    expect(player().bushDepth()).toBe(0);
    stepsToStand();
    expect(player().bushDepth()).toBe(12);
    player().moveStraight(6);
    expect([player().bushDepth(), player().direction()]).toEqual([0, 8]);
  });
});

describe('routes', () => {
  const walker = (own: MoveRoute) => page({ moveType: 3, moveFrequency: 5, moveSpeed: 6, moveRoute: own });

  it('go on one command later after a forced one', () => {
    openMap(OPEN, { events: [event(1, 4, 4, walker(route([DOWN, LEFT, RIGHT], { repeat: true })))] });
    steps(2);
    expect([person().x, person().y]).toEqual([4, 5]);
    person().forceMoveRoute(route([UP]));
    steps(2);
    expect([person().y, person().isMoveRouteForcing()]).toEqual([4, true]);
    steps(2);
    expect([person().x, person().y]).toEqual([5, 4]);
  });

  it.each([
    ['waits before a wall', false, 1, true],
    ['passes over what it may skip', true, 0, false],
  ])('%s', (_, skippable, x, goesOn) => {
    openMap(['..#', '...']);
    player().locate(1, 0);
    player().forceMoveRoute(route([RIGHT, LEFT], { skippable }));
    steps(30);
    expect([player().x, player().isMoveRouteForcing()]).toEqual([x, goesOn]);
  });

  it('wait, jump, step back, and call their own character', () => {
    openMap(OPEN);
    player().locate(4, 4);
    player().forceMoveRoute(
      route([[WAIT, 3], BACKWARD, [JUMP, 1, 0], [SCRIPT, 'this.setMoveSpeed(6)'], [SCRIPT, 'nobody.knows(this)'], UP]),
    );
    steps(3);
    expect(player().y).toBe(4);
    steps(1);
    expect([player().y, player().direction()]).toEqual([3, 2]);
    steps(40);
    expect(player().x).toBe(5);
    expect(player().y).toBe(2);
    expect(player().moveSpeed()).toBe(6);
    expect(player().isMoveRouteForcing()).toBe(false);
  });

  it('find the first step towards a tile', () => {
    openMap(['.....', '.###.', '.....']);
    player().locate(0, 0);
    const to = (x: number, y: number) => player().findDirectionTo(x, y);
    expect(to(0, 0)).toBe(0);
    expect(to(1, 2)).toBe(2);
    expect(to(4, 0)).toBe(6);
    expect(to(2, 1)).toBe(6);
  });
});

describe('the player', () => {
  const goTo = (x: number, y: number) => GameDataManager.gameTemp.setDestination(x, y);
  const talks = page({
    list: [
      { code: Code.WAIT, indent: 0, parameters: [1] },
      { code: 0, indent: 0, parameters: [] },
    ],
  });

  it('walks without a pause to where he was sent, and stands there', () => {
    openMap(['....', '.##.', '....']);
    goTo(3, 2);
    steps(5 * 8);
    expect(player().x).toBe(3);
    expect(player().y).toBe(2);
    expect(player().isMoving()).toBe(false);
    steps(1);
    expect(GameDataManager.gameTemp.isDestinationValid()).toBe(false);
  });

  it('leaves his way as soon as a stick leads elsewhere', () => {
    openMap(OPEN);
    goTo(0, 8);
    steps(3 * 8);
    const stick = vi.spyOn(Input, 'dir4', 'get').mockReturnValue(6);
    steps(1 + 2 * 8);
    expect([player().x, player().y]).toEqual([2, 3]);
    stick.mockRestore();
  });

  it('goes round whoever steps into his way', () => {
    openMap(['.....', '.....'], { events: [event(1, 2, 1, page())] });
    goTo(4, 0);
    steps(4);
    person().locate(2, 0);
    steps(7 * 8);
    expect([player().x, player().y]).toEqual([4, 0]);
  });

  it.each([
    ['beside him', ['...'], 1, 1],
    ['across a counter', ['.=.'], 2, 2],
  ])('talks to somebody %s', (_, rows, x, tapped) => {
    openMap(rows, { events: [event(1, x, 0, talks)] });
    player().setDirection(6);
    goTo(tapped, 0);
    steps(1);
    expect(map().getCurrentEventId()).toBe(1);
  });

  it('starts what he steps on, unless a battle is near', () => {
    const trap = page({ ...talks, priorityType: 0, trigger: 1 });
    openMap(['...'], { events: [event(1, 1, 0, trap)] });
    const fights = vi.spyOn(services.BattleManager, 'getIsInBattle').mockReturnValue(true);
    player().moveStraight(6);
    steps(9);
    expect(map().isEventRunning()).toBe(false);
    fights.mockReturnValue(false);
    player().moveStraight(6);
    steps(9);
    player().moveStraight(4);
    steps(8);
    expect(map().getCurrentEventId()).toBe(1);
  });

  it.each([
    ['comes back when he has stood for a second', () => {}, 1],
    ['stays away when he has left the game', tellLoginEnd, 0],
  ])('has a menu that %s', (_, meanwhile, times) => {
    const marks = { setIsMoving() {}, getIsMoving() {}, setBeginMoving() {}, getEndMoving() {}, setEndMoving() {} };
    const menu = { ...marks, MoveFadeIn: vi.fn() };
    openMap(OPEN);
    Object.assign(services, { MainMenuController: { getInstance: () => menu } });
    steps(1);
    meanwhile();
    advance(1000);
    expect(menu.MoveFadeIn).toHaveBeenCalledTimes(times);
    Object.assign(services, { MainMenuController: undefined });
  });

  it('loses on a new map the marks of events that it does not have', () => {
    openMap(['..'], { events: [event(1, 1, 0, page())] });
    const marks = GameDataManager.gameSelfSwitches;
    for (const key of ['1,1,A', '1,2,A', '5,2,A']) marks.setValue(key, true);
    player().reserveTransfer(1, 1, 0);
    player().performTransfer();
    expect(Object.keys(marks._data)).toEqual(['1,1,A', '5,2,A']);
  });
});

describe('vehicles', () => {
  it('a boat carries the player over water and lets him go only where he can stand', () => {
    openMap(['.~~#', '.~~.']);
    map().boat().setLocation(1, 1, 0);
    player().setDirection(6);
    expect(player().getOnOffVehicle()).toBe(true);
    steps(9);
    expect(player().x).toBe(1);
    expect(player().isInBoat()).toBe(true);
    expect(player().isTransparent()).toBe(true);
    expect(player().canMove()).toBe(true);
    player().moveStraight(6);
    steps(8);
    expect([map().boat().x, player().getOnOffVehicle()]).toEqual([2, false]);
    player().moveStraight(2);
    steps(8);
    player().setDirection(6);
    expect(player().getOnOffVehicle()).toBe(true);
    steps(9);
    expect(player().x).toBe(3);
    expect(player().isInVehicle()).toBe(false);
    expect(map().boat().x).toBe(2);
  });

  it('the airship rises before it flies, and lands on free ground', () => {
    openMap(['.#.'], { events: [event(1, 2, 0, page())] });
    map().airship().setLocation(1, 0, 0);
    player().getOnOffVehicle();
    steps(49);
    expect(player().canMove()).toBe(false);
    steps(1);
    expect(player().canMove()).toBe(true);
    player().moveStraight(6);
    steps(2);
    expect([player().x, player().getOnOffVehicle()]).toEqual([1, false]);
    player().moveStraight(4);
    steps(2);
    expect(player().getOnOffVehicle()).toBe(true);
    steps(50);
    expect(player().isInVehicle()).toBe(false);
  });
});

it('followers step to where the one before them stood', () => {
  openMap(OPEN);
  for (let step = 0; step < 3; step++) {
    player().moveStraight(6);
    steps(8);
  }
  const line = player().followers()._data;
  expect(line.slice(0, 4).map(({ x }) => x)).toEqual([2, 1, 0, 0]);
  player().jump(2, 0);
  expect(line.every(({ x }) => x === 5)).toBe(true);
});

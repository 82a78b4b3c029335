import { beforeEach, describe, expect, it, vi } from 'vitest';
import { formation, heroRecord, ownHeroes } from '../../party/testing';
import { services } from '../../services';
import { Code } from '../../state/commandCodes';
import { Functions } from '../../state/Functions';
import { GameDataManager } from '../../state/GameDataManager';
import { ObjectManager } from '../../state/ObjectManager';
import { command, event, list, openMap, page, steps } from '../testing';

const map = () => ObjectManager.$gameMap;
const WIDE = Array(20).fill('.'.repeat(30));

describe('ground', () => {
  const ABOVE = 0x10;
  const DOWN = 0x01;
  const ALL_SIDES = 0x0f;

  it.each([
    ['a roof has no say, the wall under it has', [ABOVE, DOWN], DOWN, false],
    ['the highest floor decides', [0, ALL_SIDES], ALL_SIDES, true],
    ['one that closes some sides leaves the rest to those below', [0x08, 0], ALL_SIDES, true],
    ['nothing but roofs is closed', [ABOVE, ABOVE], DOWN, false],
  ])('%s', (_, flags, bit, open) => {
    openMap(['.']);
    const [top, bottom] = [20, 21];
    Object.assign(GameDataManager.$dataTilesets[1]!.flags, { [top]: flags[0], [bottom]: flags[1] });
    GameDataManager.$dataMap.data = [bottom, 0, 0, top, 0, 0];
    expect(map().checkPassage(0, 0, bit)).toBe(open);
  });

  it('an event that is a part of the ground makes a way over water as long as it lies there', () => {
    const bridge = page({ priorityType: 0, image: { tileId: 1 } });
    openMap(['.~.'], { events: [event(1, 1, 0, bridge)] });
    expect(map().isPassable(1, 0, 6)).toBe(true);
    map().eraseEvent(1);
    map().refresh();
    expect(map().isPassable(1, 0, 6)).toBe(false);
  });

  it('leaves out the events that the server hides', () => {
    openMap(['..'], { events: [event(1, 0, 0, page()), event(2, 1, 0, page())] });
    GameDataManager.$hideEvent = [{ mapId: 1, eventId: 1 }] as never;
    map().setup(1);
    expect(
      map()
        .events()
        .map((found) => found.eventId()),
    ).toEqual([2]);
  });
});

describe('a map that loops', () => {
  beforeEach(() => openMap(Array(20).fill('.'.repeat(40)), { scrollType: 2 }));

  it('takes the shorter way across its edge', () => {
    expect(map().deltaX(1, 39)).toBe(2);
    expect(map().deltaX(39, 1)).toBe(-2);
    expect(map().roundX(-1)).toBe(39);
    expect(map().roundX(40)).toBe(0);
    expect([map().deltaY(1, 19), map().isValid(0, map().roundY(-1))]).toEqual([-18, false]);
  });

  it('goes on behind its edge in the view and under the finger', () => {
    map().setDisplayPos(35, 0);
    expect([map().adjustX(36), map().adjustX(2)]).toEqual([1, 7]);
    expect(map().canvasToMapX(7.5 * 96)).toBe(2);
    map().setDisplayPos(0, 0);
    map().scrollLeft(1);
    expect(map().displayX()).toBe(39);
  });
});

describe('the view', () => {
  it.each([
    ['follows', 30, 25, 3, [10, 3]],
    ['stops at the edges', 30, -4, 12, [0, 8.75]],
    ['holds a small map in its middle', 15, 9, 3, [-2.5, 3]],
  ])('%s', (_, width, x, y, shown) => {
    openMap(Array(20).fill('.'.repeat(width)));
    map().setDisplayPos(x, y);
    expect([map().displayX(), map().displayY()]).toEqual(shown);
  });

  it('scrolls for a story at its speed, and no longer than there is map', () => {
    openMap(WIDE);
    map().startScroll(6, 5, 4);
    steps(79);
    expect(map().isScrolling()).toBe(true);
    steps(1);
    expect([map().isScrolling(), map().displayX()]).toEqual([false, 5]);
    map().startScroll(8, 5, 4);
    steps(1);
    expect(map().isScrolling()).toBe(false);
  });
});

describe('stories', () => {
  const adds = (variableId: number) => command(Code.SET_VARIABLE, 1, 1, 3, 0, variableId);
  const value = () => GameDataManager.gameVariables.value(1);

  it('run one after the other in one step, by number', () => {
    const tells = (digit: number) =>
      page({ list: list(command(Code.SET_VARIABLE, 1, 1, 3, 0, 10), command(Code.SET_VARIABLE, 1, 1, 1, 0, digit)) });
    openMap(['....'], { events: [event(1, 1, 0, tells(1)), event(2, 2, 0, tells(2))] });
    map().event(2)!.start();
    map().event(1)!.start();
    steps(1);
    expect([value(), map().isEventRunning()]).toEqual([12, false]);
  });

  it('wait while something works for them or the scene changes; those beside the game go on', () => {
    const parallel = page({ trigger: 4, list: list(command(Code.SET_VARIABLE, 2, 2, 1, 0, 1), command(Code.WAIT, 1)) });
    const story = page({ list: list(command(Code.WAIT, 1), adds(1)) });
    openMap(['....'], { events: [event(1, 1, 0, story), event(2, 2, 0, parallel)] });
    const counted = () => GameDataManager.gameVariables.value(2);
    GameDataManager.gameVariables.setValue(1, 1);
    map().event(1)!.start();
    map().update(true);
    map().setMapTaskExcute(true);
    map().getInterpreter().setWaitMode('executeTask');
    const before = counted();
    steps(10);
    expect([map().isEventRunning(), counted() > before]).toEqual([true, true]);
    map().setMapTaskExcute(false);
    for (let step = 0; step < 10; step++) map().update(false);
    expect(map().isEventRunning()).toBe(true);
    steps(1);
    expect(map().isEventRunning()).toBe(false);
  });

  it('wait for each work of their own, whatever others let go meanwhile', () => {
    openMap(['....'], { events: [event(1, 1, 0, page({ list: list(command(Code.WAIT, 1), adds(1)) }))] });
    const late = Functions.pauseEvent();
    map().event(1)!.start();
    steps(1);
    const [first, second] = [Functions.pauseEvent(), Functions.pauseEvent()];
    for (const letGo of [late, first]) {
      letGo();
      steps(5);
      expect(map().isEventRunning()).toBe(true);
    }
    second();
    steps(2);
    expect(map().isEventRunning()).toBe(false);
  });

  it('that are cut short let their people go', () => {
    openMap(['...'], {
      events: [event(1, 1, 0, page({ image: { direction: 6 }, list: list(command(Code.WAIT, 99)) }))],
    });
    const person = map().event(1)!;
    person.start();
    steps(1);
    expect(person.direction()).toBe(4);
    map().getInterpreter().clear();
    expect([person.direction(), map().isEventRunning()]).toEqual([6, false]);
  });
});

describe('effects over the scene', () => {
  beforeEach(() => openMap(['.']));
  const screen = () => ObjectManager.$gameScreen;

  it('end exactly where they should', () => {
    screen().startFadeOut(24);
    screen().startShake(5, 5, 10);
    screen().changeWeather('rain', 9, 0);
    screen().changeWeather('none', 0, 24);
    const widest = Array.from({ length: 10 }, () => {
      steps(1);
      return screen().shake();
    });
    expect([Math.max(...widest), widest.at(-1)]).toEqual([12.5, 0]);
    steps(13);
    expect([screen().weatherType(), screen().brightness() > 0]).toEqual(['rain', true]);
    steps(1);
    expect([screen().weatherType(), screen().brightness(), screen().shake()]).toEqual(['none', 0, 0]);
  });

  it('keep the pictures of a battle apart from those of the map', () => {
    const show = (name: string) => screen().showPicture(3, name, 0, 0, 0, 100, 100, 255, 0);
    show('map');
    const fights = vi.spyOn(ObjectManager.$gameParty, 'inBattle').mockReturnValue(true);
    show('battle');
    screen().onBattleStart();
    expect(screen().picture(3)).toBeNull();
    fights.mockReturnValue(false);
    expect(screen().picture(3)?.name()).toBe('map');
  });

  it('a countdown breaks a battle off, and stands while the scene does', () => {
    const abort = vi.spyOn(services.BattleManager, 'abort').mockImplementation(() => {});
    const timer = ObjectManager.$gameTimer;
    timer.start(180);
    steps(61);
    timer.update(false);
    expect(timer.seconds()).toBe(1);
    steps(118);
    expect(abort).not.toHaveBeenCalled();
    steps(10);
    expect(abort).toHaveBeenCalledOnce();
  });
});

it('heroes whom a story has placed for a battle go home after it, but whoever has joined stays', () => {
  openMap(['.']);
  const [own] = ownHeroes(1, 2);
  const { $gameParty: party, $gameActors: heroes } = ObjectManager;
  const [lent, joins] = [5, 6];
  map().setGernelPos(1, 0, 0, 30);
  for (const [index, guest] of [lent, joins].entries()) map().setGernelPos(guest, 1, index);
  expect(party.battleMembers().map((hero) => [hero.actorId(), hero.level])[0]).toEqual([1, 30]);
  heroes.joinActors([heroRecord(joins, { lv: 12 })]);
  party.addActor(joins);
  services.BattleManager.putBack();
  expect([own!.level, heroes._data[lent], heroes.actor(joins).level]).toEqual([10, undefined, 12]);
  formation.formation = [[2, joins], [], []];
  party.setBattleMembers();
  expect(party.battleMembers().map((hero) => hero.actorId())).toEqual([2, joins]);
});

it('an event that waits for a thing shows itself as soon as it is there', () => {
  const conditions = { itemValid: true, itemId: 12 };
  openMap(['..'], { events: [event(1, 0, 0, page({ conditions }))] });
  const shows = () => !!map().event(1)!.page();
  const before = shows();
  ObjectManager.$gameParty.resetOneItem(12, 1);
  steps(1);
  expect([before, shows()]).toEqual([false, true]);
});

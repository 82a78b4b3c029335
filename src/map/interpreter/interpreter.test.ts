import { beforeEach, describe, expect, it, vi } from 'vitest';
import { TipsLayer } from '../../app/popups/TipsLayer';
import { Code } from '../../state/commandCodes';
import '../../app/screens/ScreenManager';
import { ownHeroes } from '../../party/testing';
import { services } from '../../services';
import { GameDataManager } from '../../state/GameDataManager';
import { ObjectManager } from '../../state/ObjectManager';
import type { EventCommand } from '../../state/rows';
import '../api/Command';
import { command, event, list, openMap, page, steps } from '../testing';
import { Game_Interpreter } from './Game_Interpreter';

const map = () => ObjectManager.$gameMap;
const variables = () => GameDataManager.gameVariables;
const message = () => GameDataManager.gameMessage;

/** The commands indented by one level, as in a branch, followed by the end of the branch. */
const inner = (...commands: EventCommand[]) =>
  [...commands, command(0)].map((line) => ({ ...line, indent: line.indent + 1 }));
/** Commands that append a digit to variable 1. Its digits show in which order a story has run. */
const notes = (digit: number): EventCommand[] => [command(122, 1, 1, 3, 0, 10), command(122, 1, 1, 1, 0, digit)];
const noted = () => variables().value(1);

/** Runs the commands as the story of event 1, as if the player had spoken to it. */
function tell(...commands: EventCommand[]): void {
  const row = GameDataManager.$dataMap.events[1]!;
  row.pages[0]!.list = list(...commands);
  map().event(1)!.start();
  steps(1);
}

beforeEach(() =>
  openMap(['.....'], { events: [event(1, 1, 0, page()), event(2, 3, 0, page({ image: { direction: 4 } }))] }),
);

describe('the way through a list', () => {
  const LOOP = 112;
  const AGAIN = 413;
  const BREAK = 113;
  const EXIT = 115;
  const JUMP = 119;
  const [TRUE, FALSE] = [12, 12].map((type, at) => command(Code.IF, type, at ? 'false' : '1 < 2'));
  const counted = command(Code.IF, 1, 2, 0, 3, 1);

  it.each<[string, EventCommand[], number]>([
    [
      'a condition that holds',
      [TRUE!, ...inner(...notes(1)), command(Code.ELSE), ...inner(...notes(2)), ...notes(3)],
      13,
    ],
    ['one that does not', [FALSE!, ...inner(...notes(1)), command(Code.ELSE), ...inner(...notes(2)), ...notes(3)], 23],
    [
      'a loop with a way out of a branch',
      [
        command(LOOP),
        ...inner(command(122, 2, 2, 1, 0, 1), ...notes(1), counted, ...inner(command(BREAK))),
        command(AGAIN),
        ...notes(2),
      ],
      1112,
    ],
    ['an end before the end', [...notes(1), command(EXIT), ...notes(2)], 1],
    ['a label further on', [command(JUMP, 'x'), ...notes(1), command(Code.LABEL, 'x'), ...notes(2)], 2],
    ['a label that is missing', [command(JUMP, 'x'), ...notes(1)], 1],
    ['commands that do nothing', [command(125, 0, 0, 9), command(353), command(999), ...notes(1)], 1],
  ])('%s', (_, commands, expected) => {
    tell(...commands);
    steps(1);
    expect([noted(), map().isEventRunning()]).toEqual([expected, false]);
  });

  it('leads through common events and back, but not without end', () => {
    GameDataManager.$dataCommonEvents = [
      null,
      ...[1, 2].map((id) => ({ id, name: '', trigger: 0, switchId: 0, list: [] })),
    ] as never;
    GameDataManager.$dataCommonEvents[1]!.list = list(...notes(2), command(230, 3), ...notes(3));
    GameDataManager.$dataCommonEvents[2]!.list = list(command(117, 2));
    tell(...notes(1), command(117, 1), ...notes(4));
    expect(noted()).toBe(12);
    steps(3);
    expect(noted()).toBe(1234);
    expect(() => tell(command(117, 2))).toThrow('Common event calls exceeded the limit');
  });

  it('stops for the step when it never waits', () => {
    tell(command(LOOP), ...inner(command(122, 1, 1, 1, 0, 1)), command(AGAIN));
    expect([noted() > 10_000, map().isEventRunning()]).toEqual([true, true]);
  });
});

describe('waiting', () => {
  it('takes as many steps as the story says', () => {
    tell(command(230, 60), ...notes(1));
    steps(59);
    expect(noted()).toBe(0);
    steps(1);
    expect(noted()).toBe(1);
  });

  it.each<[string, EventCommand, () => void]>([
    ['a route', command(205, 2, { list: [{ code: 15, parameters: [9] }, { code: 0 }], wait: true }), () => steps(12)],
    ['a balloon', command(213, 2, 1, true), () => map().event(2)!.startBalloon() ?? map().event(2)!.endBalloon()],
    ['followers', command(217), () => steps(1)],
    ['a transfer', command(201, 0, 1, 2, 0, 0, 0), () => ObjectManager.$gamePlayer.performTransfer()],
  ])('ends with %s', (_, waited, end) => {
    tell(waited, ...notes(1));
    expect(noted()).toBe(0);
    end();
    steps(1);
    expect(noted()).toBe(1);
  });

  it('every story stands still under a notice, and ends when the hero walks by himself', () => {
    const notice = vi.spyOn(TipsLayer.getInstance(), 'isBusy').mockReturnValue(true);
    tell(...notes(1));
    steps(5);
    expect(noted()).toBe(0);
    notice.mockReturnValue(false);
    const walks = vi.spyOn(services.BattleManager, 'isAutomaticWalk').mockReturnValue(true);
    steps(1);
    expect([noted(), map().getInterpreter().isRunning()]).toEqual([0, false]);
    walks.mockRestore();
  });
});

describe('words', () => {
  const lines = ['王允:', '貂蝉何在？'].map((line) => command(401, line));

  it('come with the question that follows them, one page after the other', () => {
    tell(
      command(101, 'face', 0, 0, 2),
      ...lines,
      command(102, ['是', '否'], 1),
      ...notes(1),
      command(101, '', 0, 0, 2),
      lines[1]!,
    );
    expect([message().allText(), message().choices()]).toEqual(['王允:\n貂蝉何在？', ['是', '否']]);
    steps(3);
    message().onChoice(0);
    message().clear();
    steps(1);
    expect([noted(), message().allText()]).toEqual([1, '貂蝉何在？']);
  });

  it('are read to their end, also when the server answers something else meanwhile', async () => {
    tell(command(101, '', 0, 0, 2), lines[1]!, ...notes(1));
    await map().whileEventWaits(async () => steps(1));
    steps(1);
    expect(noted()).toBe(0);
    message().clear();
    steps(1);
    expect(noted()).toBe(1);
  });

  it.each([
    ['a choice', -1, 1, 2],
    ['cancelling as a choice', 0, 0, 1],
    ['cancelling by itself', 2, -2, 3],
  ])('%s has its branch', (_, cancel, answer, expected) => {
    tell(
      command(102, ['甲', '乙'], cancel),
      ...[0, 1].flatMap((choice) => [command(402, choice), ...inner(...notes(choice + 1))]),
      command(403),
      ...inner(...notes(3)),
      command(404),
    );
    expect(message().choiceCancelType()).toBe(cancel === 2 ? -2 : cancel);
    message().onChoice(answer);
    message().clear();
    steps(1);
    expect(noted()).toBe(expected);
  });
});

describe('values', () => {
  it.each([
    ['set', 0, [0, 5], 5],
    ['added', 1, [0, 5], 12],
    ['divided', 4, [0, 2], 3],
    ['rest', 5, [0, 4], 3],
    ['rest by nothing', 5, [0, 0], 0],
    ['of another variable', 1, [1, 2], 9],
    ['of the game', 0, [3, 5, 2, 2], 4],
    ['of a script', 2, [4, 'ObjectManager.getGame_Map().width()'], 2],
    ['of a broken script', 0, [4, 'width('], 0],
    ['of a text', 0, [4, '"刘备"'], '刘备'],
  ])('%s', (_, operation, operand, expected) => {
    vi.spyOn(console, 'error').mockImplementation(() => {});
    variables().setValue(1, 7);
    variables().setValue(2, 2);
    tell(command(122, 1, 1, operation, ...operand));
    expect(noted()).toBe(expected);
  });

  it('of a range each draw their own chance', () => {
    tell(command(122, 1, 40, 0, 2, 1, 6));
    const drawn = Array.from({ length: 40 }, (_, index) => variables().value(index + 1));
    expect(Math.min(...drawn)).toBeGreaterThanOrEqual(1);
    expect(Math.max(...drawn)).toBeLessThanOrEqual(6);
    expect(new Set(drawn).size).toBeGreaterThan(2);
  });

  it.each<[string, unknown[], boolean]>([
    ['a switch that is off', [0, 5, 1], true],
    ['its own mark', [2, 'A', 0], true],
    ['time that is left', [3, 5, 0], true],
    ['a hero who is not there', [4, 99_999, 0], false],
    ['where somebody looks', [6, 2, 4], true],
    ['gold', [7, 10, 2], true],
    ['a thing nobody knows', [8, 99_999], false],
    ['a name out of reach', [12, 'window'], false],
    ['the record of the player', [12, '$playerInfo.uid == 7'], true],
    ['a vehicle', [13, 0], false],
    ['nothing known', [77], false],
  ])('asks for %s', (_, question, expected) => {
    tell(command(123, 'A', 0), command(124, 0, 9), command(111, ...question), ...inner(...notes(1)), command(412));
    expect(noted()).toBe(expected ? 1 : 0);
  });
});

describe('the world', () => {
  it('moves whom it names, and passes over who is missing', () => {
    tell(command(203, 2, 2, -1, 0, 8), command(203, 9, 0, 0, 0, 2), command(285, 1, 1, 0, 0, 0), command(214));
    expect(ObjectManager.$gamePlayer.x).toBe(3);
    expect(map().event(2)!.x).toBe(0);
    expect(map().event(2)!.direction()).toBe(8);
    expect(noted()).toBe(2);
    expect(map().eventIdXy(0, 0)).toBe(2);
    expect(map().event(1)!._pageIndex).toBe(-1);
  });

  it('hurts heroes without killing them, and shows who has come', () => {
    const [hero] = ownHeroes(1, 2);
    const getHero = vi.fn();
    Object.assign(services, { GetHeroController: { getInstance: () => ({ getHero, isBusy: () => false }) } });
    hero!._hp = 30;
    tell(command(311, 0, 1, 1, 0, 80, false), command(129, 3, 0), command(129, 2, 1));
    expect(hero!.hp).toBe(1);
    expect(getHero.mock.calls).toEqual([[ObjectManager.$gameActors.actor(3)]]);
    expect(ObjectManager.$gameParty.size()).toBe(2);
    Object.assign(services, { GetHeroController: undefined });
  });
});

describe('scripts', () => {
  let complaint: ReturnType<typeof vi.spyOn>;
  beforeEach(() => {
    complaint = vi.spyOn(console, 'error').mockImplementation(() => {});
    complaint.mockClear();
  });
  const line = (...texts: string[]) => texts.map((text, index) => command(index ? 655 : 355, text));

  it('call the game by the names they know', () => {
    tell(...line('$gameVariables.setValue(1, 4)', '$gameMap.event(2).setDirection(2); this.wait(5)'), ...notes(2));
    expect([noted(), map().event(2)!.direction()]).toEqual([4, 2]);
    steps(5);
    expect(noted()).toBe(42);
    expect(complaint).not.toHaveBeenCalled();
  });

  it('reach through the store whom they could also name', () => {
    const names = ['getScreenManager().isExist("")', 'getCommand().freeCount', 'getBattleManager().isInTurn()'];
    names.push('getGameDicMilk().getMilk(2, 1)');
    tell(...line(...names.map((name) => `GameDataManager.${name};`)));
    expect(complaint).not.toHaveBeenCalled();
  });

  it.each([
    'constructor',
    '$gameMap.constructor',
    '$gameMap.event.call(1)',
    '$gameMap.__proto__',
    'Command["const" + "ructor"]',
    'services',
    'fetch("/")',
    '$gameMap._mapId = 5',
    '[].constructor.constructor("1")()',
    'GameDataManager.getIsSRPG.prototype',
    'GameDataManager.resetServerAddress("http://elsewhere/", "http://elsewhere", 1)',
    'GameDataManager.getUserToken()',
  ])('never reach %s, and the story goes on', (text) => {
    tell(...line(text), ...notes(1));
    expect(noted()).toBe(1);
    expect(complaint).toHaveBeenCalledOnce();
    expect(String(complaint.mock.calls[0][0])).toContain(text.replace('$gameMap', 'ObjectManager.getGame_Map()'));
  });

  it('old words call services of the map', () => {
    const executeTask = vi.spyOn(map(), 'executeTask').mockResolvedValue(undefined as never);
    const player = GameDataManager.$playerInfo;
    player.gold = 100;
    const words = ['completeTask 12', 'LoseGold 30.5', 'GainGold many', 'toString', 'EventNames hide', 'eventnames'];
    tell(...words.map((word) => command(356, word)));
    expect(executeTask).toHaveBeenCalledWith('12');
    expect([player.gold, GameDataManager.gameSystem.getEventNamesShown()]).toEqual([70, false]);
  });
});

it('a list of its own reaches nobody who is on no map', () => {
  const run = new Game_Interpreter();
  run.setup(list());
  expect([run.character(0), run.character(-1), run.character(2)]).toEqual([
    null,
    ObjectManager.$gamePlayer,
    map().event(2),
  ]);
});

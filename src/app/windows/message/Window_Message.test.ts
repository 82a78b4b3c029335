import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { host, useTestClock } from '../../../engine/testing';
import type { Text } from '../../../engine/text/Text';
import { services } from '../../../services';
import '../../../state/DataController';
import { GameDataManager } from '../../../state/GameDataManager';
import { ObjectManager } from '../../../state/ObjectManager';
import type { Game_Message } from '../../../state/play/Game_Message';
import { TouchInput } from '../../input/TouchInput';
import { WindowLayer } from '../../scene/WindowLayer';
import { newTalk, pressPad, step, written } from '../testing';
import { Window_Message } from './Window_Message';

const OPENING = 8;
const PAUSE = 10;

let message: Game_Message;
let talk: Window_Message;
let windows: Window_Message[];
let endClock: () => void;

beforeEach(() => {
  vi.spyOn(console, 'log').mockImplementation(() => {});
  endClock = useTestClock();
  message = newTalk();
  talk = new Window_Message().init();
  windows = [talk, ...talk.subWindows()] as Window_Message[];
});
afterEach(() => {
  talk.destroy();
  endClock();
  for (const name of ['BattleManager', 'BattleControler', 'RewardsListLayer'])
    delete (services as unknown as Record<string, unknown>)[name];
});

function say(...lines: string[]): void {
  for (const line of lines) message.add(line);
}
const name = () => talk.getChildByName('speaker')!.getChildByName<Text>('name')!.text;

describe('a message', () => {
  it.each<[string, string, string[], string, string]>([
    ['shows the name of the speaker without digits', '7', ['守卫2：', '站住！'], '守卫', '站住！'],
    ['leaves out a name without a portrait', '', ['守卫:', '站住！'], '', '站住！'],
    ['keeps a line that ends with a second colon', '7', ['关羽:', '张飞道:', '杀！'], '关羽', '张飞道:杀！'],
    ['is shown completely if its first line is no name', '7', ['如今', '其一:', '粮草'], '', '如今其一:粮草'],
    ['replaces codes by values', '', ['共\\V[3]石，\\\\'], '', '共12石，\\'],
    ['removes spaces', '', ['你 我'], '', '你我'],
  ])('%s', (_, face, lines, speaker, said) => {
    GameDataManager.gameVariables.setValue(3, 12);
    message.setFaceImage(face, 0);
    say(...lines);
    step(windows, 60);
    expect([name(), written(talk)]).toEqual([speaker, said]);
  });

  it('is hidden while a list of rewards covers it', () => {
    let isRead = false;
    Object.assign(services, { RewardsListLayer: { getInstance: () => ({ isBusy: () => !isRead }) } });
    const layer = new WindowLayer().init();
    layer.addChild(talk);
    say('一');
    const shows = [false, true].map((read) => {
      isRead = read;
      for (let count = 0; count < 30; count++) layer.update();
      return [layer.visible, written(talk)];
    });
    expect(shows).toEqual([
      [false, ''],
      [true, '一'],
    ]);
  });

  it('is typed letter by letter, and stays until the player taps', () => {
    say('一\\.二');
    step(windows, 1 + OPENING);
    expect(written(talk)).toBe('一');
    step(windows, 1 + 15);
    expect(written(talk)).toBe('一');
    step(windows);
    expect(written(talk)).toBe('一二');
    step(windows, 100);
    expect([written(talk), message.hasText(), message.inputState()]).toEqual(['一二', true, true]);
    pressPad(windows, 'ok');
    expect([message.hasText(), talk.isClosing()]).toEqual([false, true]);
  });

  it('appears at once up to the next pause when the player skips', () => {
    say('一二三\\!四五六');
    step(windows, 1 + OPENING);
    pressPad(windows, 'ok');
    expect(written(talk)).toBe('一二三');
    step(windows, PAUSE + 2);
    expect(written(talk)).toBe('一二三');
    pressPad(windows, 'ok');
    step(windows, 5);
    expect(written(talk)).toBe('一二三四五六');
  });

  it('is followed by the next one in the same window, unless its position or background differs', () => {
    const next = (position: number) => {
      step(windows, 40);
      pressPad(windows, 'ok');
      message.setPositionType(position);
      say('后');
      step(windows, 2);
      return [talk.isOpen(), written(talk)];
    };
    say('前');
    expect(next(2)).toEqual([true, '后']);
    expect(next(0)).toEqual([false, '后']);
    step(windows, 30);
    expect([talk.y, talk.isOpen()]).toEqual([0, true]);
  });

  it('continues on a new page when the panel is full, and at a page break', () => {
    const pages: string[] = [];
    say('一', '二', '三', '四', '五', `六${'长'.repeat(40)}\f七`);
    for (let page = 0; page < 3; page++) {
      step(windows, 90);
      pages.push(written(talk));
      pressPad(windows, 'ok');
    }
    expect(pages).toEqual(['一二三四', `五六${'长'.repeat(40)}`, '七']);
  });

  it('continues on a new page with the same colour', () => {
    say('一', '二\\C[2]', '三', '四', '五', '六');
    const pages = [0, 1].map(() => {
      step(windows, 90);
      const { text } = talk._windowContentsText;
      pressPad(windows, 'ok');
      return [text.replace(/<[^>]*>/g, ''), text.match(/color="[^"]*"/g)?.at(-1)];
    });
    expect(pages.map(([said]) => said)).toEqual(['一\n二\n三\n四', '五\n六']);
    expect(pages[0]![1]).toBe(pages[1]![1]);
  });

  it('colours its words, and shows no escape codes', () => {
    say('见\\C[6]\\.关羽\\c[0]！');
    step(windows, 60);
    const { text } = talk._windowContentsText;
    expect(text.replace(/<[^>]*>/g, '')).toBe('见关羽！');
    const colors = [...text.matchAll(/color="(.{7})"/g)].map(([, color]) => color);
    expect(colors).toEqual(['#ffffff', '#ffffa9', '#ffffff']);
  });

  it('does not stop a hero who walks automatically', () => {
    Object.assign(services, { BattleManager: { isAutomaticWalk: () => true } });
    say('短');
    step(windows, 1 + OPENING + PAUSE + 2);
    expect(message.hasText()).toBe(false);
  });

  it('stays in an automatic war long enough to be read', () => {
    Object.assign(services, { BattleControler: { tuoGuan: true } });
    const readFor = (words: string) => {
      say(words);
      let steps = 0;
      for (; message.hasText(); steps++) step(windows);
      step(windows, 30);
      return steps / 60;
    };
    expect(readFor('退！')).toBeGreaterThan(1);
    expect(readFor('小主在我怀里，七进七出，他竟睡着了。')).toBeGreaterThan(2.5);
  });

  it('ignores the press of the walk that led to it', () => {
    const finger = { stageX: 5, stageY: 5, pointer: 1 } as never;
    const touch = new TouchInput();
    touch.onMouseDown(finger);
    step(windows, 30);
    const later = host.now() + 500;
    vi.spyOn(host, 'now').mockReturnValue(later);
    say('一二三四五六七八九十');
    step(windows, 100);
    expect(message.hasText()).toBe(true);
    touch.onMouseUp(finger);
    touch.onMouseDown(finger);
    step(windows);
    expect(message.hasText()).toBe(false);
  });
});

describe('questions', () => {
  const ask = (...choices: string[]) => {
    const onChoice = vi.fn();
    message.setChoices(choices, 0, -2);
    message.setChoiceCallback(onChoice);
    say('如何？');
    step(windows, 40);
    return onChoice;
  };

  it('offer choices, selected by gamepad', () => {
    const onChoice = ask('战', '和', '走');
    pressPad(windows, 'down', 'down', 'down', 'up', 'ok');
    expect([onChoice.mock.calls, message.isBusy()]).toEqual([[[2]], false]);
    step(windows, 20);
    expect(windows.map((window) => window.visible)).toEqual([false, false, false, false]);
  });

  it('continue after the answer without a tap, even if the question ended with a pause', () => {
    message.setChoices(['战'], 0, -1);
    say('如何？\\!');
    step(windows, 40);
    pressPad(windows, 'ok');
    step(windows, 20);
    say('好！');
    step(windows, 20);
    expect(written(talk)).toBe('好！');
  });

  it('report to the event that the player has cancelled', () => {
    const onChoice = ask('战', '和');
    pressPad(windows, 'cancel');
    expect(onChoice.mock.calls).toEqual([[-2]]);
  });

  it('select a choice with the first tap and confirm it with the second', () => {
    const onChoice = ask('战', '和');
    const list = talk._choiceWindow;
    const { x, y } = list.localToStage(40, list.height - list.lineHeight());
    const finger = { stageX: x, stageY: y, pointer: 1 } as never;
    const touch = new TouchInput();
    for (const calls of [0, 1]) {
      touch.onMouseDown(finger);
      touch.onMouseUp(finger);
      step(windows, 2);
      expect([list.index(), onChoice.mock.calls.length]).toEqual([1, calls]);
    }
  });

  it('are as wide as the longest choice, with or without colours', () => {
    ask('短', '\\C[2]长长长长长长');
    expect(talk._choiceWindow.width).toBe(6 * 45 + 72 + 52);
  });

  it.each([
    [0, 8],
    [1, 4],
    [1, 9],
    [2, 8],
  ])('keep all answers on the stage: message at position %i, %i answers', (position, count) => {
    message.setPositionType(position);
    message.setChoices(Array(count).fill('好'), 0, -1);
    say('去不去？');
    step(windows, 60);
    const { y, height } = talk._choiceWindow;
    expect([y >= 0, y + height <= 1080]).toEqual([true, true]);
  });

  it('ask for a number digit by digit', () => {
    GameDataManager.gameVariables.setValue(5, 1234);
    message.setNumberInput(5, 3);
    step(windows, 10);
    pressPad(windows, 'right', 'up', 'right', 'down', 'down', 'ok');
    expect(GameDataManager.gameVariables.value(5)).toBe(907);
  });

  it('always show the buttons for digits to a player without a gamepad', () => {
    message.setNumberInput(5, 2);
    step(windows, 10);
    expect(talk._numberWindow.children.at(-1)!.visible).toBe(true);
  });

  it('treat a double tap on the button as one, so that the next message stays', () => {
    message.setNumberInput(5, 2);
    step(windows, 20);
    const ok = talk._numberWindow.children.at(-1)!;
    const { x, y } = ok.localToStage(10, 10);
    const finger = { stageX: x, stageY: y, pointer: 1 } as never;
    const touch = new TouchInput();
    for (const follows of [true, false]) {
      touch.onMouseDown(finger);
      touch.onMouseUp(finger);
      step(windows, 2);
      if (follows) say('多谢！');
    }
    expect(message.hasText()).toBe(true);
  });

  it('let a player with a mouse continue if he has no item to choose', () => {
    ObjectManager.$gameParty = { allItems: () => [] } as never;
    message.setItemChoice(6, 2);
    step(windows, 20);
    const { x, y } = talk._itemWindow.localToStage(100, 100);
    new TouchInput().onMouseDown({ stageX: x, stageY: y, pointer: 1 } as never);
    step(windows);
    expect([message.isBusy(), GameDataManager.gameVariables.value(6)]).toEqual([false, 0]);
  });

  it('ask for an item of a given type, or none', () => {
    const rows = [1, 2, 2].map((itypeId, index) => ({ id: index + 1, itypeId, name: `物${index}`, imageid: 1 }));
    GameDataManager.$dataItems = [null, ...rows] as never;
    ObjectManager.$gameParty = { allItems: () => rows, numItems: () => 3 } as never;
    const choose = (...buttons: string[]) => {
      message.setItemChoice(6, 2);
      step(windows, 20);
      pressPad(windows, ...buttons);
      step(windows, 20);
      return GameDataManager.gameVariables.value(6);
    };
    expect([choose('right', 'ok'), choose('cancel')]).toEqual([3, 0]);
  });
});

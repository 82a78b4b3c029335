import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import type { Drawn } from '../display/Renderer';
import { root, stage } from '../display/stage';
import { keys } from '../input/keys';
import { pointer } from '../input/pointer';
import { typing } from '../input/typing';
import { loader } from '../loader/loader';
import { advance, finishLoading, serveFiles } from '../testing';
import { Button } from './Button';
import { CheckBox } from './CheckBox';
import { ComboBox } from './ComboBox';
import { Image } from './Image';
import { ProgressBar } from './ProgressBar';
import { Slider } from './Slider';
import { TextInput } from './TextInput';

beforeEach(() => {
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  serveFiles({ 'a.png': { width: 40, height: 90 }, 'b.png': { width: 10, height: 10 } });
});

afterEach(() => {
  pointer.reset();
  root.destroyChildren();
  for (const address of loader.addresses()) loader.clearRes(address);
});

/** Adds a control at the upper left corner of the stage. */
function shown<T extends Image | Slider>(control: T): T {
  root.addChild(control).setSize(100, 100);
  return control;
}

describe('an image', () => {
  it('keeps the old picture until the new one has loaded, and ignores one that is no longer needed', async () => {
    const image = new Image('a.png');
    expect(image.width).toBe(0);
    await finishLoading();
    expect([image.width, image.height]).toEqual([40, 90]);
    image.skin = 'b.png';
    expect(image.width).toBe(40);
    image.skin = 'a.png';
    await finishLoading();
    expect(image.width).toBe(40);
    image.skin = 'b.png';
    expect(image.width).toBe(10);
    image.skin = 'missing.png';
    await finishLoading();
    expect([image.width, image.skin]).toEqual([0, 'missing.png']);
  });

  it('has its size before it has loaded, if that is known', () => {
    const sizeOf = vi.spyOn(loader, 'sizeOf').mockReturnValue([40, 90]);
    const button = new Button('a.png', 3);
    expect([button.width, button.height]).toEqual([40, 30]);
    sizeOf.mockRestore();
  });
});

describe('a button', () => {
  it('switches its state before its handler runs, which may switch it back', () => {
    const button = shown(new Button());
    const seen: boolean[] = [];
    const press = () => {
      seen.push(button.selected);
      button.selected = false;
    };
    button.onClick(null, press);
    pointer.tap(50, 50);
    button.toggle = true;
    pointer.tap(50, 50);
    pointer.tap(50, 50);
    expect(seen).toEqual([false, true, true]);
  });

  it('runs beforeClick before the click action, which already gets the result', () => {
    const button = shown(new Button());
    const calls: string[] = [];
    button.beforeClick = () => calls.push('page');
    button.onClick(null, () => calls.push('action'));
    pointer.tap(50, 50);
    expect(calls).toEqual(['page', 'action']);
  });

  it.each<[string, Partial<Button>[], { state: number; clicks: number; filtered: boolean }]>([
    ['disabled: deaf and grey', [{ disabled: true }], { state: 0, clicks: 0, filtered: true }],
    [
      'disabled, then not grey: only without clicks',
      [{ disabled: true }, { gray: false }],
      { state: 0, clicks: 0, filtered: false },
    ],
    ['grey: look only', [{ grayed: true }], { state: 2, clicks: 1, filtered: true }],
    [
      'grey, with a grey state in the picture',
      [{ states: 4 }, { gray: true }],
      { state: 3, clicks: 1, filtered: false },
    ],
    ['deaf: no change of look', [{ touchable: false }], { state: 0, clicks: 0, filtered: false }],
    ['enabled again', [{ enabled: false }, { enabled: true }], { state: 2, clicks: 1, filtered: false }],
  ])('%s', (_, writes, expected) => {
    const button = shown(new Button('', 3));
    const click = vi.fn();
    let filtered = false;
    const look: Drawn['look'] = ({ gray }) => {
      filtered = gray;
    };
    Object.assign(button.drawn, { look });
    button.onClick(null, click);
    for (const write of writes) Object.assign(button, write);
    pointer.down(50, 50);
    const { state } = button;
    pointer.up(50, 50);
    expect({ state, clicks: click.mock.calls.length, filtered }).toEqual(expected);
  });
});

it('a check box switches first, and keeps the state that its handler sets', () => {
  const box = shown(new CheckBox());
  let full = false;
  box.onClick(null, () => {
    if (full) box.selected = false;
  });
  pointer.tap(50, 50);
  expect(box.selected).toBe(true);
  pointer.tap(50, 50);
  full = true;
  pointer.tap(50, 50);
  expect(box.selected).toBe(false);
});

it('a progress bar limits only the display of its value', () => {
  const bar = new ProgressBar();
  bar.setSize(110, 20);
  bar.border = 5;
  bar.max = 200;
  const widths = [50, 250, -3].map((value) => {
    bar.value = value;
    return [bar.value, bar.fill.width];
  });
  expect(widths).toEqual([
    [50, 25],
    [250, 100],
    [-3, 0],
  ]);
  bar.animateTo(97, 100);
  advance(50);
  expect(bar.value).toBeCloseTo(47);
  bar.value = 10;
  advance(100);
  expect(bar.value).toBe(10);
});

it('a slider follows the pointer anywhere, and sends no event when code moves it', () => {
  const slider = shown(new Slider());
  const changed = vi.fn();
  slider.changeHandler = changed;
  slider.max = 10;
  slider.value = 3;
  expect(changed).not.toHaveBeenCalled();
  pointer.down(50, 50);
  pointer.move(75, 900);
  pointer.move(400, 900);
  pointer.up(400, 900);
  pointer.move(20, 50);
  expect(changed.mock.calls.flat()).toEqual([5, 7.5, 10]);
});

it("a combo box opens in front of everything, and reports only the player's choice", () => {
  const combo = shown(new ComboBox());
  const selectHandler = vi.fn();
  combo.selectHandler = selectHandler;
  combo.items = ['按战力', '<b>按等级</b>', '按阵营'];
  expect([combo.selectedIndex, combo.titleNode.text]).toEqual([0, '按战力']);
  combo.selectedIndex = 1;
  pointer.tap(50, 50);
  expect(combo.isOpen).toBe(true);
  // A tap beside the list only closes it.
  pointer.tap(50, 50);
  expect([combo.isOpen, selectHandler.mock.calls.length]).toEqual([false, 0]);
  pointer.tap(50, 50);
  pointer.tap(50, 104 + 3 + 56 * 2 + 10);
  expect(selectHandler).toHaveBeenCalledExactlyOnceWith(2, combo);
  pointer.tap(50, 50);
  combo.removeSelf();
  expect(stage.numChildren).toBe(1);
});

describe('a text input', () => {
  const field = (facts: Partial<TextInput> = {}) => shown(Object.assign(new TextInput(), facts));

  it.each<[string, Partial<TextInput>, string, string]>([
    ['keeps blanks', {}, ' a b ', ' a b '],
    ['removes characters that are not allowed', { restrict: '0-9' }, '1a2-3', '123'],
    ['treats special characters literally', { restrict: 'a-z\\]' }, 'a]b\\c^', 'a]b\\c'],
    ['counts whole characters', { maxChars: 3 }, '𠮷野家屋', '𠮷野家'],
    ['is not changed if it is not editable', { editable: false, text: 'code' }, 'other', 'code'],
  ])('%s', (_, facts, typed, text) => {
    const input = field(facts);
    pointer.tap(50, 50);
    typing.write(typed);
    expect(input.text).toBe(text);
  });

  it('reports changes by the player, and its handlers can change the text', () => {
    const input = field();
    const calls: string[] = [];
    for (const name of ['focus', 'input', 'blur']) input.on(name, calls, () => calls.push(name));
    input.inputHandler = (text) => {
      input.text = text.toUpperCase();
    };
    input.text = 'silent';
    pointer.tap(50, 50);
    typing.write('abc');
    typing.write('ABC');
    input.removeSelf();
    typing.write('nobody');
    expect([calls, input.text]).toEqual([['focus', 'input', 'blur'], 'ABC']);
  });

  it('keeps the key that ends typing from the game', () => {
    const handler = vi.fn();
    for (const type of ['keydown', 'keyup']) root.on(type, handler, handler);
    const input = field();
    input.focus();
    keys.down('Escape', 27, 'Escape');
    input.blur();
    keys.down('Escape', 27, 'Escape', true);
    keys.up('Escape', 27);
    root.offAll(handler);
    expect(handler).not.toHaveBeenCalled();
  });
});

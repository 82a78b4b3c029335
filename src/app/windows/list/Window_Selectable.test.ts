import { beforeEach, expect, it, vi } from 'vitest';
import { TouchInput } from '../../input/TouchInput';
import { newTalk, pressPad, step } from '../testing';
import { Window_Command } from './Window_Command';

beforeEach(newTalk);

class List extends Window_Command {
  static columns = 1;
  static items = 1;
  static disabled = -1;

  override maxCols(): number {
    return List.columns;
  }
  override makeCommandList(): void {
    for (let item = 0; item < List.items; item++) this.addCommand(`${item}`, `${item}`, item !== List.disabled);
  }
}

/** An open list with this number of visible rows; by default, all are visible. */
function open(items: number, columns = 1, rows?: number): List {
  Object.assign(List, { items, columns, disabled: -1 });
  const list = new List().init();
  list.move(0, 0, 400, list.fittingHeight(rows ?? list.maxRows()));
  return list;
}

it.each<[string, Parameters<typeof open>, number, string[], number]>([
  ['down', [5], 0, ['down', 'down'], 2],
  ['from the end of a column to its beginning', [5], 4, ['down'], 0],
  ['from its beginning to the end', [5], 0, ['up'], 4],
  ['not beyond the end of several columns', [6, 2], 5, ['down'], 5],
  ['to the next row', [6, 2], 1, ['right'], 2],
  ['not beyond the end of several rows', [6, 2], 5, ['right'], 5],
  ['from the beginning of a single row to its end', [3, 3], 0, ['left'], 2],
  ['a page down', [10, 1, 4], 1, ['pagedown'], 5],
  ['to the last item with the last page', [10, 1, 4], 1, ['pagedown', 'pagedown', 'pagedown'], 9],
  ['nowhere by "page up" on the first page', [10, 1, 4], 2, ['pageup'], 2],
])('moves %s', (_, shape, from, buttons, to) => {
  const list = open(...shape);
  list.select(from);
  pressPad([list], ...buttons);
  expect(list.index()).toBe(to);
  expect(list.isCursorVisible()).toBe(true);
});

it('scrolls with the wheel and keeps the selection', () => {
  const list = open(10, 1, 4);
  const touch = new TouchInput();
  const rows = [19, 20, 100, -20].map((wheel) => {
    touch.onWheel({ wheel } as never);
    step([list]);
    return list.topRow();
  });
  expect([rows, list.index()]).toEqual([[0, 1, 2, 1], 0]);
});

it('continues to move while a finger rests above the list', () => {
  const list = open(5);
  list.select(3);
  new TouchInput().onMouseDown({ stageX: 50, stageY: 5, pointer: 1 } as never);
  step([list], 45);
  expect(list.index()).toBe(0);
  new TouchInput().onMouseUp({ stageX: 50, stageY: 5, pointer: 1 } as never);
});

it('calls the handler of the symbol instead of "ok", and ignores disabled commands', () => {
  const list = open(3);
  const calls: string[] = [];
  for (const symbol of ['1', 'ok']) list.setHandler(symbol, () => calls.push(symbol));
  const buzzer = vi.spyOn(list, 'playBuzzerSound');
  pressPad([list], 'ok');
  list.activate();
  pressPad([list], 'down', 'ok');
  list.activate();
  List.disabled = 2;
  list.refresh();
  pressPad([list], 'down', 'ok');
  expect([calls, buzzer.mock.calls.length, list.active]).toEqual([['ok', '1'], 1, true]);
});

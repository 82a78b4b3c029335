import { beforeAll, describe, expect, it, vi } from 'vitest';
import { codes } from '../../src/tactics/script/codes';
import { commands } from '../../src/tactics/script/commands';
import { layouts } from '../../src/tactics/script/layouts';
import { type CommandLayout, type Field, type FieldValue, isRepeated } from '../../src/tactics/script/record';
import type { Script } from '../../src/tactics/script/Script';
import { ScriptParser } from '../../src/tactics/script/ScriptParser';
import { newCampaign } from '../../src/tactics/testing';
import { assemble, command, type ScriptCommand, type Suite } from './assemble';

beforeAll(() => void newCampaign());

function read(bytes: Uint8Array, plain = false): (readonly Script[])[] {
  const parser = new ScriptParser();
  if (plain) vi.spyOn(parser, 'getScriptByCmd').mockReturnValue(null);
  parser.DecodeScenes(bytes);
  return parser.script_lists;
}

const numbersOf = (list: readonly Script[] = []) => list.map(({ cmd, subScript }) => [subScript, cmd]);

describe('every command', () => {
  let last = 0;
  const next = () => {
    last += 1;
    return last % 90;
  };
  function valueFor(field: Field): FieldValue {
    if (isRepeated(field)) return Array.from({ length: field.times }, () => fill(field.each));
    const kind = typeof field === 'string' ? field : field[0];
    if (kind === 'text') return `第${next()}句·\n完`;
    return kind === 'list' ? [next(), next(), -next()] : next();
  }
  const fill = (layout: CommandLayout): Record<string, FieldValue> =>
    Object.fromEntries(Object.entries(layout).map(([name, field]) => [name, valueFor(field)]));

  const all = [...new Set([...Object.keys(commands), ...Object.keys(layouts)].map(Number))];
  const written: ScriptCommand[] = all.map((code) => ({ code, fields: fill(layouts[code] ?? {}) }));

  it('survives its file with all fields', () => {
    const [list] = read(assemble([[written]]), true);
    expect(list!.slice(0, -1)).toMatchObject(written.map(({ code, fields }) => ({ cmd: code, ...fields })));
  });

  it('reads as much as has been written for it', () => {
    const [list] = read(assemble([written.map((step) => [step, [step]])]));
    const { CMD_CHILD_ACTION: start, CMD_ACTION_END: end } = codes;
    expect(list!.map(({ cmd }) => cmd)).toEqual(all.flatMap((code) => [code, start, code, end, end]));
  });
});

it('negative numbers, large ones and usual values come back', () => {
  const [list] = read(
    assemble([
      [[command('CMD_TEST_ROUND', { round_num: -3 }), command('CMD_TEST_PROBALITY', { probality: -100_000 })]],
    ]),
  );
  expect(list).toMatchObject([{ round_num: -3, relation: 0 }, { probality: -100_000 }, { cmd: 0 }]);
});

describe('blocks', () => {
  const set = command('CMD_SET_VALUE');
  const label = command('CMD_CHILD_INFO_ACTION', { info: '说明' });

  it.each<[string, Suite, [number: number, code: number][]]>([
    [
      'empty sections',
      [[], []],
      [
        [2, 0],
        [4, 0],
      ],
    ],
    [
      'an empty block',
      [[[], set]],
      [
        [2, 1],
        [3, 0],
        [4, 11],
        [5, 0],
      ],
    ],
    [
      'blocks that begin together',
      [[[[set]]]],
      [
        [2, 1],
        [3, 1],
        [4, 11],
        [5, 0],
        [6, 0],
        [7, 0],
      ],
    ],
    [
      'a label behind a start',
      [[[label, set]]],
      [
        [2, 1],
        [3, 2],
        [4, 11],
        [5, 0],
        [6, 0],
      ],
    ],
    [
      'a label elsewhere, whose end fills a place of its own',
      [[label, set]],
      [
        [2, 2],
        [3, 11],
        [5, 0],
      ],
    ],
    [
      'a label before a block',
      [[label, [set]]],
      [
        [2, 2],
        [3, 1],
        [4, 11],
        [5, 0],
        [6, 0],
      ],
    ],
  ])('%s keep their commands and numbers', (_, suite, numbers) => {
    expect(numbersOf(read(assemble([suite]))[0])).toEqual(numbers);
  });

  it('an empty suite keeps its place', () => {
    expect(read(assemble([[], [[set]]])).map(numbersOf)).toEqual([
      [],
      [
        [3, 11],
        [4, 0],
      ],
    ]);
  });
});

it.each([
  ['a field that the command does not have', command('CMD_DELAY_SET', { steps: 3 }), /has no field steps/],
  ['a number that is too large', command('CMD_DELAY_SET', { delay: 40_000 }), /does not fit/],
  ['a name that nobody bears', command('CMD_SKIP_UNCONDITION', { script_id: 'again' }), /No command is named again/],
  ['too many units', command('CMD_DISPATCH_FRIEND', { units: Array.from({ length: 21 }, () => ({})) }), /more than 20/],
])('refuses %s', (_, step, reason) => {
  expect(() => assemble([[[step]]])).toThrow(reason);
});

import { describe, expect, it, vi } from 'vitest';
import { expose, isTrue, number, run } from './index';
import { missingNames } from './missing';

describe('formulas', () => {
  it.each([
    ['hp*level', { hp: 120, level: 5 }, 600],
    ['Math.floor(12.7)+round(-2.5)+round(2.5)', {}, 13],
    ['a.atk>b.def?v[12]:0', { a: { atk: 5 }, b: { def: 3 }, v: { 12: 7 } }, 7],
    ['-2 * -(3 - 1) % 3 + 1e1', {}, 11],
    ['a == 1 && 1 < 2', { a: '1' }, 1],
    ['1\n+ 2', {}, 3],
    ['max(1, pow(2, 3), .5)', {}, 8],
    ['('.repeat(100) + 1 + ')'.repeat(100), {}, 1],
    [`1${'+1'.repeat(9999)}`, {}, 10_000],
    ['1/0', {}, 0],
    ['x', {}, 0],
    ['', {}, 0],
    ['a.missing + 1', { a: {} }, 0],
    ['f(1)', { f: () => 1 }, 0],
    ['"1"', {}, 0],
    ['1;2', {}, 0],
    ['constructor', { constructor: 1 }, 0],
  ])('%.50s', (text, scope, value) => {
    expect(number(text, scope)).toBe(value);
  });

  it('prefer variables to operations of the same name, and store no values', () => {
    expect(number('max', { max: 3 })).toBe(3);
    expect(number('max', { max: 4 })).toBe(4);
    expect(number('max(1, 2)', { max: 4 }, -1)).toBe(-1);
  });
});

describe('scripts', () => {
  class Hero {
    secret = 1;
    _level = 3;
    level() {
      return this._level;
    }
  }
  class Leader extends Hero {}
  expose(Hero, ['level']);

  it('run their lines in order and return the last value', () => {
    const f = vi.fn((value: unknown) => value);
    expect(run('f(1);\nf(2)', { f })).toBe(2);
    expect(run('f(\n3\n)\n* 2\n-1', { f })).toBe(-1);
    expect(f.mock.calls).toEqual([[1], [2], [3]]);
    expect(run('list.\nlength\n?\n1 : 2', { list: [3] })).toBe(1);
    expect(run('f(0) && f(4) || false ? f(5) : 6', { f })).toBe(6);
    expect(f).toHaveBeenCalledTimes(4);
  });

  it('can use exposed members, texts and lists', () => {
    expect(run('hero.level() + [1, 2, 3].indexOf(2)', { hero: new Leader() })).toBe(4);
    expect(run("this.level() > 2 ? '甲' : '乙'", {}, new Hero())).toBe('甲');
    expect(isTrue('names.includes("赵云") && !(names.length == 1)', { names: ['赵云', '关羽'] })).toBe(true);
  });

  /** Represents the page and all other objects that a text must not reach. */
  class Page {
    title = '';
  }
  const reachable = {
    a: { x: 1, f: () => 1, toString: () => 'constructor' },
    f: () => 1,
    g: (value: unknown) => value,
    hero: new Hero(),
    page: new Page(),
    open: () => new Page(),
    Hero,
  };

  it.each([
    'a.constructor',
    'a["const"+"ructor"]',
    'a[a]',
    '[].constructor',
    '"".constructor',
    'f.constructor',
    'f.call(1)',
    'f',
    'a.f',
    'g(f)',
    'g(a.f)',
    'a=1',
    'a.x++',
    '()=>1',
    'new Date()',
    'typeof a',
    '`x`',
    '/x/',
    'window',
    'hero.secret',
    'hero.level',
    'Hero.name',
    'a.toString.call(1)',
    'a.__proto__',
    '"a".replace("a", "b")',
    'hero + 1',
    'a + ""',
    'page.title',
    'open().title',
    'g(page)',
    '[open()]',
    `${'('.repeat(101)}1${')'.repeat(101)}`,
    '-'.repeat(200) + 1,
    `[${'1,'.repeat(1000)}1]`,
    `"${'x'.repeat(20_000)}"`,
  ])('reject %.50s', (text) => {
    expect(() => run(text, reachable)).toThrow();
    expect(isTrue(text, reachable)).toBe(false);
  });

  it('can return an object of the program', () => {
    expect(run('open()', reachable)).toBeInstanceOf(Page);
  });
});

it.each([
  ['hero.level() > 2 && list[0].length', []],
  ['hero.levle()', ['levle']],
  ['heroo.level(max(1, lsit))', ['heroo', 'lsit']],
  ['hero.best().whatever + this.name', ['name']],
  ['hero.secret ? 1 : 2', ['secret']],
  ['hero.level(', ['unexpected "the end"']],
])('report unknown names without being run: %s', (text, missing) => {
  class Hero {
    secret = 1;
    level(): never {
      throw new Error('was run');
    }
    best = this.level;
  }
  expose(Hero, ['level', 'best']);
  const hero = Object.create(Hero.prototype);
  expect(missingNames(text, { hero, list: ['a'] }, hero)).toEqual(missing);
});

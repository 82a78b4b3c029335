/** Chinese numerals, a random number between limits, and operations on lists. Only `toChinesNum` has a caller. */
import { random } from '../../engine/base/random';
import { Functions } from '../../state/Functions';
import { lasting } from '../../state/login';

const DIGITS = ['零', '一', '二', '三', '四', '五', '六', '七', '八', '九'];
const UNITS = ['十', '百', '千', '万'];
const TEXT_GROUP = 54;
const SEPARATOR = 15;

interface TreeRecord {
  cid: unknown;
  fid: unknown;
  children?: TreeRecord[];
}

export class CMath {
  static readonly getInstance = lasting(() => new CMath());

  toChinesNum(value: number | string): string {
    const number = Math.trunc(Number.parseFloat(String(value))) || 0;
    if (number < 10000) return readFourDigits(number);
    const rest = number % 10000;
    const gap = rest > 0 && rest < 1000 ? digitText(0) : '';
    const separator = Functions.getMultilingualString(TEXT_GROUP, SEPARATOR, '万');
    return this.toChinesNum(Math.floor(number / 10000)) + separator + gap + readFourDigits(rest);
  }

  /** A random whole number from `min` to `max`, both included. */
  getRandomNum(min: number, max: number): number {
    return min + Math.floor(random() * (max - min) + 0.5);
  }

  /** Reduces runs of equal elements to one. Returns the length of the list, or 1 if it is empty. */
  removeDuplicates<T>(list: T[]): number {
    const distinct = list.filter((item, index) => index === 0 || item !== list[index - 1]);
    list.splice(0, list.length, ...distinct);
    console.log(list, list.length);
    return list.length || 1;
  }

  /** Moves the last `steps` elements to the front. */
  rotate<T>(list: T[], steps: number): void {
    const count = list.length ? steps % list.length : 0;
    if (count) list.unshift(...list.splice(list.length - count));
  }

  containsDuplicate(list: readonly unknown[]): boolean {
    return new Set(list).size < list.length;
  }

  /** The last element that occurs exactly once. */
  singleNumber<T>(list: readonly T[]): T | undefined {
    return list.filter((item) => list.indexOf(item) === list.lastIndexOf(item)).at(-1);
  }

  /** The elements that both lists contain. They are removed from the second one. */
  intersect<T>(first: readonly T[], second: T[]): T[] {
    return first.filter((item) => {
      const index = second.indexOf(item);
      if (index >= 0) second.splice(index, 1);
      return index >= 0;
    });
  }

  moveZeroes(list: unknown[]): void {
    const rest = list.filter((item) => item !== 0);
    list.splice(0, list.length, ...rest, ...new Array(list.length - rest.length).fill(0));
    console.log(list);
  }

  isValidSudoku(board: readonly (readonly string[])[]): boolean {
    const line = [0, 1, 2, 3, 4, 5, 6, 7, 8];
    const repeated = (cells: readonly (string | undefined)[]) =>
      cells.find((cell, index) => cell !== '.' && cells.indexOf(cell) !== index);
    for (const number of line) {
      const duplicate = repeated(board[number] ?? []) ?? repeated(line.map((row) => board[row]?.[number]));
      if (duplicate !== undefined) {
        console.log(duplicate);
        return false;
      }
      const box = line.map(
        (cell) => board[Math.floor(number / 3) * 3 + Math.floor(cell / 3)]?.[(number % 3) * 3 + (cell % 3)],
      );
      if (repeated(box) !== undefined) return false;
    }
    return true;
  }

  /** Rotates a matrix clockwise by 90 degrees. */
  rotateMaps<T>(matrix: T[][]): void {
    const rotated = matrix.map((_, column) => matrix.map((row) => row[column]!).reverse());
    matrix.splice(0, matrix.length, ...rotated);
    console.log(matrix);
  }

  /** Adds each record to the `children` of its parent. Returns the records without a parent (`fid` 0). */
  findfid<T extends TreeRecord>(records: readonly T[]): T[] {
    for (const record of records) {
      const children = records.filter(({ fid }) => fid === record.cid);
      if (children.length) record.children = children;
    }
    return records.filter(({ fid }) => fid === 0);
  }

  /** Like `findfid`, but faster. It returns the records whose parent is not in the list. */
  indfidByObj<T extends TreeRecord>(records: readonly T[]): T[] {
    const byId = new Map(records.map((record) => [record.cid, record]));
    return records.filter((record) => {
      const parent = byId.get(record.fid as T['cid']);
      if (!parent) return true;
      parent.children ??= [];
      parent.children.push(record);
      return false;
    });
  }

  swap(list: unknown[], a: number, b: number): void {
    [list[a], list[b]] = [list[b], list[a]];
  }

  sort(list: number[]): void {
    this.timedSort(list);
  }

  bubbleSort(list: number[]): void {
    console.log('冒泡算法开始时间:');
    this.timedSort(list);
  }

  insertSort(list: number[]): void {
    this.timedSort(list);
  }

  /** Index of the target in an ascending list, or -1. */
  binarySearcNoRecursive(list: readonly number[], target: number): number {
    return this.binarySearcRecursive(list, 0, list.length - 1, target);
  }

  binarySearcRecursive(list: readonly number[], low: number, high: number, target: number): number {
    if (low > high) return -1;
    const middle = Math.floor((low + high) / 2);
    const value = list[middle]!;
    if (value === target) return middle;
    return value < target
      ? this.binarySearcRecursive(list, middle + 1, high, target)
      : this.binarySearcRecursive(list, low, middle - 1, target);
  }

  private timedSort(list: number[]): void {
    console.time();
    list.sort((a, b) => a - b);
    console.timeEnd();
    console.log(list);
  }
}

function digitText(digit: number): string {
  return Functions.getMultilingualString(TEXT_GROUP, digit + 1, DIGITS[digit]!);
}

/** Reads a number below 10000. Consecutive zeros between digits are read as one. */
function readFourDigits(number: number): string {
  let text = '';
  let lastDigit = 0;
  for (let position = 0, rest = number; rest > 0; position++, rest = Math.floor(rest / 10)) {
    const digit = rest % 10;
    if (digit) {
      const unit = position ? Functions.getMultilingualString(TEXT_GROUP, position + 10, UNITS[position - 1]!) : '';
      text = digitText(digit) + unit + text;
    } else if (position > 0 && lastDigit) text = digitText(0) + text;
    lastDigit = digit;
  }
  return text;
}

/**
 * The format of a command's parameters in script files: one field after another, each preceded by an unused tag of two
 * bytes.
 */
import type { ByteReader } from '../../engine/base/ByteReader';

const TAG = 2;

/**
 * Types of fields: `short` has two bytes, `int` has four, and `slot` has two bytes in a space of four. `text` ends with
 * a zero. `list` consists of its length and then numbers of two bytes without tags.
 */
export type FieldKind = 'short' | 'int' | 'slot' | 'text' | 'list';
/** A group of fields that is repeated. Files always contain all repetitions, including unused ones. */
export interface Repeated {
  times: number;
  each: CommandLayout;
}
/** A field, optionally with the value that is written if none is given. Otherwise 0 or an empty value is written. */
export type Field = FieldKind | readonly [kind: 'short' | 'int' | 'slot', usually: number] | Repeated;
/** The fields of a command, in order. */
export interface CommandLayout {
  readonly [field: string]: Field;
}
/** Layouts by the code of the command. */
export type Layouts = Readonly<Record<number, CommandLayout>>;

export type FieldValue = number | string | readonly number[] | readonly Record<string, FieldValue>[];

export const isRepeated = (field: Field): field is Repeated => typeof field === 'object' && 'times' in field;

function readText(buffer: ByteReader): string {
  const start = buffer.pos;
  while (buffer.byte()) {}
  const end = buffer.pos;
  buffer.pos = start;
  const text = buffer.utf8(end - start - 1).replace('\ue4c6', '·');
  buffer.pos = end;
  return text;
}

const READERS: Readonly<Record<FieldKind, (buffer: ByteReader) => FieldValue>> = {
  short: (buffer) => buffer.int16(),
  int: (buffer) => buffer.int32(),
  slot: (buffer) => {
    const value = buffer.int16();
    buffer.pos += 2;
    return value;
  },
  text: readText,
  list: (buffer) => Array.from({ length: Math.max(buffer.int16(), 0) }, () => buffer.int16()),
};

function readField(field: Field, buffer: ByteReader): FieldValue {
  if (isRepeated(field)) return Array.from({ length: field.times }, () => readFields(field.each, buffer));
  buffer.pos += TAG;
  return READERS[typeof field === 'string' ? field : field[0]](buffer);
}

const readFields = (layout: CommandLayout, buffer: ByteReader): Record<string, FieldValue> =>
  Object.fromEntries(Object.entries(layout).map(([name, field]) => [name, readField(field, buffer)]));

/** Reads a command's fields from a file. Returns the position after them. */
export function readRecord(command: object, layout: CommandLayout, buffer: ByteReader, position: number): number {
  buffer.pos = position;
  Object.assign(command, readFields(layout, buffer));
  return buffer.pos;
}

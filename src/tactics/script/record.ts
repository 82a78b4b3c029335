/**
 * How the parameters of a command lie in a script's file: one field after the other, each behind a tag of two bytes that
 * nobody reads.
 */
import type { ByteReader } from '../../engine/base/ByteReader';

const TAG = 2;

/**
 * A number of two or four bytes; one of two bytes in room for four; a text up to its zero; a list: its length, then numbers of
 * two bytes without tags.
 */
export type FieldKind = 'short' | 'int' | 'slot' | 'text' | 'list';
/** The same fields again and again: always so many groups, whether they are needed or not. */
export interface Repeated {
  times: number;
  each: Layout;
}
/** A field of a kind, with what stands in it where a script says nothing (otherwise 0 or nothing). */
export type Field = FieldKind | readonly [kind: 'short' | 'int' | 'slot', usually: number] | Repeated;
/** The fields in their order. */
export interface Layout {
  readonly [field: string]: Field;
}
/** By the codes of the commands. */
export type Layouts = Readonly<Record<number, Layout>>;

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

const readFields = (layout: Layout, buffer: ByteReader): Record<string, FieldValue> =>
  Object.fromEntries(Object.entries(layout).map(([name, field]) => [name, readField(field, buffer)]));

/** Fills the command, and gives the position behind its record. */
export function readRecord(command: object, layout: Layout, buffer: ByteReader, position: number): number {
  buffer.pos = position;
  Object.assign(command, readFields(layout, buffer));
  return buffer.pos;
}

/**
 * How the parameters of a command lie in a script's file: one field after the other, each behind a tag of two bytes that
 * nobody reads.
 */
import type { ByteReader } from '../../engine/ByteReader';

const TAG = 2;

/** A number of two or four bytes; one of two bytes in room for four; a text up to its zero. */
export type FieldKind = 'short' | 'int' | 'slot' | 'text';
/** The fields in their order. */
export type Layout = Readonly<Record<string, FieldKind>>;
/** By the codes of the commands. */
export type Layouts = Readonly<Record<number, Layout>>;

function readText(buffer: ByteReader): string {
  const start = buffer.pos;
  while (buffer.left && buffer.byte()) {}
  const end = buffer.pos;
  buffer.pos = start;
  const text = buffer.utf8(Math.max(end - start - 1, 0)).replace('\ue4c6', '·');
  buffer.pos = end;
  return text;
}

const READERS: Readonly<Record<FieldKind, (buffer: ByteReader) => number | string>> = {
  short: (buffer) => buffer.int16(),
  int: (buffer) => buffer.int32(),
  slot: (buffer) => {
    const value = buffer.int16();
    buffer.pos += 2;
    return value;
  },
  text: readText,
};

/** Fills the command, and gives the position behind its record. */
export function readRecord(command: object, layout: Layout, buffer: ByteReader, position: number): number {
  buffer.pos = position;
  for (const [field, kind] of Object.entries(layout)) {
    buffer.pos += TAG;
    Object.assign(command, { [field]: READERS[kind](buffer) });
  }
  return buffer.pos;
}

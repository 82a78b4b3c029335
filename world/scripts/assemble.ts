/**
 * Writes the script of a battle or a story as the game's file. A script has suites, a suite has sections,
 * and a section has steps. A step is a command with its fields, or a block of further steps.
 */
import { type CommandName, codes } from '../../src/tactics/script/codes';
import { layouts } from '../../src/tactics/script/layouts';
import { type CommandLayout, type Field, type FieldValue, isRepeated } from '../../src/tactics/script/record';

/**
 * Values of a command's fields. Missing ones are 0 or empty, unless the command's layout has another value for them.
 */
export type Fields = Readonly<Record<string, FieldValue | undefined>>;

export interface ScriptCommand {
  readonly code: number;
  readonly fields: Fields;
  /** Name by which a jump finds this command, since its number is not known yet. */
  readonly name?: string;
}
/** Steps that belong together. Most blocks begin with a test: if it fails, the rest of the block is left out. */
export type Block = readonly Step[];
export type Step = ScriptCommand | Block;

/** Steps of which a failed test leaves out the rest. */
export type Section = readonly Step[];
export type Suite = readonly Section[];

export const command = (name: CommandName, fields: Fields = {}): ScriptCommand => ({ code: codes[name], fields });

const nobody = (name: string): never => {
  throw new Error(`No command is named ${name}`);
};

export const isBlock = (step: Step): step is Block => Array.isArray(step);

const { CMD_ACTION_END: END, CMD_CHILD_ACTION: START, CMD_CHILD_INFO_ACTION: LABEL } = codes;
const TABLE = 10;
const OFFSET = 4;
const NOTHING = [0, 0];

/** Writes the bytes of a script, and notes the numbers of its named commands. */
class Writer {
  readonly bytes: number[];
  /** Latest number. Suites, sections and commands are counted through the whole file. */
  number = -1;
  readonly places = new Map<string, number>();
  /** Whether the next command has two empty bytes behind it. The start of a block never has them. */
  private padding = false;
  /** Whether the next end is written twice. The game skips the first one. */
  private filling = false;

  constructor(
    suites: readonly Suite[],
    /** Numbers of the named commands, or null while a first run still finds them. */
    private readonly known: ReadonlyMap<string, number> | null,
  ) {
    this.bytes = Array.from({ length: TABLE + suites.length * OFFSET }, () => 0);
    for (const [index, suite] of suites.entries()) {
      this.patch(TABLE + index * OFFSET, this.bytes.length);
      this.suite(suite);
    }
  }

  private suite(sections: Suite): void {
    this.number += 1;
    this.short(sections.length);
    for (const section of sections) {
      this.number += 1;
      this.padding = this.filling = false;
      this.bytes.push(...NOTHING);
      for (const step of section) this.step(step);
      this.record(END);
    }
  }

  private step(step: Step): void {
    if (!isBlock(step)) return this.record(step.code, step);
    this.record(START);
    for (const inner of step) this.step(inner);
    this.record(END);
  }

  private record(code: number, { fields = {}, name }: Partial<ScriptCommand> = {}): void {
    if (code === END && this.filling) {
      this.number += 1;
      this.bytes.push(...NOTHING, ...NOTHING);
      this.filling = false;
    }
    this.number += 1;
    if (name) this.places.set(name, this.number);
    this.short(code);
    if (code === START) {
      this.padding = true;
      this.filling = false;
      return;
    }
    if (code === LABEL && !this.padding) this.filling = true;
    this.fields(`Command 0x${code.toString(16)}`, layouts[code] ?? {}, fields);
    if (this.padding) this.bytes.push(...NOTHING);
    this.padding = false;
  }

  private fields(owner: string, layout: CommandLayout, fields: Fields): void {
    for (const name of Object.keys(fields)) if (!(name in layout)) throw new Error(`${owner} has no field ${name}`);
    for (const [name, field] of Object.entries(layout)) this.field(`${owner}, ${name}`, field, fields[name]);
  }

  private field(owner: string, field: Field, value?: FieldValue): void {
    if (isRepeated(field)) {
      const groups = (value ?? []) as readonly Fields[];
      if (groups.length > field.times) throw new Error(`${owner}: more than ${field.times}`);
      for (let at = 0; at < field.times; at++) this.fields(owner, field.each, groups[at] ?? {});
      return;
    }
    const [kind, usually] = typeof field === 'string' ? [field, 0] : field;
    this.bytes.push(...NOTHING);
    if (kind === 'text') return this.text((value ?? '') as string);
    if (kind === 'list') return this.list(owner, (value ?? []) as readonly number[]);
    const number = typeof value === 'string' ? this.placeOf(value) : ((value ?? usually) as number);
    if (kind === 'int') return this.int(owner, number);
    this.short(number, owner);
    if (kind === 'slot') this.bytes.push(...(number < 0 ? [0xff, 0xff] : NOTHING));
  }

  private text(text: string): void {
    if (text.includes('\0')) throw new Error(`A text can hold no zero: ${text}`);
    this.bytes.push(...new TextEncoder().encode(text), 0);
  }
  private list(owner: string, numbers: readonly number[]): void {
    this.short(numbers.length, owner);
    for (const number of numbers) this.short(number, owner);
  }
  private placeOf(name: string): number {
    if (!this.known) return 0;
    return this.known.get(name) ?? nobody(name);
  }

  private short(value: number, owner = 'A section'): void {
    if (value !== (value << 16) >> 16) throw new Error(`${owner}: ${value} does not fit into two bytes`);
    this.bytes.push(value & 0xff, (value >> 8) & 0xff);
  }
  private int(owner: string, value: number): void {
    if (value !== (value | 0)) throw new Error(`${owner}: ${value} does not fit into four bytes`);
    this.bytes.push(...Array.from({ length: OFFSET }, () => 0));
    this.patch(this.bytes.length - OFFSET, value);
  }
  private patch(at: number, value: number): void {
    for (let byte = 0; byte < OFFSET; byte++) this.bytes[at + byte] = (value >> (8 * byte)) & 0xff;
  }
}

/**
 * Returns the file of a script. Suite 0 of a battle sets it up. Suite 1
 * runs after every action, and tests whether something happens.
 */
export function assemble(suites: readonly Suite[]): Uint8Array {
  const { places } = new Writer(suites, null);
  return Uint8Array.from(new Writer(suites, places).bytes);
}

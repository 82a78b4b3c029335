/** Reads little-endian values from a block of bytes. A read past the end throws. */

/** Thrown by a read past the end; the position does not change. */
export class EndOfData extends Error {
  constructor(wanted: number, remaining: number) {
    super(`read of ${wanted} bytes with ${remaining} left`);
  }
}

export class ByteReader {
  pos = 0;
  private bytes: Uint8Array;

  constructor(source: ArrayBuffer | Uint8Array | readonly number[]) {
    this.bytes = source instanceof Uint8Array ? source : new Uint8Array(source);
  }

  get length(): number {
    return this.bytes.length;
  }

  get left(): number {
    return this.bytes.length - this.pos;
  }

  byte(): number {
    return this.bytes[this.take(1)]!;
  }

  int16(): number {
    return this.view(2).getInt16(0, true);
  }

  int32(): number {
    return this.view(4).getInt32(0, true);
  }

  utf8(count: number): string {
    const start = this.take(count);
    return new TextDecoder().decode(this.bytes.subarray(start, start + count));
  }

  clear(): void {
    this.bytes = new Uint8Array();
    this.pos = 0;
  }

  private view(count: number): DataView {
    const start = this.take(count);
    return new DataView(this.bytes.buffer, this.bytes.byteOffset + start, count);
  }

  private take(count: number): number {
    if (count < 0 || this.pos < 0 || count > this.left) throw new EndOfData(count, this.left);
    const start = this.pos;
    this.pos += count;
    return start;
  }
}

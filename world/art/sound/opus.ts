/** Packs samples into a small file that all current browsers can play, whatever the ending of its address is. */
import { Encoder } from '@evan/opus/wasm/index.mjs';
import { RATE } from './synth/filters';

/** Samples of one packet, 20 ms. */
const FRAME = 960;
const PACKETS_A_PAGE = 50;
/**
 * Samples that are encoded before the beginning of a loop, from its end. So the end leads into the beginning without a
 * click.
 */
const RUN_UP = 4 * FRAME;

const control = { bitrate: 4002, complexity: 4010, music: 4024, lookahead: 4027 };

const checksums = Uint32Array.from({ length: 256 }, (_, byte) => {
  let value = byte << 24;
  for (let bit = 0; bit < 8; bit++) value = value & 0x80000000 ? (value << 1) ^ 0x04c11db7 : value << 1;
  return value >>> 0;
});

function checksum(page: Uint8Array): number {
  let value = 0;
  for (const byte of page) value = ((value << 8) ^ checksums[((value >>> 24) ^ byte) & 0xff]!) >>> 0;
  return value;
}

/** One page of the file: whole packets, and the number of samples from the file's beginning to the page's end. */
function page(packets: readonly Uint8Array[], samples: number, index: number, flags: number): Uint8Array {
  const lengths = packets.flatMap(({ length }) => [...Array(Math.floor(length / 255)).fill(255), length % 255]);
  const head = Buffer.alloc(27 + lengths.length);
  head.write('OggS', 0, 'latin1');
  head[5] = flags;
  head.writeBigUInt64LE(BigInt(samples), 6);
  head.writeUInt32LE(1, 14);
  head.writeUInt32LE(index, 18);
  head[26] = lengths.length;
  head.set(lengths, 27);
  const bytes = Buffer.concat([head, ...packets]);
  bytes.writeUInt32LE(checksum(bytes), 22);
  return bytes;
}

/** Encodes one or two channels of samples between -1 and 1. With `loops`, the end leads into the beginning. */
export function encodeOpus(channels: readonly Float32Array[], bitrate: number, loops: boolean): Uint8Array {
  const encoder = new Encoder({ channels: channels.length, sample_rate: RATE, application: 'audio' });
  encoder.ctl(control.bitrate, bitrate);
  encoder.ctl(control.complexity, 10);
  encoder.ctl(control.music, 3002);
  const length = channels[0]!.length;
  const before = loops ? RUN_UP : 0;
  const skipped = before + encoder.ctl(control.lookahead);

  const packets: Uint8Array[] = [];
  const frame = new Int16Array(FRAME * channels.length);
  for (let start = -before; start + before < skipped + length; start += FRAME) {
    for (let i = 0; i < FRAME; i++) {
      const at = start + i;
      const from = loops ? (at + length * RUN_UP) % length : at;
      channels.forEach((channel, side) => {
        const sample = Math.max(-1, Math.min(1, channel[from] ?? 0));
        frame[i * channels.length + side] = Math.round(sample * 32767);
      });
    }
    packets.push(encoder.encode(frame));
  }
  encoder.drop();

  const head = Buffer.alloc(19);
  head.write('OpusHead', 0, 'latin1');
  head[8] = 1;
  head[9] = channels.length;
  head.writeUInt16LE(skipped, 10);
  head.writeUInt32LE(RATE, 12);
  const comments = Buffer.alloc(16);
  comments.write('OpusTags', 0, 'latin1');

  const pages = [page([head], 0, 0, 2), page([comments], 0, 1, 0)];
  for (let first = 0; first < packets.length; first += PACKETS_A_PAGE) {
    const last = first + PACKETS_A_PAGE >= packets.length;
    const samples = last ? skipped + length : (first + PACKETS_A_PAGE) * FRAME;
    pages.push(page(packets.slice(first, first + PACKETS_A_PAGE), samples, pages.length, last ? 4 : 0));
  }
  return Buffer.concat(pages);
}

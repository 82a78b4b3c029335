/**
 * Packs samples into a small file that all current browsers can play, whatever the ending of its address is. It is a
 * WebM file, since older iPhones decode Opus in no other one.
 */
import { Encoder } from '@evan/opus/wasm/index.mjs';
import { RATE } from './synth/filters';

/** Samples of one packet, 20 ms. */
const FRAME = 960;
/** Packets that count their time from the same moment. It has to be less than 33 seconds. */
const PACKETS_A_CLUSTER = 1000;
/**
 * Samples that are encoded before the first one that is heard. A loop takes them from its end, which so leads into the
 * beginning without a click. Whole milliseconds, and less than a packet: other numbers change the length of what
 * Chromium or Firefox play.
 */
const RUN_UP = 912;

const control = { bitrate: 4002, complexity: 4010, music: 4024, lookahead: 4027 };

/** Ids of the file's elements. */
const ids = {
  head: '1a45dfa3',
  format: '4282',
  version: '4287',
  oldestReader: '4285',
  body: '18538067',
  info: '1549a966',
  tick: '2ad7b1',
  duration: '4489',
  tracks: '1654ae6b',
  track: 'ae',
  number: 'd7',
  uid: '73c5',
  kind: '83',
  codec: '86',
  codecHead: '63a2',
  skipped: '56aa',
  settling: '56bb',
  audio: 'e1',
  rate: 'b5',
  channels: '9f',
  cluster: '1f43b675',
  time: 'e7',
  packet: 'a3',
  group: 'a0',
  packetOfGroup: 'a1',
  surplus: '75a2',
};
const AUDIO = 2;

function element(name: keyof typeof ids, ...content: readonly Uint8Array[]): Buffer {
  const size = content.reduce((sum, { length }) => sum + length, 0);
  return Buffer.concat([Buffer.from(ids[name], 'hex'), whole(2 ** 28 + size), ...content]);
}

function whole(value: number): Buffer {
  const bytes = Buffer.alloc(4);
  bytes.writeInt32BE(value);
  return bytes;
}
function real(value: number): Buffer {
  const bytes = Buffer.alloc(8);
  bytes.writeDoubleBE(value);
  return bytes;
}
const milliseconds = (samples: number) => (samples * 1000) / RATE;
const nanoseconds = (samples: number) => whole(Math.round(milliseconds(samples) * 1e6));

/** Packets from the sample `start` on. `surplus` is the number of samples to drop from the end of the last one. */
function cluster(packets: readonly Uint8Array[], start: number, surplus: number): Buffer {
  const elements = packets.map((packet, index) => {
    const [TRACK, KEY_FRAME] = [0x81, 0x80];
    const head = Buffer.from([TRACK, 0, 0, KEY_FRAME]);
    head.writeInt16BE(milliseconds(index * FRAME), 1);
    const hasSurplus = surplus > 0 && index === packets.length - 1;
    if (!hasSurplus) return element('packet', head, packet);
    return element('group', element('packetOfGroup', head, packet), element('surplus', nanoseconds(surplus)));
  });
  return element('cluster', element('time', whole(milliseconds(start))), ...elements);
}

/** Encodes one or two channels of samples between -1 and 1. With `loops`, the end leads into the beginning. */
export function encodeOpus(channels: readonly Float32Array[], bitrate: number, loops: boolean): Uint8Array {
  const encoder = new Encoder({ channels: channels.length, sample_rate: RATE, application: 'audio' });
  encoder.ctl(control.bitrate, bitrate);
  encoder.ctl(control.complexity, 10);
  encoder.ctl(control.music, 3002);
  const length = channels[0]!.length;
  const before = RUN_UP - encoder.ctl(control.lookahead);

  const packets: Uint8Array[] = [];
  const frame = new Int16Array(FRAME * channels.length);
  for (let start = -before; start + before < RUN_UP + length; start += FRAME) {
    for (let i = 0; i < FRAME; i++) {
      const at = start + i;
      const from = loops ? (at + length) % length : at;
      channels.forEach((channel, side) => {
        const sample = Math.max(-1, Math.min(1, channel[from] ?? 0));
        frame[i * channels.length + side] = Math.round(sample * 32767);
      });
    }
    packets.push(encoder.encode(frame));
  }
  encoder.drop();

  const codecHead = Buffer.alloc(19);
  codecHead.write('OpusHead', 0, 'latin1');
  codecHead[8] = 1;
  codecHead[9] = channels.length;
  codecHead.writeUInt16LE(RUN_UP, 10);
  codecHead.writeUInt32LE(RATE, 12);
  const track = element(
    'track',
    element('number', whole(1)),
    element('uid', whole(1)),
    element('kind', whole(AUDIO)),
    element('codec', Buffer.from('A_OPUS')),
    element('codecHead', codecHead),
    element('skipped', nanoseconds(RUN_UP)),
    element('settling', nanoseconds(4 * FRAME)),
    element('audio', element('rate', real(RATE)), element('channels', whole(channels.length))),
  );
  const clusters: Buffer[] = [];
  for (let first = 0; first < packets.length; first += PACKETS_A_CLUSTER) {
    const end = first + PACKETS_A_CLUSTER;
    const surplus = end < packets.length ? 0 : packets.length * FRAME - RUN_UP - length;
    clusters.push(cluster(packets.slice(first, end), first * FRAME, surplus));
  }
  const info = element('info', element('tick', whole(1e6)), element('duration', real(milliseconds(length))));
  return Buffer.concat([
    element(
      'head',
      element('format', Buffer.from('webm')),
      element('version', whole(4)),
      element('oldestReader', whole(2)),
    ),
    element('body', info, element('tracks', track), ...clusters),
  ]);
}

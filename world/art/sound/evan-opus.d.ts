/** The package brings no types for its build without native code. */
declare module '@evan/opus/wasm/index.mjs' {
  export class Encoder {
    constructor(options: { channels: number; sample_rate: number; application: 'audio' });
    ctl(command: number, value?: number): number;
    encode(samples: Int16Array): Uint8Array;
    drop(): void;
  }
  export class Decoder {
    constructor(options: { channels: number; sample_rate: number });
    decode(packet: Uint8Array): Uint8Array;
  }
}

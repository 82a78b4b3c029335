/** Types for the package's build without native code. The package itself has none for it. */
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

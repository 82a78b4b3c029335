/** Starts the game on one port: the built page, its pictures and the server. */
import { startServer } from '../server/main';
import type { Painter } from '../world/art/Painter';

/** Prints `greeting` and the address when the server is ready, and runs until a signal ends it. */
export async function serve(greeting: string, painter?: Painter): Promise<void> {
  try {
    const { address, close } = await startServer({ port: Number(process.env['PORT'] ?? 8080), painter });
    console.log(`${greeting} ${address}`);
    // Ctrl-C arrives twice, from the terminal and from npm. The second signal must not break off what the first began.
    await new Promise((told) => {
      for (const signal of ['SIGINT', 'SIGTERM']) process.on(signal, told);
    });
    await close();
    process.exit(0);
  } catch (error) {
    console.error((error as Error).message);
    process.exit(1);
  }
}

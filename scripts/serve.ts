/** Opens the game on one port: the built page, its pictures and the server. A word of its own may stand before the address. */
import { startServer } from '../server/main';

const port = Number(process.env['PORT'] ?? 8080);
try {
  const { address, close } = await startServer({ port });
  console.log(`${process.argv[2] ?? 'The game is open at'} ${address}`);
  for (const signal of ['SIGINT', 'SIGTERM']) process.once(signal, () => close().then(() => process.exit(0)));
} catch (error) {
  console.error((error as Error).message);
  process.exit(1);
}

import { it } from 'vitest';
import { comesWith } from './player/comesWith';
import { gameServer } from './player/gameServer';
import { goesToTheGate, walksThroughGate } from './player/gate';
import { hears, opensTheBook } from './player/newPlayer';

// Most players have a graphics card, so one journey checks that everything is drawn there, too.
const server = gameServer({ hasCard: true });

it('leads out of the town into the realm and back, and from the book to whoever waits', async () => {
  const player = await comesWith(server);
  await goesToTheGate(player);
  await walksThroughGate(player, 's');
  await player.sees('涿县');
  await player.keeps('story-realm');
  await walksThroughGate(player, 'w');
  await player.sees('守门军士');
  await opensTheBook(player);
  await player.keeps('story-book');
  await player.clicks({ name: 'Button_1' });
  await hears(player, '幽州太守刘焉招募义兵');
  await player.keeps('story-talk');
});

/**
 * `npm run taps`: players tap through the pages at random while the network is bad. In the end the client must know
 * what each of them owns, as a new log-in shows it, and nobody may have paid for a second thing before he heard of the
 * first. `TRIALS=500` lets more players tap, `SEED=500` others, and `ONLY='shop|Smelt'` opens only these pages of
 * `src/kit/listPages.ts`.
 */
import { beforeAll, describe, it } from 'vitest';
import { army } from '../../server/player/drill/soldiers/army';
import { Ledger } from '../../server/player/goods/Ledger';
import { heroes } from '../../server/player/heroes/heroes';
import { manor } from '../../server/player/lands/manor';
import { openAll } from '../../server/player/openings';
import type { Player } from '../../server/Realm';
import { TACTICS_REALM, testServer } from '../../server/testServer';
import { isScreenOpen } from '../../src/app/screens/openScreens';
import { randomBelow, setRandom } from '../../src/engine/base/random';
import { CloseButton } from '../../src/engine/controls/buttons';
import type { DisplayNode } from '../../src/engine/display/DisplayNode';
import { stage } from '../../src/engine/display/stage';
import { guarded } from '../../src/engine/host/report';
import { pointer, takerAt } from '../../src/engine/input/pointer';
import { Button } from '../../src/engine/widgets/Button';
import { listPages } from '../../src/kit/listPages';
import { isChosen, only } from '../fights/only';
import { holdings } from '../month/worth';
import { differences, owned, signIn, startClient } from './client';
import { connect, passTime } from './network';

const TRIALS = Number(process.env['TRIALS'] ?? 60);
const SEED = Number(process.env['SEED'] ?? 1);
const TAPS = 100;
const BETWEEN_TAPS = 500;
/** Time in which the client gets all answers when the network is good again. */
const RECOVERS = 8000;
/** Pages that lead out of the game. */
const EXITS = /^(settings|player|MergeServerView)$/;

const oneOf = <One>(list: readonly One[]): One => list[randomBelow(list.length)]!;

/** Gives a player something to spend on every page. */
function enrich(player: Player): void {
  openAll(player);
  const ledger = new Ledger(player);
  for (const currency of ['gold', 'food', 'yuanbao'] as const) ledger.money(currency, 1_000_000);
  for (const row of player.realm.tables.$dataItems) if (row?.name) ledger.item(row.id, 50);
  for (let id = 1; id <= 10; id++) for (const kind of ['weapon', 'armor'] as const) ledger.piece(kind, id);
  for (const hero of Object.values(heroes(player))) hero.lv = 40;
  Object.assign(army(player), { soldiers: { 1: 500 }, hurt: { 1: 40 } });
  manor(player).level = 20;
}

const middleOf = (node: DisplayNode) => node.localToStage(node.width / 2, node.height / 2);

function isInReach(node: DisplayNode): boolean {
  const { x, y } = middleOf(node);
  return x >= 0 && x < stage.width && y >= 0 && y < stage.height && node.contains(takerAt(x, y));
}

/** Everything in a node that a player can tap on now. */
function tappable(node: DisplayNode): DisplayNode[] {
  if (!node.visible) return [];
  const inside = node.children.flatMap(tappable);
  return node.takesTaps && !node.disabled && isInReach(node) ? [node, ...inside] : inside;
}

/** What a player does next: its name, and how it is done. */
type Deed = readonly [name: string, does: () => void];

/** A tap on something, mostly on a button, or beside the page. */
function nextTap(): Deed {
  const nodes = tappable(stage);
  const closers = nodes.filter((node) => node instanceof CloseButton);
  const buttons = nodes.filter((node) => node instanceof Button && !closers.includes(node));
  const chosen = oneOf([buttons, buttons, buttons, buttons, nodes, closers, []]);
  if (!chosen.length) return ['taps beside', () => pointer.tap(1, 1)];
  const node = oneOf(chosen);
  const { x, y } = middleOf(node);
  const name = [node.name || node.constructor.name, ...(node instanceof Button ? node.label.split(/\s+/) : [])];
  return [`taps ${name.join(' ')}`, () => pointer.tap(x, y)];
}

function nextPage(): Deed {
  const pages = Object.entries(listPages()).filter(([name]) => !EXITS.test(name) && isChosen({ name }));
  if (!pages.length) throw new Error(`No page is named ${only}`);
  const [name, page] = oneOf(pages);
  return [`opens ${name}`, () => page.open()];
}

describe.each(Array.from({ length: TRIALS }, (_, index) => SEED + index))('player %i', (seed) => {
  beforeAll(() => setRandom(seed));
  const { newPlayer, prepare } = testServer();

  it('pays once, and the client knows what he owns', async () => {
    let events: string[] = [];
    const faults: string[] = [];
    const fault = (text: string) => {
      faults.push(text);
      events.push(`! ${text}`);
    };
    let isBad = false;
    const mode = oneOf(['map', 'tactics'] as const);
    startClient((error) => fault(String(error.stack)));
    const player = await newPlayer(mode === 'tactics' ? TACTICS_REALM : 1);
    prepare(player, enrich);
    connect({
      fate: () => (isBad ? oneOf(['answered', 'answered', 'lost', 'unheard']) : 'answered'),
      holdings: () => prepare(player, holdings),
      note: (event) => events.push(event),
      paidTwice: (first, second) => fault(`He paid for ${second} before he heard of ${first}`),
    });
    await signIn(player, mode);

    events = [];
    isBad = true;
    for (let count = 0; count < TAPS && !faults.length; count++) {
      const [name, does] = isScreenOpen() ? nextTap() : nextPage();
      events.push(name);
      guarded(does);
      await passTime(BETWEEN_TAPS);
    }
    isBad = false;
    await passTime(RECOVERS);

    const told = events;
    events = [];
    const before = owned();
    await signIn(player, mode);
    differences(before, owned()).forEach(fault);
    const again = `${only && `ONLY='${only}' `}SEED=${seed} TRIALS=1 npm run taps`;
    if (faults.length) throw new Error([...faults, '', ...told, '', `Again: ${again}`].join('\n'));
  });
});

/** The head of a hero who works on a holding, with his name; rare ones shine. */
import { loadFace } from '../../../app/resources/addresses';
import { column, type DisplayNode, type List, list, note, row, Skeleton } from '../../../engine/index';
import { Functions } from '../../../state/Functions';
import { GameDataManager } from '../../../state/GameDataManager';
import { ObjectManager } from '../../../state/ObjectManager';
import { vacant } from '../../drill/frame/vacant';
import { HeroHead, type KnownHero } from '../../hero/cards/HeroHead';

const SIZE = 116;
/** Size of the frame for which the lights were made. */
const LIT = 128;
const IN_A_ROW = 5;

/** A worker as the server names him: a hero's id, or a record that holds it. */
export type Worker = number | { actorID: number };

export class WorkerHead extends HeroHead {
  constructor() {
    super({ size: SIZE, words: 'name' });
    for (const light of ['borereffect', 'shinestar']) {
      const shine = new Skeleton().at({ name: light, mouseEnabled: false }).scale(SIZE / LIT);
      this.addChild(shine.place(this.width / 2, SIZE / 2));
    }
  }

  /** Shows a worker as the tables have him. The frame stays empty when they don't know him. */
  showWorker(worker: Worker): void {
    const row = GameDataManager.getActorsData(typeof worker === 'number' ? worker : worker.actorID);
    this.draw(row ? { name: row.name, face: loadFace(row.faceName), quality: row.quality } : null);
  }
  /** Shows one of the player's own heroes, pale while he is at work elsewhere. */
  showOwn(id: number, { dim = false } = {}): void {
    const hero = ObjectManager.$gameActors.actor(id);
    this.draw({ name: hero.name, face: hero.FaceName(), quality: hero.getQuality() }, dim);
  }
  private draw(hero: KnownHero | null, dim = false): void {
    this.show(hero, { dim });
    Functions.setQualitySKbyQuality(this, hero?.quality ?? 0);
  }
}

/** Free places side by side, with a text below them. */
function waiting(columns: number, words: DisplayNode): DisplayNode {
  const places = Array.from({ length: columns }, () => vacant({ width: SIZE, height: SIZE }, 0));
  return column({ gap: 10 }, row({ gap: 30 }, ...places), words);
}

/** A row of workers, which scrolls when there are many. `empty` is the text for a place where nobody works. */
export function workers(columns = IN_A_ROW, empty: string | DisplayNode = ''): List<WorkerHead> {
  const made = list(WorkerHead, { columns, rows: 1, gap: 6, sideways: true, scroll: 'hidden' });
  if (empty) made.placeholder = waiting(columns, typeof empty === 'string' ? note(empty) : empty);
  return made;
}

/** The head of a hero who works on a holding, with his name; rare ones shine. */
import { loadFace } from '../../../app/resources/addresses';
import {
  caption,
  column,
  type DisplayNode,
  headFrame,
  Image,
  Layout,
  type List,
  list,
  note,
  row,
} from '../../../engine/index';
import { Functions } from '../../../state/Functions';
import { GameDataManager } from '../../../state/GameDataManager';
import { ObjectManager } from '../../../state/ObjectManager';
import { addGlow } from '../../../things/addGlow';
import { vacant } from '../../drill/frame/vacant';

const SIZE = 116;
const CELL = { width: SIZE + 24, height: SIZE + 38 };
/** Size of the frame for which the lights were made. */
const LIT = 128;
const IN_A_ROW = 5;

/** A worker as the server names him: a hero's id, or a record that holds it. */
export type Worker = number | { actorID: number };

export class WorkerHead extends Layout {
  private readonly picture = new Image();
  private readonly frame = headFrame({ icon: this.picture, size: SIZE });
  private readonly words = caption({ color: 'ink' });

  constructor() {
    super(CELL);
    this.compose(this.frame.at({ centerX: 0, top: 0 }), this.words.at({ centerX: 0, top: SIZE + 6 }));
    addGlow(this, CELL.width / 2, SIZE / 2, SIZE / LIT);
  }

  /** Shows a worker as the tables have him. The frame stays empty when they don't know him. */
  showWorker(worker: Worker): void {
    const row = GameDataManager.getActorsData(typeof worker === 'number' ? worker : worker.actorID);
    this.show(row?.name, row && loadFace(row.faceName), row?.quality);
  }
  showOwn(id: number): void {
    const hero = ObjectManager.$gameActors.actor(id);
    this.show(hero.name, hero.FaceName(), hero.getQuality());
  }
  private show(name = '', face = '', quality = 0): void {
    this.words.text = name;
    this.picture.skin = face;
    this.frame.quality = quality;
    Functions.setQualitySKbyQuality(this, quality);
  }
}

/** Free places side by side, with a text below them. */
function freePlaces(columns: number, words: DisplayNode): DisplayNode {
  const places = Array.from({ length: columns }, () => vacant({ width: SIZE, height: SIZE }, 0));
  return column({ gap: 10 }, row({ gap: 30 }, ...places), words);
}

/** A row of workers, which scrolls when there are many. `empty` is the text for a place where nobody works. */
export function workerList(columns = IN_A_ROW, empty: string | DisplayNode = ''): List<WorkerHead> {
  const heads = list(WorkerHead, { columns, rows: 1, gap: 6, sideways: true, scroll: 'hidden' });
  if (empty) heads.placeholder = freePlaces(columns, typeof empty === 'string' ? note(empty) : empty);
  return heads;
}

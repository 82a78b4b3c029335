/** A technology on the tree. It is grey while it can't be researched yet. */
import { loadTechnology } from '../../../app/resources/addresses';
import { host } from '../../../engine/host/host';
import {
  area,
  ComponentButton,
  type Controller,
  DisplayNode,
  ease,
  Image,
  label,
  mix,
  row,
  setOn,
  theme,
  tween,
} from '../../../engine/index';
import type { TechRow } from '../../../state/rows';
import { NODE } from './linkBars';
import { StudyHalo } from './StudyHalo';

const MIDDLE = { centerX: 0, centerY: 0 };
const [OPEN, SHUT, CHOSEN] = [0, 1, 2];
const { goldLight, night, mist, paper, ink } = theme.color;
const GROWN_SCALE = 1.5;
const GROW_MS = 900;
/** Sizes of the stones for levels. Those of future levels are smaller. */
const STONE = { step: 17, lit: 6.5, dark: 4 };
const UNKNOWN = mix(ink, mist, 0.3);
const NAME_COLORS = [goldLight, mix(mist, night, 0.25), paper];
/** Scale of the technology that is studied. Its name stands below the ring then. */
const STUDIED = { scaleX: 1.16, scaleY: 1.16 };
/** True for a window as low as that of a phone. Names take all the room between two neighbours there. */
const IS_PHONE = host.innerHeight < 500;
const NAME = { size: IS_PHONE ? 33 : 27, bottom: 0, below: -34 };

const picture = (name: string) => {
  const image = new Image().at({ ...MIDDLE, name });
  image.states = 2;
  return image;
};

export class TechNode extends ComponentButton {
  readonly techbackground = picture('techbackground');
  readonly face = picture('icon');
  readonly iconFrame = picture('iconFrame');
  readonly words = label({ size: NAME.size }).at({ name: 'title' });
  private readonly art = area(NODE, this.techbackground, this.face, this.iconFrame).at(MIDDLE);
  private readonly plate = new Image('image/drill/name_plate.png').at({ left: 0, right: 0, top: 0, bottom: 0 });
  /** One stone for each level, on the upper edge of the name. */
  private readonly stones = new DisplayNode().at({ centerX: 0, top: 0 });
  private readonly sign = row({ height: NAME.size + 15, padding: [0, 12] }, this.plate, this.words, this.stones).at({
    centerX: 0,
    bottom: NAME.bottom,
  });
  private halo: StudyHalo | null = null;
  private level = Number.POSITIVE_INFINITY;

  readonly isShut: Controller = this.controller('grayed', 2, (page) => {
    for (const image of [this.techbackground, this.face, this.iconFrame]) image.state = page;
    this.showName();
  });
  readonly isChosen: Controller = this.controller('checked', 2, () => this.showName());
  readonly isStudied: Controller = this.controller(
    'studyEffect',
    2,
    (page) => this.shine(page === 1),
    setOn(1, this.art, STUDIED),
    setOn(1, this.sign, { bottom: NAME.below }),
  );

  constructor() {
    super(NODE);
    this.plate.states = 3;
    this.plate.sizeGrid = [12, 12, 12, 12];
    this.compose(this.art, this.sign);
  }

  show({ name, techface, techbackground, techframe, pos }: TechRow): this {
    this.level = Number.POSITIVE_INFINITY;
    this.title = name;
    this.face.skin = loadTechnology(techface);
    this.techbackground.skin = loadTechnology(techbackground);
    this.iconFrame.skin = techframe ? loadTechnology(techframe) : '';
    return this.place(pos.x, pos.y);
  }

  /** Shows the known levels as stones. The picture jumps when a new level comes while the player watches. */
  showLevel(level: number, most: number): void {
    if (level > this.level) {
      this.art.scale(GROWN_SCALE);
      tween(this.art, { scaleX: 1, scaleY: 1 }, GROW_MS, ease.elasticOut);
    }
    this.level = level;
    const list = this.stones.graphics.clear();
    for (let stone = 0; stone < most; stone++) {
      const x = (stone - (most - 1) / 2) * STONE.step;
      const reach = stone < level ? STONE.lit : STONE.dark;
      const corners = [x, -reach, x + reach, 0, x, reach, x - reach, 0];
      list.drawPath([...corners, x, -reach], null, ink, 5).drawPath(corners, stone < level ? goldLight : UNKNOWN);
    }
  }

  /** Share of the research that is done, from 0 to 1. */
  set share(share: number) {
    if (this.halo) this.halo.share = share;
  }

  private showName(): void {
    const look = this.isChosen?.selectedIndex ? CHOSEN : this.isShut?.selectedIndex ? SHUT : OPEN;
    this.plate.state = look;
    this.words.color = NAME_COLORS[look]!;
  }

  private shine(isStudied: boolean): void {
    this.halo?.destroy();
    this.halo = isStudied ? this.addChildAt(new StudyHalo(), 0) : null;
  }
}

/**
 * A realm as a picture of its gate: blossoms, willows, pines or bamboo before the wall, and as many people as there are
 * players. One realm fills the page, up to four share it, more make a list.
 */
import { area, type DisplayNode, ground, Image, Layout, label, part } from '../../engine/index';
import type { ServerEntry } from '../../state/rows';
import { MAINTENANCE, NOT_YET_OPEN } from '../../state/store/loginValues';
import { PAGE } from '../layouts/leaves';

const GAP = 24;
const HALF = (PAGE.width - GAP) / 2;
const FEW = 4;
const [WHOLE, SHARED, LISTED] = [PAGE.height, (PAGE.height - GAP) / 2, 240];

const GATE = { width: 412, height: 300 };
/** Pictures of gates, by the realm's number. */
const LANDS = 4;
const NEW = 1;
/** The chosen one has a golden frame, the others one of lacquer. */
const GOLD = 5;

const isShut = ({ serverStatus }: ServerEntry) => serverStatus === MAINTENANCE || serverStatus === NOT_YET_OPEN;
const visitors = (realm: ServerEntry) => (isShut(realm) ? 'fog' : realm.serverStatus === NEW ? 'few' : 'many');

export class RealmCard extends Layout {
  readonly image_bao = new Image();
  readonly Text_server_1 = label({ color: 'goldLight' });
  private readonly gate = new Image();
  private readonly people = new Image();
  private readonly rims = [part('frameSlim'), part('qualityFrame', GOLD)] as const;
  private readonly plate: DisplayNode;
  private readonly isWide: boolean;

  constructor(width: number, height: number) {
    super({ width, height });
    this.isWide = width > HALF;
    const plate = this.isWide ? 112 : height < SHARED ? 64 : 84;
    const inside = { left: 4, right: 4, top: 4, bottom: 4 };
    // Its foot stands behind the plate, whatever is cut off above.
    const scene = area({ width: width - 8, height: height - 8 }, this.gate, this.people);
    const zoom = Math.max((width - 8) / GATE.width, (height - plate / 2) / GATE.height);
    this.gate.at({ centerX: 0, bottom: plate / 2, width: GATE.width * zoom, height: GATE.height * zoom });
    const crowd = this.isWide ? 1.4 : 1;
    this.people.at({ centerX: 0, bottom: plate + 2, width: 412 * crowd, height: 130 * crowd });
    scene.clip = true;
    this.plate = area({ height: plate }, ground('buttonPlain'), this.image_bao, this.Text_server_1);
    const sign = plate * 0.72;
    this.image_bao.at({ left: 18, top: plate * 0.1, width: sign, height: sign });
    this.Text_server_1.fontSize = plate * 0.5;
    this.Text_server_1.at({ left: sign + 36, centerY: -plate * 0.03 }).fit = width - sign - 70;
    this.compose(
      scene.at({ ...inside }),
      this.plate.at({ left: 12, right: 12, bottom: 12 }),
      ...this.rims.map((edge) => edge.at({ left: 0, right: 0, top: 0, bottom: 0 })),
    );
  }

  show(realm: ServerEntry, isTactics: boolean, isChosen: boolean): void {
    const land = realm.serverId % LANDS;
    const gate = `${isTactics ? 'camp' : 'town'}${(land + LANDS - 1) % LANDS}`;
    this.gate.skin = `image/welcome/${gate}${this.isWide ? 'Wide' : ''}.jpg`;
    this.people.skin = `image/welcome/${visitors(realm)}.png`;
    this.gate.gray = this.plate.gray = isShut(realm);
    this.Text_server_1.text = realm.serverName;
    const [lacquer, gold] = this.rims;
    gold.visible = isChosen;
    lacquer.visible = !isChosen;
  }
}

/** The arrangement for so many realms. */
export function cardsFor(count: number) {
  const [columns, height] = count <= 1 ? [1, WHOLE] : [2, count > FEW ? LISTED : SHARED];
  const width = columns === 1 ? PAGE.width : HALF;
  return { itemRender: () => new RealmCard(width, height), repeatX: columns, spaceX: GAP, spaceY: GAP };
}

/**
 * A server, shown as the gate of a town: with trees in front of the wall, and more people the fuller the server is. A
 * single server fills the page, up to four share it, and more form a list.
 */
import { area, type DisplayNode, ground, Image, Layout, label, part } from '../../engine/index';
import type { ServerEntry } from '../../state/rows';
import { MAINTENANCE, NOT_YET_OPEN } from '../../state/store/loginValues';
import { SealMark } from '../../things/SealMark';
import { PAGE } from '../layouts/leaves';

const GAP = 24;
const HALF = (PAGE.width - GAP) / 2;

interface Card {
  width: number;
  height: number;
  /** Height of the plate with the name. */
  plate: number;
  /** Scale of the people, and the version of the gate's picture for the shape of the card. */
  crowd: number;
  wide: '' | 'Wide';
}

const ALONE: Card = { width: PAGE.width, height: PAGE.height, plate: 112, crowd: 1.4, wide: 'Wide' };
const SHARED: Card = { width: HALF, height: (PAGE.height - GAP) / 2, plate: 84, crowd: 1, wide: '' };
const LISTED: Card = { ...SHARED, height: 240, plate: 64 };
/** Maximum number of servers that fit on the page without a list. */
const FEW = 4;

const GATE = { width: 412, height: 300 };
const PEOPLE = { width: 412, height: 130 };
/** Number of pictures of gates. The server's id selects one. */
const LANDS = 4;
const NEW = 1;
/** Quality whose frame marks the selected server. */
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
  /** Marks servers on which this account has a character. */
  private readonly mine = new SealMark(72).at({ right: 22, top: 22 });

  constructor(private readonly card: Card) {
    const { width, height, plate, crowd } = card;
    super({ width, height });
    const fill = { left: 0, right: 0, top: 0, bottom: 0 };
    // The plate covers the lower end of the picture. Only the upper end may be cut off.
    const zoom = Math.max(width / GATE.width, (height - plate / 2) / GATE.height);
    this.gate.at({ centerX: 0, bottom: plate / 2, width: GATE.width * zoom, height: GATE.height * zoom });
    this.people.at({ centerX: 0, bottom: plate + 6, width: PEOPLE.width * crowd, height: PEOPLE.height * crowd });
    const scene = area({}, this.gate, this.people);
    scene.clip = true;
    const iconSize = plate * 0.72;
    this.image_bao.at({ left: 18, top: plate * 0.1, width: iconSize, height: iconSize });
    this.Text_server_1.fontSize = plate * 0.5;
    this.Text_server_1.at({ left: iconSize + 36, centerY: -plate * 0.03 }).fit = width - iconSize - 70;
    this.plate = area({ height: plate }, ground('buttonPlain'), this.image_bao, this.Text_server_1);
    this.compose(
      scene.at({ left: 4, right: 4, top: 4, bottom: 4 }),
      this.plate.at({ left: 12, right: 12, bottom: 12 }),
      ...this.rims.map((rim) => rim.at(fill)),
      this.mine,
    );
  }

  show(realm: ServerEntry, isTactics: boolean, isChosen: boolean): void {
    const pictureNumber = (realm.serverId + LANDS - 1) % LANDS;
    this.gate.skin = `image/welcome/${isTactics ? 'camp' : 'town'}${pictureNumber}${this.card.wide}.jpg`;
    this.people.skin = `image/welcome/${visitors(realm)}.png`;
    this.gate.gray = this.plate.gray = isShut(realm);
    this.Text_server_1.text = realm.serverName;
    this.mine.show(realm.lastLoginTime ? '我' : '');
    const [lacquer, gold] = this.rims;
    gold.visible = isChosen;
    lacquer.visible = !isChosen;
  }
}

/** The arrangement for this number of servers. */
export function cardsFor(count: number) {
  const card = count <= 1 ? ALONE : count <= FEW ? SHARED : LISTED;
  return { itemRender: () => new RealmCard(card), repeatX: card === ALONE ? 1 : 2, spaceX: GAP, spaceY: GAP };
}

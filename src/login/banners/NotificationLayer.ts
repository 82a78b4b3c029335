/** Shows a message on the strip for its type. */
import { BaseLayer } from '../../app/screens/BaseLayer';
import { host } from '../../engine/host/host';
import type { Text } from '../../engine/text/Text';
import type { Image } from '../../engine/widgets/Image';
import type { QueueElement } from './Queue';
import { ShowMessageUI } from './ShowMessageUI';

export interface Broadcast {
  type: number;
  level: number;
  /** Missing in a damaged record. The strip is empty then. */
  content?: string | Readonly<Record<string, string | number>> | null;
}

const SHOWN = 8500;

type Name<Kind> = { [K in keyof ShowMessageUI]: ShowMessageUI[K] extends Kind ? K : never }[keyof ShowMessageUI];

interface Strip {
  strip: Name<Image>;
  /** Texts by the field that they show. Plain messages have no fields; their whole content is shown. */
  shows: readonly (readonly [field: string, text: Name<Text>])[];
  /** Texts that are placed one directly after the other. */
  chain?: readonly Name<Text>[];
}

const STRIPS: Readonly<Record<number, Strip>> = {
  1: { strip: 'Image_1', shows: [['', 'Text_1']] },
  2: {
    strip: 'Image_getEquip',
    shows: [
      ['username', 'Text_playerName'],
      ['itemname', 'Text_equipName'],
    ],
    chain: ['Text_playerName', 'Text_gE2', 'Text_equipName'],
  },
  3: {
    strip: 'Image_heroAppear',
    shows: [
      ['name', 'Text_hero'],
      ['level', 'Text_level'],
      ['message', 'Text_getPlace'],
    ],
  },
  4: { strip: 'Image_heroLeave', shows: [['name', 'Text_hero_leave']] },
  5: {
    strip: 'Image_getHero',
    shows: [
      ['itemname', 'Text_heroName'],
      ['username', 'Text_playerName1'],
    ],
    chain: ['Text_playerName1', 'Text_pN1'],
  },
  6: {
    strip: 'Image_shengpin',
    shows: [
      ['username', 'Text_sp_2'],
      ['itemname', 'Text_sp_4'],
      ['quality', 'Text_sp_6'],
    ],
    chain: ['Text_sp_2', 'Text_sp_3', 'Text_sp_4', 'Text_sp_5', 'Text_sp_6', 'Text_sp_7'],
  },
};

export class NotificationLayer extends BaseLayer {
  private readonly _notificationNode = new ShowMessageUI();

  override onEnable(): void {
    this.addChild(this._notificationNode);
  }

  showTheMessage({ element: { type, content } }: QueueElement<Broadcast>): void {
    const node = this._notificationNode;
    for (const { strip } of Object.values(STRIPS)) node[strip].visible = false;
    const kind = STRIPS[type];
    if (!kind) return;
    const stripNode = node[kind.strip];
    stripNode.visible = true;
    for (const [field, text] of kind.shows) {
      node[text].text = String((typeof content === 'string' ? content : content?.[field]) ?? '');
    }
    kind.chain?.reduce((before, next) => {
      node[next].x = node[before].x + node[before].textWidth;
      return next;
    });
    host.after(SHOWN, () => {
      stripNode.visible = false;
    });
  }
}

/**
 * List entry for a legion with its name and strength, or for the place of another one. A tap opens the page where it is
 * put together.
 */
import { ViewConst } from '../../../app/bus/ViewConst';
import { loadItem, loadSoldierface } from '../../../app/resources/addresses';
import { ViewController } from '../../../app/screens/ViewController';
import { LanguageManager } from '../../../app/util/LanguageManager';
import {
  area,
  ComponentButton,
  column,
  DisplayNode,
  ground,
  headFrame,
  Image,
  label,
  row,
  shownOn,
  slip,
  title,
} from '../../../engine/index';
import { GROUND } from '../../../plans/drill/legion';
import { ObjectManager } from '../../../state/ObjectManager';
import { FlagCfg } from '../../../state/readers/FlagCfg';
import type { LegionItemData } from '../data/legions/LegionItemData';
import { ManoeuvreDataBranchManage } from '../data/ManoeuvreDataBranchManage';
import { Trooper } from '../frame/Trooper';
import { vacant } from '../frame/vacant';

const CARD = { width: 312, height: 400 };
const FACE = 92;
const TEXTS = CARD.width - FACE - 52;
const [CREATE, KNOWN] = [0, 1];
/** Places of the soldiers, one of each kind. They stand behind the general, where he doesn't hide them. */
const RANK = { places: [92, 250, 34, 296, 170], y: 190, size: 0.6 };
const GENERAL = { x: 176, y: 250, size: 0.96 };

const text = (key: string, value?: number) => LanguageManager.getlocal(`ManoeuvreLegionItem${key}`, [value]);

export class ManoeuvreLegionItem extends ComponentButton {
  private readonly ranks = new DisplayNode();
  private readonly general = new Trooper().scale(GENERAL.size).place(GENERAL.x, GENERAL.y);
  private readonly flag = new Image().at({ left: 8, bottom: 14, width: 96, height: 96 });
  private readonly face = new Image().at({ name: 'icon' });
  private readonly words = title({ size: 44, color: 'ink', fit: TEXTS }).at({ name: 'title' });
  readonly legionFightNum = label({ size: 27, color: 'seal', fit: TEXTS });
  readonly createTips = label({ size: 34 });
  private readonly framed = headFrame({ icon: this.face, size: FACE });
  private readonly legion = area(
    CARD,
    area(GROUND, new Image('image/drill/legion.jpg'), this.ranks, this.flag, this.general).at({
      left: 4,
      top: 4,
      clip: true,
    }),
    ground('frameSlim'),
    row({ gap: 12 }, this.framed, column({ gap: 2, align: 'start' }, this.words, this.legionFightNum)).at({
      left: 20,
      bottom: 20,
    }),
  );
  private readonly free = area(
    CARD,
    vacant({ width: CARD.width - 40, height: CARD.height - 40 }, 84).at({ left: 20, top: 20 }),
    this.createTips.at({ centerX: 0, bottom: 72 }),
  );
  readonly state = this.controller('state', 2, shownOn(CREATE, this.free), shownOn(KNOWN, this.legion));
  private _data: LegionItemData | null = null;

  constructor() {
    super(CARD);
    this.compose(slip(CARD), this.legion, this.free);
  }

  initItem(_index: number, data?: LegionItemData | null): void {
    this._data = data ?? null;
    this.setItemState();
    if (!data) {
      this.createTips.text = text('CreateTips');
      return;
    }
    this.title = data.legionName;
    const face = data.getSoliderIcon();
    this.icon = loadSoldierface(face);
    this.framed.quality = data.getSoliderData().find(({ faceName }) => faceName === face)?.quality ?? 0;
    this.legionFightNum.text = text('Fight', data.strengthNum);
    this.showMembers(data);
  }

  private setItemState(): void {
    this.state.selectedIndex = this._data ? KNOWN : CREATE;
  }

  private showMembers(data: LegionItemData): void {
    const hero = data.actorID ? ObjectManager.$gameParty.getActorById(data.actorID) : null;
    const flag = data.flagID ? ManoeuvreDataBranchManage.getInstance().getFlagDataBySelfId(data.flagID) : undefined;
    const picture = flag && FlagCfg.getInstance().getItemCfgById(flag.flagID)?.imageid;
    this.general.visible = !!hero;
    if (hero) this.general.lead(hero.battlerImgName());
    this.flag.skin = picture ? loadItem(picture) : '';
    this.ranks.destroyChildren();
    const present = data.getSoliderData().filter(({ count }) => count > 0);
    for (const [index, { faceName }] of present.slice(0, RANK.places.length).entries()) {
      const trooper = new Trooper().dress(faceName, 'shu').scale(RANK.size);
      this.ranks.addChild(trooper.place(RANK.places[index]!, RANK.y));
    }
  }

  itemClick(): void {
    ViewController.getInstance().openView(ViewConst.Common.MANOEUVRECREATELEGIONVIEW, { legionData: this._data });
  }
}

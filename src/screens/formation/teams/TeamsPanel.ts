/** The saved teams: places to unlock, to fill with the field as it stands, and to take back onto it. */

import { toast } from '../../../app/popups/toast';
import { Common } from '../../../app/util/Common';
import {
  area,
  Button,
  button,
  closeButton,
  dimmed,
  frame,
  headFrame,
  Image,
  input,
  Layout,
  label,
  list,
  primaryButton,
  row,
  title,
} from '../../../engine/index';
import { ease, tween } from '../../../engine/time/tween';
import { Functions } from '../../../state/Functions';
import { GameDataManager } from '../../../state/GameDataManager';
import { ObjectManager } from '../../../state/ObjectManager';
import type { FormationRecord, UnlockRow } from '../../../state/rows';
import { LONGEST_NAME } from '../../../state/sharedRules';
import { addGlow } from '../../../things/addGlow';

const PLACES = 5;
const HEAD = 120;
const LANDING = { from: -22, ms: 180, apart: 50 };
/** Colours of the pennants, beside the one of what is locked. */
const PENNANTS = 5;

export interface TeamEvents {
  unlock(id: number): void;
  save(index: number, formation: number[][], type: number, id: number, name: string): void;
  use(formation: number[][], type: number, id: number, name: string): void;
  rename(index: number, formation: number[][], type: number, id: number, name: string): void;
}

const text = (index: number, usual: string) => Functions.getMultilingualString(74, index, usual);

/** What opens a place, by its kind. */
const CONDITIONS: Readonly<Record<number, (amount: number) => string>> = {
  1: () => text(3, '免费解锁'),
  2: (amount) => text(4, '花费') + amount + text(5, '元宝解锁'),
  3: (amount) => text(6, '明月') + amount + text(7, '级解锁'),
  4: (amount) => text(8, '花费') + amount + text(9, '铜钱解锁'),
  5: (amount) => text(10, 'vip') + amount + text(11, '级解锁'),
};
export const getDesString = (type: number, amount: number): string => CONDITIONS[type]?.(amount) ?? '';

/** What the player has, by the kind of condition; the first kind asks for nothing. */
const OWNED: Readonly<Record<number, () => number>> = {
  1: () => Number.POSITIVE_INFINITY,
  2: () => GameDataManager.$playerInfo.yuanbao,
  3: () => ObjectManager.$gameActors.getLeaderLevel(),
  4: () => GameDataManager.$playerInfo.gold,
  5: () => GameDataManager.$playerInfo.vip_lv,
};
const isMet = (type: number, amount: number) => (OWNED[type]?.() ?? 0) >= amount;

/** One of the five heroes of a team, or the room for him. */
class TeamHead extends Layout {
  readonly picture = new Image();
  readonly frame = headFrame({ icon: this.picture, size: HEAD });

  constructor(place: number) {
    super({ width: HEAD, height: HEAD });
    this.frame.name = `image_8_${place}`;
    this.picture.name = `image_8_${place}_0`;
    addGlow(this.frame, HEAD / 2, HEAD / 2, HEAD / 132);
    this.compose(this.frame);
  }

  show(hero: { id: number; quality: number } | null | undefined): void {
    this.picture.skin = hero ? Functions.getItemImage(hero.id, 'actor') : '';
    this.frame.quality = hero?.quality ?? 0;
    Functions.setQualitySK(this.frame, hero ?? { quality: 0 });
  }

  /** The heroes of a team that is written down take their places one after the other. */
  land(place: number): void {
    this.frame.top = LANDING.from;
    tween(this.frame, { top: 0 }, LANDING.ms, ease.quadOut, { replace: true, delay: place * LANDING.apart });
  }
}

class TeamCell extends Layout {
  private readonly back = new Image('image/formation/teams.png');
  private readonly pennant = new Image('image/formation/pennants.png');
  readonly Text_2 = title({ size: 48, color: 'paper', width: 216 });
  readonly Button_rename = new Button('image/formation/pencil.png', 2).at({ width: 76, height: 76 });
  readonly Text_3 = label({ size: 34, color: 'paper', fit: 296 });
  readonly image_7 = area(
    { width: 400, height: 174 },
    this.pennant,
    this.Text_2.at({ left: 28, centerY: 0 }),
    this.Text_3.at({ left: 28, centerY: 0 }),
    this.Button_rename.at({ left: 256, top: 49 }),
  );
  readonly heads = Array.from({ length: PLACES }, (_, place) => new TeamHead(place));
  readonly Button_2 = primaryButton('解 锁', { width: 270, height: 84 });
  readonly Button_save = button('保 存', { width: 128, height: 84 });
  readonly Button_use = primaryButton('使 用', { width: 128, height: 84 });

  constructor() {
    super({ width: 1384, height: 180 });
    this.back.states = 2;
    this.pennant.states = PENNANTS + 1;
    this.compose(
      this.back,
      this.image_7.at({ left: 3, top: 3 }),
      row({ gap: 10 }, ...this.heads).at({ left: 418, top: 27 }),
      row({ gap: 14 }, this.Button_save, this.Button_use).at({ right: 24, top: 48 }),
      this.Button_2.at({ right: 24, top: 48 }),
    );
  }

  /** Each saved team keeps its colour wherever it stands in the list; what can be unlocked now shows it already. */
  hoist(id: number, isOpen: boolean, isInReach: boolean): void {
    this.back.state = isInReach ? 0 : 1;
    this.pennant.state = isInReach ? (id - 1) % PENNANTS : PENNANTS;
    this.Button_2.gray = !isInReach;
    for (const part of [this.Text_2, this.Button_rename, this.Button_save, this.Button_use]) part.visible = isOpen;
    for (const part of [this.Text_3, this.Button_2]) part.visible = !isOpen;
  }
}

class NameBox extends Layout {
  readonly TextInput_name = input('', { width: 600, maxChars: LONGEST_NAME }).at({ height: 84 });
  readonly Button_cancel = button('取 消', { width: 284, height: 88 });
  readonly Button_SaveName = primaryButton('确 认', { width: 284, height: 88 });

  constructor() {
    super();
    this.compose(
      dimmed(),
      frame(
        '请输入队名',
        { padding: [134, 60, 46, 60], gap: 38 },
        this.TextInput_name,
        row({ gap: 32 }, this.Button_cancel, this.Button_SaveName),
      ),
    );
    this.visible = false;
    this.Button_cancel.onClick(null, () => {
      this.visible = false;
    });
  }

  ask(named: (name: string) => void): void {
    this.TextInput_name.text = '';
    this.TextInput_name.prompt = text(12, '请输入新的名字');
    this.visible = true;
    this.Button_SaveName.onClick(null, () => {
      this.visible = false;
      named(this.TextInput_name.text);
    });
  }
}

export class TeamsPanel extends Layout {
  readonly ListView_1 = list(TeamCell, { width: 1384, height: 846, rowGap: 16, scroll: 'hidden' });
  readonly Button_buzheng_close_1 = closeButton();
  readonly Image_rename = new NameBox();
  events: TeamEvents | null = null;
  private rows: readonly UnlockRow[] = [];
  /** The team that has just been written down. */
  private saved: number | null = null;

  constructor(private readonly onField: () => [formation: number[][], type: number]) {
    super();
    this.visible = false;
    this.Button_buzheng_close_1.onClick(null, () => {
      this.visible = false;
    });
    this.ListView_1.renderHandler = (cell, index) => this.onRenderTeam(cell, index);
    this.compose(
      dimmed(0.72),
      frame('编 队', { padding: [106, 40, 12, 40] }, this.ListView_1, this.Button_buzheng_close_1),
      this.Image_rename,
    );
  }

  setData(rows: readonly UnlockRow[]): void {
    this.rows = rows;
    this.ListView_1.array = rows;
  }
  update(id: number, changes: Partial<FormationRecord>): void {
    const record = this.rows.find((row) => row.id === id)?.formationData;
    if (record) Object.assign(record, changes);
    this.showSaved(id);
  }
  unlock(record: FormationRecord): void {
    const row = this.rows.find(({ id }) => id === record.formationID);
    if (row) row.formationData = record;
    this.showSaved(record.formationID);
  }
  private showSaved(id: number): void {
    this.saved = id;
    this.ListView_1.refresh();
    this.saved = null;
  }

  private onRenderTeam(cell: TeamCell, index: number): void {
    const { id, type, number, formationData: team } = this.rows[index]!;
    const ids = Common.getFormationActorIDs(team?.formation);
    cell.Text_2.text = team?.formationName ?? '';
    cell.Text_3.text = team ? '' : getDesString(type, number);
    cell.hoist(id, !!team, !!team || isMet(type, number));
    cell.heads.forEach((head, place) => {
      head.show(GameDataManager.getActorsData(ids[place] ?? 0));
      if (id === this.saved && ids[place]) head.land(place);
    });
    cell.Button_2.onClick(null, () => this.events?.unlock(id));
    if (!team) return;
    const saved = [team.formation, team.formationType, id] as const;
    cell.Button_save.onClick(null, () => this.events?.save(index, ...this.onField(), id, team.formationName));
    cell.Button_use.gray = !ids.length;
    cell.Button_use.onClick(null, () => {
      if (ids.length) this.events?.use(...saved, team.formationName);
      else toast('这支编队还空着：先布好阵，再点「保存」');
    });
    cell.Button_rename.onClick(null, () => this.Image_rename.ask((name) => this.events?.rename(index, ...saved, name)));
  }
}

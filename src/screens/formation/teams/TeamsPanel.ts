/** The saved teams: places to unlock, to fill with the field as it stands, and to take back onto it. */

import { answers } from '../../../app/popups/layouts/shared';
import { toast } from '../../../app/popups/toast';
import { Common } from '../../../app/util/Common';
import {
  type Button,
  button,
  closeButton,
  column,
  dimmed,
  frame,
  ground,
  input,
  Layout,
  label,
  list,
  note,
  primaryButton,
  row,
  slip,
} from '../../../engine/index';
import { Functions } from '../../../state/Functions';
import { GameDataManager } from '../../../state/GameDataManager';
import type { FormationRecord, UnlockRow } from '../../../state/rows';
import { HeroHead } from '../../things/HeroHead';

const PLACES = 5;
const LONGEST_NAME = 8;
/** Room at the left of the heads. */
const NAME = 250;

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

class TeamCell extends Layout {
  readonly Text_2 = label({ size: 32, color: 'seal', fit: NAME });
  readonly Button_rename = renameButton();
  readonly Text_3 = note({ size: 28, fit: NAME });
  readonly heads = Array.from({ length: PLACES }, () => new HeroHead({ size: 104 }));
  readonly Button_2 = primaryButton('解 锁', { width: 180, height: 72 });
  readonly Button_save = button('保 存', { width: 150, height: 72 });
  readonly Button_use = primaryButton('使 用', { width: 150, height: 72 });

  constructor() {
    super({ width: 1240, height: 146 });
    this.compose(
      ground('row'),
      this.Text_2.at({ left: 24, top: 24 }),
      this.Button_rename.at({ left: 24, top: 78 }),
      this.Text_3.at({ left: 24, centerY: 0 }),
      row({ gap: 10 }, ...this.heads).at({ left: 294, top: 20 }),
      row({ gap: 12 }, this.Button_save, this.Button_use).at({ right: 20, centerY: 0 }),
      this.Button_2.at({ right: 80, centerY: 0 }),
    );
  }
}

function renameButton(): Button {
  const pencil = button('改名', { width: 84, height: 48 });
  pencil.labelLook = { ...pencil.labelLook, fontSize: 24 };
  return pencil;
}

class NameBox extends Layout {
  readonly TextInput_name = input('', { width: 420, maxChars: LONGEST_NAME });
  readonly Button_cancel = button('取 消');
  readonly Button_SaveName = primaryButton('确 认');

  constructor() {
    super();
    this.compose(
      dimmed(),
      slip(
        { width: 700, gap: 36, padding: 50 },
        label('请输入队名', { size: 36 }),
        this.TextInput_name,
        answers(this.Button_SaveName, this.Button_cancel),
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
  readonly ListView_1 = list(TeamCell, { rows: 5, rowGap: 12, scroll: 'hidden' });
  readonly Button_buzheng_close_1 = closeButton();
  readonly Image_rename = new NameBox();
  events: TeamEvents | null = null;
  private rows: readonly UnlockRow[] = [];

  constructor(private readonly onField: () => [formation: number[][], type: number]) {
    super();
    this.visible = false;
    this.Button_buzheng_close_1.onClick(null, () => {
      this.visible = false;
    });
    this.ListView_1.renderHandler = (cell, index) => this.onRenderTeam(cell, index);
    this.compose(
      dimmed(),
      frame('编 队', { padding: [120, 30, 36, 30] }, column({ gap: 0 }, this.ListView_1), this.Button_buzheng_close_1),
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
    this.ListView_1.refresh();
  }
  unlock(record: FormationRecord): void {
    const row = this.rows.find(({ id }) => id === record.formationID);
    if (row) row.formationData = record;
    this.ListView_1.refresh();
  }

  private onRenderTeam(cell: TeamCell, index: number): void {
    const { id, type, number, formationData: team } = this.rows[index]!;
    const ids = Common.getFormationActorIDs(team?.formation);
    cell.Text_2.text = team?.formationName ?? '';
    cell.Text_3.text = team ? '' : getDesString(type, number);
    cell.Button_2.visible = !team;
    cell.Button_save.visible = cell.Button_use.visible = cell.Button_rename.visible = !!team;
    cell.heads.forEach((head, place) => {
      const hero = GameDataManager.getActorsData(ids[place] ?? 0);
      const face = hero && Functions.getItemImage(hero.id, 'actor');
      head.show(hero ? { name: hero.name, face: face ?? '', quality: hero.quality } : null);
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

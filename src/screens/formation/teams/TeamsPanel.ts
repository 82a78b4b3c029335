/** The saved teams: the player unlocks places, saves the present field in them, and puts saved teams back onto it. */
import {
  button,
  closeButton,
  column,
  dimmed,
  fadeAtEnd,
  frame,
  input,
  Layout,
  loader,
  primaryButton,
  row,
  scrollPane,
  theme,
} from '../../../engine/index';
import { Functions } from '../../../state/Functions';
import type { FormationRecord, UnlockRow } from '../../../state/rows';
import { LONGEST_NAME } from '../../../state/sharedRules';
import { isMet } from './conditions';
import { LaterTeam, NextTeam } from './LockedTeam';
import { SavedTeam } from './SavedTeam';

const WIDTH = 1384;
const HIGHEST = 852;
/** Pictures that a team needs as soon as it is unlocked. */
const PICTURES = ['team', 'pennants', 'nextTeam'].map((name) => `image/formation/${name}.png`);

export interface TeamEvents {
  unlock(id: number): void;
  save(index: number, formation: number[][], type: number, id: number, name: string): void;
  use(formation: number[][], type: number, id: number, name: string): void;
  rename(index: number, formation: number[][], type: number, id: number, name: string): void;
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
    this.TextInput_name.prompt = Functions.getMultilingualString(74, 12, '请输入新的名字');
    this.visible = true;
    this.Button_SaveName.onClick(null, () => {
      this.visible = false;
      named(this.TextInput_name.text);
    });
  }
}

export class TeamsPanel extends Layout {
  private readonly teams = column({ width: WIDTH + 8, gap: 14, padding: [6, 4] });
  readonly ListView_1 = scrollPane(this.teams, { width: WIDTH + 8, height: HIGHEST, scroll: 'hidden' });
  private readonly more = fadeAtEnd(this.ListView_1, theme.color.paper, { width: WIDTH + 8, height: 60 });
  readonly Button_buzheng_close_1 = closeButton();
  readonly Image_rename = new NameBox();
  events: TeamEvents | null = null;
  private rows: readonly UnlockRow[] = [];

  constructor(private readonly onField: () => [formation: number[][], type: number]) {
    super();
    loader.load(PICTURES);
    this.visible = false;
    this.Button_buzheng_close_1.onClick(null, () => {
      this.visible = false;
    });
    this.ListView_1.addChild(this.more.at({ left: 0, bottom: 0 }));
    this.compose(
      dimmed(0.72),
      frame('编 队', { padding: [106, 36, 24, 36] }, this.ListView_1, this.Button_buzheng_close_1),
      this.Image_rename,
    );
  }

  setData(rows: readonly UnlockRow[]): void {
    this.rows = rows;
    this.draw();
  }
  update(id: number, changes: Partial<FormationRecord>): void {
    const record = this.rows.find((row) => row.id === id)?.formationData;
    if (record) Object.assign(record, changes);
    this.draw(id);
  }
  unlock(record: FormationRecord): void {
    const row = this.rows.find(({ id }) => id === record.formationID);
    if (row) row.formationData = record;
    this.draw(record.formationID);
  }

  /** `saved` is the id of the team that has just been saved. */
  private draw(saved?: number): void {
    const next = this.rows.find((row) => !row.formationData && isMet(row));
    const hasNone = !this.rows.some(({ formationData }) => formationData);
    this.teams.destroyChildren();
    for (const [index, row] of this.rows.entries()) {
      const unlock = () => this.events?.unlock(row.id);
      if (row.formationData) this.teams.addChild(this.team(row.formationData, index, row.id === saved));
      else this.teams.addChild(row === next ? new NextTeam(row, hasNone, unlock) : new LaterTeam(row, unlock));
    }
    this.ListView_1.height = Math.min(this.teams.layoutHeight, HIGHEST);
    this.more.visible = this.teams.layoutHeight > HIGHEST;
  }

  private team(team: FormationRecord, index: number, isNew: boolean): SavedTeam {
    const { formationID: id, formationName } = team;
    const saved = () => [team.formation, team.formationType, id] as const;
    return new SavedTeam(team, isNew, {
      save: () => this.events?.save(index, ...this.onField(), id, formationName),
      use: () => this.events?.use(...saved(), formationName),
      rename: () => this.Image_rename.ask((name) => this.events?.rename(index, ...saved(), name)),
    });
  }
}

/** A saved team: its name on a pennant, its heroes, and the buttons to save, use and rename it. */
import { Common } from '../../../app/util/Common';
import { area, Button, button, headFrame, Image, Layout, primaryButton, row, title } from '../../../engine/index';
import { ease, tween } from '../../../engine/time/tween';
import { Functions } from '../../../state/Functions';
import { GameDataManager } from '../../../state/GameDataManager';
import type { FormationRecord } from '../../../state/rows';
import { addGlow } from '../../../things/addGlow';

const PLACES = 5;
const HEAD = 120;
const LANDING = { from: -22, ms: 180, apart: 50 };
/** Number of colours for pennants. A team keeps its colour wherever it stands in the list. */
const PENNANTS = 5;

/** One of the five heroes of a team, or an empty frame. */
class TeamHead extends Layout {
  readonly picture = new Image();
  readonly frame = headFrame({ icon: this.picture, size: HEAD });

  constructor(index: number) {
    super({ width: HEAD, height: HEAD });
    this.frame.name = `image_8_${index}`;
    this.picture.name = `image_8_${index}_0`;
    addGlow(this.frame, HEAD / 2, HEAD / 2, HEAD / 132);
    this.compose(this.frame);
  }

  show(hero: { id: number; quality: number } | null | undefined): void {
    this.picture.skin = hero ? Functions.getItemImage(hero.id, 'actor') : '';
    this.frame.quality = hero?.quality ?? 0;
    Functions.setQualitySK(this.frame, hero ?? { quality: 0 });
  }

  /** Lets the hero drop into his frame. The heroes of a newly saved team do so one after the other. */
  land(index: number): void {
    this.frame.top = LANDING.from;
    tween(this.frame, { top: 0 }, LANDING.ms, ease.quadOut, { replace: true, delay: index * LANDING.apart });
  }
}

interface Actions {
  save(): void;
  use(): void;
  rename(): void;
}

export class SavedTeam extends Layout {
  private readonly pennant = new Image('image/formation/pennants.png');
  readonly Text_2 = title({ size: 48, color: 'paper', width: 216 });
  readonly Button_rename = new Button('image/formation/pencil.png', 2).at({ width: 76, height: 76 });
  readonly image_7 = area(
    { width: 400, height: 174 },
    this.pennant,
    this.Text_2.at({ left: 28, centerY: 0 }),
    this.Button_rename.at({ left: 256, top: 49 }),
  );
  private readonly heads = Array.from({ length: PLACES }, (_, index) => new TeamHead(index));
  readonly Button_save = button('保 存', { width: 128, height: 84 });
  readonly Button_use = primaryButton('使 用', { width: 128, height: 84 });

  constructor(team: FormationRecord, isNew: boolean, actions: Actions) {
    super({ width: 1384, height: 180 });
    this.pennant.states = PENNANTS;
    this.pennant.state = (team.formationID - 1) % PENNANTS;
    this.Text_2.text = team.formationName;
    this.compose(
      new Image('image/formation/team.png'),
      this.image_7.at({ left: 3, top: 3 }),
      row({ gap: 10 }, ...this.heads).at({ left: 418, top: 27 }),
      row({ gap: 14 }, this.Button_save, this.Button_use).at({ right: 24, top: 48 }),
    );
    const ids = Common.getFormationActorIDs(team.formation);
    for (const [index, head] of this.heads.entries()) {
      head.show(GameDataManager.getActorsData(ids[index] ?? 0));
      if (isNew && ids[index]) head.land(index);
    }
    this.Button_save.onClick(null, actions.save);
    this.Button_rename.onClick(null, actions.rename);
    this.Button_use.onClick(null, actions.use);
  }
}

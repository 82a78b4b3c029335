/** Gives a unit another set of battle pictures, or another colour. */
import { SRPGApp } from '../../SRPGApp';
import type { HistoryActor } from '../../unit/HistoryActor';
import { codes } from '../codes';
import { Script } from '../Script';

/** Sets with a number above `JOB_SETS` belong to particular heroes. The pictures of jobs exist in `COLOURS` colours. */
const JOB_SETS = 400;
const COLOURS = 7;
/** Values of the rule `SET_R_IMAGE_ID` with which this command has no effect in battles. */
const STORIES_ONLY: readonly number[] = [2, 3];

export class Script117_75_AssignSImage extends Script {
  actor_id1 = 0;
  /** Number of a set or a colour. 0 restores the pictures of the job. */
  image_fight_id = 0;

  constructor() {
    super(codes.CMD_ASSIGN_SIMAGE);
  }

  override HandleScript(): number {
    const { history, modConst } = SRPGApp;
    const unit = history.actors[this.actor_id1];
    if (!unit || STORIES_ONLY.includes(modConst.SET_R_IMAGE_ID)) return 0;
    this.dress(unit);
    history.LoadBattleActorImage(this.actor_id1);
    return 0;
  }

  /** Sets the colour or the set. A set that was obtained by using goods is kept. */
  private dress(unit: HistoryActor): void {
    const image = this.image_fight_id;
    const isFree = unit.consume_image_fight_id <= 0;
    if (image <= COLOURS) unit.image_change_occu_id = Math.max(image, 0);
    if (image > JOB_SETS && isFree) unit.history_image_fight_id = image;
    if (image === 0 && isFree) unit.history_image_fight_id = SRPGApp.trData.occupation_image_id[unit.occupation_id]!;
  }
}

/**
 * Shows an army as a whole: its standard on the ground, and a plate with its leader and the total health of its
 * fighters.
 */
import { GameSprite } from '../../app/scene/GameSprite';
import { DisplayNode } from '../../engine/display/DisplayNode';
import { stageSize } from '../../engine/display/stageSize';
import { Text } from '../../engine/text/Text';
import { theme } from '../../engine/theme/theme';
import { Image } from '../../engine/widgets/Image';
import type { Game_Battler } from '../../party/battlers/Game_Battler';
import type { Game_Enemy } from '../../party/enemies/Game_Enemy';
import type { Game_Actor } from '../../party/heroes/Game_Actor';
import { ARMY, STANDARD } from '../../plans/battle';
import { GameDataManager } from '../../state/GameDataManager';
import { LEADER } from '../../state/ids';
import { drawHealth, OURS, THEIRS } from '../../things/drawHealth';
import { RoundFace } from '../../things/RoundFace';
import { REFRESH } from './FighterLabel';

/**
 * Maximum length of a short name. The standard shows one character: for soldiers with a short name the last one, which
 * names their weapon or trade, otherwise the first one.
 */
const SHORT = 2;
const EDGE = 16;
const NAME = { x: 128, size: 34, width: 230 };
const BAR = { right: 34, height: 20, gap: 26 };

const isHero = (fighter: Game_Battler) =>
  fighter.isActor() || (fighter as Game_Enemy).isGeneral() || (fighter as Game_Enemy).isSoul();

/** True for soldiers who share their name with others and are distinguished by a suffix. */
const isOneOfMany = (fighter: Game_Battler) => !fighter.isActor() && (fighter as Game_Enemy)._plural;

/**
 * Finds the leader of an army: the player's own hero if he fights, otherwise the fighter with the most health. Heroes
 * come before soldiers, and among equal soldiers those with a unique name come first.
 */
function leaderOf(fighters: readonly Game_Battler[]): Game_Battler | undefined {
  const ownHero = fighters.find((fighter) => fighter.isActor() && (fighter as Game_Actor).actorId() === LEADER);
  const compare = (first: Game_Battler, second: Game_Battler) =>
    Number(isHero(second)) - Number(isHero(first)) ||
    second.mhp - first.mhp ||
    Number(isOneOfMany(first)) - Number(isOneOfMany(second));
  return ownHero ?? [...fighters].sort(compare)[0];
}
/** The name without the suffix that distinguishes equal soldiers. */
const plainName = (fighter: Game_Battler) =>
  (fighter.isActor() ? fighter.name : (fighter as Game_Enemy).originalName()).replace(/[(（].*$/, '');

function letterOf(leader: Game_Battler): string {
  const signs = [...plainName(leader)];
  return (!isHero(leader) && signs.length <= SHORT ? signs.at(-1) : signs[0]) ?? '';
}

/**
 * Creates a picture from a file with two halves: the upper one for the player's army, the lower one for the enemies,
 * which is mirrored.
 */
function pictureForSide(address: string, isEnemy: boolean, width: number, height: number): Image {
  const picture = new Image(address);
  picture.states = 2;
  picture.setSize(width, height);
  picture.state = isEnemy ? 1 : 0;
  picture.scale(isEnemy ? -1 : 1, 1);
  return picture;
}

/** The standard of an army. Its foot is at the origin. */
export class Standard extends GameSprite {
  constructor(fighters: readonly Game_Battler[], isEnemy: boolean) {
    super();
    const { width, height, foot, cloth } = STANDARD;
    const side = isEnemy ? -1 : 1;
    this.addChild(pictureForSide('image/battle/standards.png', isEnemy, width, height)).place(-foot.x * side, -foot.y);
    const leader = leaderOf(fighters);
    const letter = {
      text: leader ? letterOf(leader) : '',
      font: theme.font.title,
      fontSize: 86,
      color: theme.color.paper,
    };
    const middle = [(cloth.x - foot.x) * side, cloth.y - foot.y] as const;
    this.addChild(new Text(letter).at({ anchorX: 0.5, anchorY: 0.5 })).place(...middle);
  }
}

/** The plate of an army, at the top of the stage on its own side. */
export class ArmyPlate extends GameSprite {
  private readonly health = this.addChild(new DisplayNode());
  private readonly bar: { x: number; y: number; width: number; height: number };
  private shown = Number.NaN;
  private steps = 0;

  constructor(
    private readonly fighters: readonly Game_Battler[],
    private readonly isEnemy: boolean,
  ) {
    super();
    const { width, height, face } = ARMY;
    /** Left edge of a part with this width, at this distance from the outer end of the plate. */
    const from = (distance: number, size = 0) => (isEnemy ? width - distance - size : distance);
    const leader = leaderOf(fighters);
    const plate = pictureForSide('image/battle/armies.png', isEnemy, width, height);
    this.addChildAt(plate, 0).place(isEnemy ? width : 0, 0);
    this.place(isEnemy ? stageSize.width - width - EDGE : EDGE, 4);
    const picture = this.addChild(new RoundFace(face.width));
    picture.place(from(face.x - face.width / 2, face.width), face.y - face.width / 2);
    const name = this.addChild(
      new Text({ font: theme.font.strong, fontSize: NAME.size, color: theme.color.paper, fit: NAME.width }),
    ).at({ anchorX: isEnemy ? 1 : 0, anchorY: 0.5 });
    name.place(from(NAME.x), face.y);
    if (leader) {
      picture.show((leader as Game_Actor | Game_Enemy).FaceName());
      // All players are led by the same hero, whose name would stand on both plates.
      const isPlayer = isEnemy && plainName(leader) === GameDataManager.$dataActors[LEADER]!.name;
      name.text = isPlayer ? '对手' : plainName(leader) + (isHero(leader) ? '军' : '');
    }
    const length = width - NAME.x - name.layoutWidth - BAR.gap - BAR.right;
    this.bar = {
      x: from(width - BAR.right - length, length),
      y: face.y - BAR.height / 2,
      width: length,
      height: BAR.height,
    };
  }

  override update(): void {
    const total = (of: 'hp' | 'mhp') => this.fighters.reduce((sum, fighter) => sum + fighter[of], 0);
    const health = total('hp');
    this.steps += 1;
    if (health === this.shown && this.steps % REFRESH) return;
    this.shown = health;
    drawHealth(this.health.graphics, this.bar, health / total('mhp') || 0, this.isEnemy ? THEIRS : OURS);
  }
}

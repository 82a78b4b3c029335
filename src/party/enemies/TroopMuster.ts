/** Builds a troop from the tables or from another player's heroes, and adds letters to enemies with the same name. */
import { services } from '../../services';
import { Functions } from '../../state/Functions';
import { GameDataManager } from '../../state/GameDataManager';
import type { ActorRow, BondRecord, EnemySide, HeroRecord, SpecialEffectRow } from '../../state/rows';
import { effectsIn } from '../battlers/BattlerBonds';
import { skinEffects, skinOf } from '../equipment/skinEffects';
import { Game_Enemy } from './Game_Enemy';
import type { Game_Troop } from './Game_Troop';

const LETTERS = ['甲', '乙', '丙', '丁', '戊', '己', '庚', '辛', '壬', '癸'];

/** Positions in the order in which they are filled. */
const PLACES = [5, 4, 3, 2, 1] as const;

export const TroopMuster = {
  setup(troopId: number): void {
    this.clear();
    this._troopId = troopId;
    const row = this.troop();
    for (const position of PLACES) {
      const enemyId = row?.[`enemyId${position}`];
      if (!row || !enemyId) continue;
      const enemy = new Game_Enemy(enemyId, 0, 0, row.qianghua[position - 1]);
      enemy.setTraits();
      enemy.setMapPosition(position - 1);
      this._enemies.push(enemy);
    }
    this.makeUniqueNames();
  },

  /** Builds the troop from another player's heroes. A hero without a corresponding enemy is left out. */
  setupUseServerData(data: EnemySide, seidData?: readonly BondRecord[] | null): void {
    this.clear();
    this.troopFormationID = data.heroformationtype;
    const createdEnemies = data.enemies.flatMap((record) => {
      const hero = GameDataManager.getActorsData(record.actorID);
      if (!hero?.enemyId) return [];
      const enemy = new Game_Enemy(hero.enemyId, 0, 0);
      putOnSkin(enemy, record);
      enemy.setupEnemyUseServerData(data);
      if (seidData?.length) enemy.setSeidFromServer(record.actorID, seidData);
      this._enemies.push(enemy);
      return [{ enemy, hero }];
    });
    for (const { enemy, hero } of createdEnemies) addBonds(enemy, hero);
    this.makeUniqueNames();
  },

  /** Adds letters to the names of enemies that share one, including enemies that appear later. */
  makeUniqueNames(): void {
    for (const enemy of this._enemies) {
      if (!enemy.isAlive() || !enemy.isLetterEmpty()) continue;
      const name = enemy.originalName();
      const count = this._namesCount[name] ?? 0;
      enemy.setLetter(LETTERS[count % LETTERS.length]!);
      this._namesCount[name] = count + 1;
    }
    for (const enemy of this._enemies) if (this._namesCount[enemy.originalName()]! >= 2) enemy.setPlural(true);
  },
  letterTable(): string[] {
    return LETTERS;
  },
  enemyNames(): string[] {
    return [...new Set((this.aliveMembers() as Game_Enemy[]).map((enemy) => enemy.originalName()))];
  },
} satisfies ThisType<Game_Troop>;

/** True if every trait of the effect depends on heroes. */
function isWholeBond({ traits }: SpecialEffectRow): boolean {
  return traits.length > 0 && traits.every(({ friend, enemy }) => friend || enemy);
}

/** Applies the hero's skin to the enemy, whose id can differ from the hero's. */
function putOnSkin(enemy: Game_Enemy, { actorID, dressedSkin, dressedSkinType }: HeroRecord): void {
  if (!Functions.getConfigValue('skinkaiqi')) return;
  services.HeroSkinController?.getInstance().startGameEnemySkin(enemy, dressedSkin, dressedSkinType, actorID);
  enemy.addTraits(skinEffects(skinOf(actorID, dressedSkin, dressedSkinType)).flatMap(({ traits }) => traits));
}

/** Adds the hero's bonds with friends on the enemies' side. */
function addBonds(enemy: Game_Enemy, hero: ActorRow): void {
  const bonds = effectsIn(hero.seid).filter(isWholeBond);
  const traits = bonds.flatMap((bond) =>
    enemy.isSkillMemberIsSatisfy(bond).satisfy.flatMap(({ satisfyTrait }) => satisfyTrait ?? []),
  );
  enemy.addTraits(traits);
}

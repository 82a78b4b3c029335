/** Musters a troop, from the tables or from another player's heroes, and gives letters to enemies of the same name. */
import { services } from '../../services';
import { Functions } from '../../state/Functions';
import { GameDataManager } from '../../state/GameDataManager';
import type { ActorRow, BondRecord, EnemySide, HeroRecord, SpecialEffectRow } from '../../state/rows';
import { effectsOf } from '../battlers/BattlerBonds';
import { skinEffects, skinOf } from '../equipment/skinEffects';
import { Game_Enemy } from './Game_Enemy';
import type { Game_Troop } from './Game_Troop';

const LETTERS = ['甲', '乙', '丙', '丁', '戊', '己', '庚', '辛', '壬', '癸'];

/** Places of a troop in the order in which they are filled: from the last to the first. */
const PLACES = [5, 4, 3, 2, 1] as const;

export const TroopMuster = {
  setup(troopId: number): void {
    this.clear();
    this._troopId = troopId;
    const row = this.troop();
    for (const place of PLACES) {
      const enemyId = row?.[`enemyId${place}`];
      if (!row || !enemyId) continue;
      const enemy = new Game_Enemy(enemyId, 0, 0, row.qianghua[place - 1]);
      enemy.setTraits();
      enemy.setMapPosition(place - 1);
      this._enemies.push(enemy);
    }
    this.makeUniqueNames();
  },

  /** Musters another player's heroes. A hero that no enemy portrays stays away. */
  setupUseServerData(data: EnemySide, seidData?: readonly BondRecord[] | null): void {
    this.clear();
    this.troopFormationID = data.heroformationtype;
    const portrayed = data.enemies.flatMap((record) => {
      const hero = GameDataManager.getActorsData(record.actorID);
      if (!hero?.enemyId) return [];
      const enemy = new Game_Enemy(hero.enemyId, 0, 0);
      dress(enemy, record);
      enemy.setupEnemyUseServerData(data);
      if (seidData?.length) enemy.setSeidFromServer(record.actorID, seidData);
      this._enemies.push(enemy);
      return [{ enemy, hero }];
    });
    for (const { enemy, hero } of portrayed) bind(enemy, hero);
    this.makeUniqueNames();
  },

  /** Adds letters to the names of enemies that share one, also when they come later. */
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

/** True when every trait of the effect names heroes. */
function isWholeBond({ traits }: SpecialEffectRow): boolean {
  return traits.length > 0 && traits.every(({ friend, enemy }) => friend || enemy);
}

/** Puts the hero's skin on the enemy. The two may have different ids. */
function dress(enemy: Game_Enemy, { actorID, dressedSkin, dressedSkinType }: HeroRecord): void {
  if (!Functions.getConfigValue('skinkaiqi')) return;
  services.HeroSkinController?.getInstance().startGameEnemySkin(enemy, dressedSkin, dressedSkinType, actorID);
  enemy.addTraits(skinEffects(skinOf(actorID, dressedSkin, dressedSkinType)).flatMap(({ traits }) => traits));
}

/** Adds the hero's bonds with his friends on the enemies' side. */
function bind(enemy: Game_Enemy, hero: ActorRow): void {
  const bonds = effectsOf(hero.seid).filter(isWholeBond);
  const traits = bonds.flatMap((bond) =>
    enemy.isSkillMemberIsSatisfy(bond).satisfy.flatMap(({ satisfyTrait }) => satisfyTrait ?? []),
  );
  enemy.addTraits(traits);
}

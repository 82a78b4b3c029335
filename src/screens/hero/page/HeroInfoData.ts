/** What the page of a hero asks about his equipment, and whom it can switch to. */
import { loadItem } from '../../../app/resources/addresses';
import { BagDataManage } from '../../bag/BagDataManage';
import { type Hero, HeroMainData } from '../roster/HeroMainData';

const EMPTY = ['weapon', 'clothes', 'mounts', 'book', 'ornaments', 'ding'];

/** Whoever the page can show. */
type Battler = Pick<Hero, 'equips'>;

export class HeroInfoData extends HeroMainData {
  getEquipData(actorData: Battler, soltId: number) {
    return actorData.equips()[soltId] ?? null;
  }
  getHeroEquipImage(actorData: Battler, soltId: number): string {
    const worn = this.getEquipData(actorData, soltId);
    if (worn) return loadItem(String(worn.imageid));
    const sign = EMPTY[soltId];
    return sign ? `image/NewUI_WuJiang_GQ_PList.Dir/WJ_${sign}_gq.png` : '';
  }
  getHeroEquipLevel(actorData: Battler, soltId: number): number {
    return this.getEquipData(actorData, soltId)?.lv ?? 0;
  }
  /** Whether the bag holds something for this place that is better than what he wears there. */
  hasBetterEquip(hero: Pick<Hero, '_actorId' | '_classId' | 'equips'>, soltId: number): boolean {
    const bag = BagDataManage.getInstance();
    return bag.getCanChangeEquipList(hero, soltId + 1).some((piece) => bag.isBetter(piece, [hero]));
  }
}

/** Reads what the page of a hero shows of his equipment, and lists the heroes to whom it can switch. */
import { loadItem } from '../../../app/resources/addresses';
import { type Hero, HeroMainData } from '../roster/HeroMainData';

const EMPTY = ['weapon', 'clothes', 'mounts', 'book', 'ornaments', 'ding'];

/** Anybody whose equipment the page can show. */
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
}

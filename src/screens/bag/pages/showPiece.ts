/** Describes one piece of equipment in a pane: what it is, what it does, and who may wear it. */
import { LanguageManager } from '../../../app/util/LanguageManager';
import { UtilsFunction } from '../../../app/util/UtilsFunction';
import { ClassesCfg } from '../../../state/readers/ClassesCfg';
import { wearerLines } from '../../../things/wearerLines';
import { BagDataManage } from '../BagDataManage';
import type { EquipsItemData } from '../queries/types';
import type { EquipPane } from './panes';

const text = (key: string) => LanguageManager.getlocal(`CommonEquipDetailView${key}`);

/** Fills the pane; null when the page is empty. */
export function showPiece(pane: EquipPane, piece: EquipsItemData | null): void {
  pane.showsAny(piece !== null);
  if (!piece) return;
  const bag = BagDataManage.getInstance();
  const { id, itemtype, quality, name, basiclevel } = piece;
  pane.itemDesc.show({ itemID: id, type: itemtype, quality });
  pane.itemName.text = name;
  pane.ItemType.text = UtilsFunction.getEquipType(piece);
  pane.attributes.show(piece);
  pane.qualityDes.text = bag.getBasiclevelAndQualityCfg(basiclevel, quality);
  const effects = bag.getEquipEffectByEquipData(piece);
  const classes = ClassesCfg.getInstance().getUseEquipClassesNames(piece);
  pane.descTop.write(text('Characteristic'), effects.join('<br/>') || '无');
  pane.descButtom.write(text('Job'), wearerLines(classes));
}

/** Technologies of the interior that open another page of the drill. */
import { INTERIOR } from '../../../state/drill/techTrees';
import { techTree } from './tables/TechCfg';

export const openingTechnologies = { training: 3, tasks: 18, legions: 41, hospital: 50 };

/** Name of the technology that opens a page, as the player finds it in its tree. */
export const openerName = (page: keyof typeof openingTechnologies): string =>
  techTree(INTERIOR)?.getItemCfgById(openingTechnologies[page])?.name ?? '';

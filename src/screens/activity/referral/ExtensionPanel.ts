/** The sheet of the referral page. */
import { Layout } from '../../../engine/index';

export class ExtensionPanel extends Layout {}

/** Texts of the smithy's pages. */
import { LanguageManager } from '../../app/util/LanguageManager';

export const refineText = (key: string, ...values: unknown[]): string =>
  LanguageManager.getlocal(`BagRefinePopupView${key}`, values);

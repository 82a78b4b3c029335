/** Texts of the bag. */
import { LanguageManager } from '../../app/util/LanguageManager';

export const bagText = (key: string, ...values: unknown[]): string =>
  LanguageManager.getlocal(`BagNewView${key}`, values);

/** Texts of the furnace. */
import { LanguageManager } from '../../../app/util/LanguageManager';

export const smeltText = (key: string, ...values: unknown[]): string =>
  LanguageManager.getlocal(`SmeltView${key}`, values);

/** Everything that screens are built from, in the style of the game. */
export * from './buttons';
export * from './fields';
export * from './items';
export * from './lists';
export { mix } from './mix';
export type { GlyphName, PartName } from './parts';
export { glyph, loadTheme, part } from './pictures';
export * from './sheets';
export * from './Tabs';
export * from './texts';
export { theme } from './theme';

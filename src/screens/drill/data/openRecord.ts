/**
 * A kind of record that keeps every member it is given, and whose class adds operations:
 *
 *     class LegionItemData extends openRecord<Legion>() { ... }
 *
 * The members are there before the class's own fields: give defaults to the constructor, not to fields.
 */
class OpenRecord {
  constructor(row: object) {
    Object.assign(this, row);
  }
}

export const openRecord = <Row extends object>() => OpenRecord as unknown as new (row: Row) => Row;

/** Base of the records that some events carry as their argument. */
export class EventRecord {
  constructor(readonly type: string) {}
}

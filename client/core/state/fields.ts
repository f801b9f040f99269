import { createObservable, type Observable } from './observable';

export interface Fields<Values> extends Observable<Values> {
  change(values: Partial<Values>): void;
}

/** An observable record of which some values change at a time. */
export function createFields<Values extends object>(initial: Values): Fields<Values> {
  const fields = createObservable(initial);
  return { ...fields, change: (values) => fields.set({ ...fields.get(), ...values }) };
}

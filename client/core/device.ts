/** Texts that outlive a restart, by key. */
export interface ValueStore {
  getItem(key: string): Promise<string | null>;
  setItem(key: string, value: string): Promise<void>;
  removeItem(key: string): Promise<void>;
}

export interface BuildSettings {
  /** Address of the meeting service. */
  readonly webUrl?: string;
  /** Host of the public links. */
  readonly linkHost?: string;
}

/** What the core needs of the phone or the browser. */
export interface Device {
  readonly values: ValueStore;
  /** Protected storage, for whatever gives access to an account. */
  readonly secrets: ValueStore;
  readonly buildSettings: () => BuildSettings;
  /** Calls back for as long as the app runs, whenever another page may have saved a value. */
  readonly watchOtherPages: (onSaved: () => void) => void;
}

export function memoryStore(entries: Readonly<Record<string, string>> = {}): ValueStore {
  const values = new Map(Object.entries(entries));
  return {
    getItem: async (key) => values.get(key) ?? null,
    setItem: async (key, value) => void values.set(key, value),
    removeItem: async (key) => void values.delete(key),
  };
}

// Stands in until the app connects the real one, and in tests.
let connected: Device = {
  values: memoryStore(),
  secrets: memoryStore(),
  buildSettings: () => ({}),
  watchOtherPages: () => {},
};

export const device = (): Device => connected;

export function connectDevice(parts: Partial<Device>): void {
  connected = { ...connected, ...parts };
}

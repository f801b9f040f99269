import type { Capability, CapabilityDomainKey } from '../access/capability-catalogue.ts';
import type { ShellSectionPath } from '../access/shell-sections.ts';
import type { tablesByModule } from './storage-tables.ts';

export type ProductModuleKey = keyof typeof tablesByModule;

/** What a product module consists of. A list that is absent is empty. */
export interface ProductModule {
  readonly key: ProductModuleKey;
  readonly label: string;
  readonly description: string;
  /** Part of the platform's core. Absent means false. */
  readonly core?: boolean;
  readonly sections: readonly ShellSectionPath[];
  readonly capabilityDomains: readonly CapabilityDomainKey[];
  /** Single capabilities that are this module's although another one holds their domain. */
  readonly capabilities?: readonly Capability[];
  /** Namespaces of domain events: what stands before the first dot of an event's type. */
  readonly eventDomains: readonly string[];
  readonly tables: readonly string[];
  readonly tablePrefixes?: readonly string[];
  /** Keys of tenant settings. */
  readonly settingsKeys?: readonly string[];
  /** The translation catalogues of its screens. */
  readonly i18nNamespaces: readonly string[];
  /** Its interactive guided tours. */
  readonly tours?: readonly string[];
  /** Its bridges and connectors to outside systems. */
  readonly integrations?: readonly string[];
  /** Its client apps. */
  readonly apps?: readonly string[];
  /** Its back-end services, by the keys that scheduled jobs know them by. */
  readonly services?: readonly string[];
  readonly dependsOn?: readonly ProductModuleKey[];
}

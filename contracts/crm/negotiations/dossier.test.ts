/*
 * Checks which addresses a finding may cite as its source.
 */
import { testChanges } from '../../testing/issues.ts';
import { at } from '../../testing/samples.ts';
import { zDossierSource } from './dossier.ts';

testChanges('the source of a finding', zDossierSource, { url: 'http://acme.example', title: '', checked_at: at }, [
  [{ url: 'HTTPS://acme.example' }, ['url: custom']],
  [{ url: 'javascript:alert(1)//https://' }, ['url: custom']],
  [{ url: 'https://' }, ['url: invalid_format']],
]);

/*
 * Describes a certificate issued to a learner for either a course or a learning path:
 * `subject_type` has to be read first, because `subject_id` alone doesn't tell which of the two it
 * names.
 */
import * as z from 'zod';
import { zId, zTimestamp } from '../../base-calls/base-types.ts';
import { flag, oneOf, text } from '../../validation/vocabulary.ts';

export const certificateSubjects = ['course', 'path'] as const;
export const zCertificateSubject = oneOf(certificateSubjects);
export type CertificateSubject = z.infer<typeof zCertificateSubject>;

export const zCertificate = z.object({
  id: zId,
  subject_type: zCertificateSubject,
  /** The course or the learning path. */
  subject_id: zId,
  learner_user_id: zId,
  serial: text(),
  issued_at: zTimestamp,
  expires_at: zTimestamp.nullable(),
  revoked: flag,
});
export type Certificate = z.infer<typeof zCertificate>;

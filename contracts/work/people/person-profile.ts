/*
 * Defines the records that make up a person's public side: blog posts with their comments,
 * materials, photos, social accounts and a profile slug. The lists of kinds feed both the run-time
 * checks and the inferred types, so a new kind is added in one place. Records are tied to a person
 * or post by id.
 */
import * as z from 'zod';
import { zId, zTimestamp } from '../../base-calls/base-types.ts';
import { integer, link, matching, oneOf, text } from '../../validation/vocabulary.ts';

export const personBlogPostKinds = ['analysis', 'guide', 'thoughts'] as const;
export const zPersonBlogPostKind = oneOf(personBlogPostKinds);
export type PersonBlogPostKind = z.infer<typeof zPersonBlogPostKind>;

export const personMaterialKinds = ['link', 'file'] as const;
export const zPersonMaterialKind = oneOf(personMaterialKinds);
export type PersonMaterialKind = z.infer<typeof zPersonMaterialKind>;

/**
 * Shared by materials and social accounts. A material of the kind "file" therefore has to pass the
 * same link check as one of the kind "link".
 */
const url = link(text(1));

export const zPersonBlogPost = z.object({
  id: zId,
  /** The author. */
  person_id: zId,
  kind: zPersonBlogPostKind,
  title: text(1),
  excerpt: text().nullish(),
  body: text(),
  published_at: zTimestamp.nullable(),
  views: integer(0),
  created_at: zTimestamp,
  updated_at: zTimestamp,
});
export type PersonBlogPost = z.infer<typeof zPersonBlogPost>;

/**
 * The author is a user id here, while a post's author is a person id, so the two can't be compared
 * directly.
 */
export const zPersonBlogComment = z.object({
  id: zId,
  post_id: zId,
  author_user_id: zId,
  body: text(1),
  created_at: zTimestamp,
});
export type PersonBlogComment = z.infer<typeof zPersonBlogComment>;

/** A link or file on a person's profile. */
export const zPersonMaterial = z.object({
  id: zId,
  person_id: zId,
  kind: zPersonMaterialKind,
  title: text(1),
  url,
  size_bytes: integer().nullish(),
  created_at: zTimestamp,
  updated_at: zTimestamp,
});
export type PersonMaterial = z.infer<typeof zPersonMaterial>;

export const zPersonPhoto = z.object({
  id: zId,
  person_id: zId,
  /** Where the image is stored. */
  path: text(1),
  width: integer().nullish(),
  height: integer().nullish(),
  created_at: zTimestamp,
});
export type PersonPhoto = z.infer<typeof zPersonPhoto>;

/** A person's account on a social network. */
export const zPersonSocial = z.object({
  id: zId,
  person_id: zId,
  platform: text(1),
  url,
  followers: integer().nullish(),
  created_at: zTimestamp,
  updated_at: zTimestamp,
});
export type PersonSocial = z.infer<typeof zPersonSocial>;

/**
 * One leading character, 1 to 30 in the middle and one at the end give the same 3 to 32 as the
 * text's limits; change both together. "a-b" fits the pattern, "-ab" and "ab-" don't.
 */
export const zPersonProfileLink = z.object({
  person_id: zId,
  slug: matching(/^[a-z0-9][a-z0-9-]{1,30}[a-z0-9]$/, text(3, 32)),
  created_at: zTimestamp,
  updated_at: zTimestamp,
});
export type PersonProfileLink = z.infer<typeof zPersonProfileLink>;

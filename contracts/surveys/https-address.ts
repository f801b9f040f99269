import { matching, text } from '../validation/vocabulary.ts';

/** The address of a material for respondents: https and a domain name, without a port or a user part. */
export const httpsAddress = matching(
  /^https:\/\/(?:[A-Za-z0-9](?:[A-Za-z0-9-]{0,61}[A-Za-z0-9])?\.)+[A-Za-z]{2,63}(?:[/?#][^\s]*)?$/,
  text(0, 2048),
);

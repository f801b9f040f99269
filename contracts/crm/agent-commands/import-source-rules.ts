// What a model must know of an import source, in the preview as in the command.

const anySource =
  'content is delimited text; columns says what each of its columns holds, none twice, and null skips one. ' +
  'worksheet.rows rise strictly.';
const companyMapping = 'must include "name", and references binds no value twice in one list';

export const companySourceRules = `${anySource} columns ${companyMapping}.`;

export const contactSourceRules =
  `${anySource} A name comes from "fullName", or else from "firstName", "lastName" or both. ` +
  `In companyImport, columns ${companyMapping}.`;

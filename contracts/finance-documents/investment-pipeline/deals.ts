// The contracts of a project, and the investment products and offers built on it.
import type * as z from 'zod';
import { baseEntity, zId, zMoney, zTimestamp } from '../../base-calls/base-types.ts';
import { oneOf, text, valueMap } from '../../validation/vocabulary.ts';

export const contractStatuses = ['draft', 'sent', 'signed', 'cancelled'] as const;
export const zContractStatus = oneOf(contractStatuses);
export type ContractStatus = z.infer<typeof zContractStatus>;

export const legalDocStatuses = ['draft', 'in_review', 'completed'] as const;
export const zLegalDocStatus = oneOf(legalDocStatuses);
export type LegalDocStatus = z.infer<typeof zLegalDocStatus>;

/** Of an investment product. The middle two follow its financial model and its offer. */
export const productStatuses = ['draft', 'model_approved', 'offer_defined', 'ready'] as const;
export const zProductStatus = oneOf(productStatuses);
export type ProductStatus = z.infer<typeof zProductStatus>;

export const financialModelStatuses = ['draft', 'approved'] as const;
export const zFinancialModelStatus = oneOf(financialModelStatuses);
export type FinancialModelStatus = z.infer<typeof zFinancialModelStatus>;

export const offerStatuses = ['draft', 'defined', 'withdrawn'] as const;
export const zOfferStatus = oneOf(offerStatuses);
export type OfferStatus = z.infer<typeof zOfferStatus>;

export const zContract = baseEntity.extend({
  project_id: zId,
  status: zContractStatus,
  /** Who signs for the other side. */
  counterparty_contact_id: zId.nullish(),
  document_id: zId.nullish(),
  signed_at: zTimestamp.nullish(),
});
export type Contract = z.infer<typeof zContract>;

/** A legal document of a project. Those of the legal workspace are `zLegalDraft` and `zLegalCompanyDocument`. */
export const zLegalDocument = baseEntity.extend({
  project_id: zId,
  kind: text(1),
  status: zLegalDocStatus,
  document_id: zId.nullish(),
});
export type LegalDocument = z.infer<typeof zLegalDocument>;

export const zInvestmentProduct = baseEntity.extend({
  project_id: zId,
  name: text(1),
  status: zProductStatus,
  financial_model_id: zId.nullish(),
});
export type InvestmentProduct = z.infer<typeof zInvestmentProduct>;

export const zFinancialModel = baseEntity.extend({
  project_id: zId,
  status: zFinancialModelStatus,
  assumptions: valueMap.optional(),
});
export type FinancialModel = z.infer<typeof zFinancialModel>;

/** An offer of an investment product. */
export const zOffer = baseEntity.extend({
  product_id: zId,
  status: zOfferStatus,
  price: zMoney.optional(),
  terms: valueMap.optional(),
});
export type Offer = z.infer<typeof zOffer>;

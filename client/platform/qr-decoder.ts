/** Phones find QR codes by themselves. */
export const prepareQrDecoder = async (): Promise<void> => {};

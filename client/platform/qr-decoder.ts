/** Phones find QR codes by themselves. */
export function bundleQrDecoder(): void {}

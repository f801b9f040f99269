import { Asset } from 'expo-asset';

/** For browsers without a detector. barcode-detector 3.2: it would fetch its program from a stranger's server. */
export async function prepareQrDecoder(): Promise<void> {
  if ('BarcodeDetector' in globalThis) return;
  const { prepareZXingModule } = await import('barcode-detector');
  const { uri } = Asset.fromModule(require('zxing-wasm/reader/zxing_reader.wasm'));
  await prepareZXingModule({ overrides: { locateFile: () => uri }, fireImmediately: true });
}

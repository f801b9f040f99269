import { Asset } from 'expo-asset';

/** Browsers without a detector of their own get ours from the app; the package would fetch it from a stranger's server. */
export async function prepareQrDecoder(): Promise<void> {
  if ('BarcodeDetector' in globalThis) return;
  const { prepareZXingModule } = await import('barcode-detector');
  const { uri } = Asset.fromModule(require('zxing-wasm/reader/zxing_reader.wasm'));
  await prepareZXingModule({ overrides: { locateFile: () => uri }, fireImmediately: true });
}

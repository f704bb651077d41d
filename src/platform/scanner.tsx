import { StyleSheet } from 'react-native';
import { Camera } from 'react-native-vision-camera';
import { type TargetBarcodeFormat, useBarcodeScannerOutput } from 'react-native-vision-camera-barcode-scanner';

export interface QrScannerProps {
  /** The texts of the QR codes in view, many times a second. */
  onCodes: (texts: string[]) => void;
  /** The camera is missing or can't be opened, or the user doesn't allow it. */
  onFail: (refused: boolean) => void;
}

// The same list each time: another one would open the camera anew.
const formats: TargetBarcodeFormat[] = ['qr-code'];

/** The live picture of the back camera, as large as its parent. Ask for the permission first. */
export function QrScanner({ onCodes, onFail }: QrScannerProps) {
  const fail = () => onFail(false);
  const codes = useBarcodeScannerOutput({
    barcodeFormats: formats,
    onBarcodeScanned: (found) => onCodes(found.flatMap(({ rawValue }) => rawValue ?? [])),
    onError: fail,
  });
  return <Camera device="back" isActive outputs={[codes]} onError={fail} style={StyleSheet.absoluteFill} />;
}

import { StyleSheet } from 'react-native';
import { Camera, VisionCamera } from 'react-native-vision-camera';
import { type TargetBarcodeFormat, useBarcodeScannerOutput } from 'react-native-vision-camera-barcode-scanner';

export interface QrScannerProps {
  /** The texts of the QR codes in view, many times a second. */
  onCodes: (texts: string[]) => void;
  /** There is no back camera, or it can't be opened. */
  onFail: () => void;
}

// The same list each time: another one would open the camera anew.
const formats: TargetBarcodeFormat[] = ['qr-code'];

/** The live picture of the back camera, as large as its parent. */
export function QrScanner({ onCodes, onFail }: QrScannerProps) {
  const codes = useBarcodeScannerOutput({
    barcodeFormats: formats,
    onBarcodeScanned: (found) => onCodes(found.flatMap(({ rawValue }) => rawValue ?? [])),
    onError: onFail,
  });
  return <Camera device="back" isActive outputs={[codes]} onError={onFail} style={StyleSheet.absoluteFill} />;
}

/** Whether the app may use the camera; asks where that is still open. */
export async function allowCamera() {
  return VisionCamera.cameraPermissionStatus === 'authorized' || VisionCamera.requestCameraPermission();
}

import { StyleSheet } from 'react-native';
import { Camera, isScannedCode, type ScannedObjectType, useObjectOutput } from 'react-native-vision-camera';
import type { QrScannerProps } from './scanner';

// The same list each time: another one would open the camera anew.
const types: ScannedObjectType[] = ['qr'];

/** An iPhone reads codes by itself; the package that does it on Android can't be built for Apple's simulators. */
export function QrScanner({ onCodes, onFail }: QrScannerProps) {
  const codes = useObjectOutput({
    types,
    onObjectsScanned: (found) => onCodes(found.filter(isScannedCode).flatMap(({ value }) => value ?? [])),
  });
  return (
    <Camera device="back" isActive outputs={[codes]} onError={() => onFail(false)} style={StyleSheet.absoluteFill} />
  );
}

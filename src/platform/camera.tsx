import { type ComponentType, useEffect, useEffectEvent, useState } from 'react';
import { TurboModuleRegistry } from 'react-native';
import type { CameraViewProps } from './cameraSession';

/** In a build without the camera's native half, loading its code would be a fatal error. */
const load = async () => (TurboModuleRegistry.get('NitroModules') ? import('./phoneCamera') : undefined);

/** The live picture, as large as its parent. The camera runs while this is drawn; ask for the permissions first. */
export function CameraView(props: CameraViewProps) {
  const [code, setCode] = useState<{ PhoneCamera: ComponentType<CameraViewProps> }>();
  const missing = useEffectEvent(() => props.onProblem({ kind: 'missing' }));
  useEffect(() => {
    load().then((loaded) => (loaded ? setCode(loaded) : missing()), missing);
  }, []);
  return code ? <code.PhoneCamera key={props.side} {...props} /> : null;
}

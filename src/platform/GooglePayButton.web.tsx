import { DrawnPayButton } from './DrawnPayButton';
import type { GooglePayButton as Phone } from './GooglePayButton';

export const GooglePayButton: typeof Phone = DrawnPayButton;

/** Moves the device to Wi-Fi or to mobile data. In a journey: `page.evaluate(setConnection, 'cellular' as const)`. */
export function setConnection(type: 'wifi' | 'cellular') {
  localStorage.setItem('network', type);
  window.dispatchEvent(new Event('online'));
}

/** Colours of the property ad forms and the food cart. */
export const BasicColors = {
  primary: '#007BFF',
  secondary: '#6C757D',
  success: '#28A745',
  danger: '#DC3545',
  warning: '#FFC107',
  white: '#FFFFFF',
  black: '#000000',
  gray: '#888888',
  lightGray: '#F2F2F2',
  disabled: '#B0B0B0',
} as const;

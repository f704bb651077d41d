import { type FormColors, formColors } from '#/ui/form/colors';

export const FoodColors = {
  theme_bg: '#EC2578',
  theme_fg: '#ffffff',
  theme_light: '#c9ddf5',
  theme_fg_two: '#202028',
  add_card_plus: '#202028',
  theme_fg_black: '#000',
  theme_bg_three: '#FFFFFF',
  theme_fg_three: '#FFFFFF',
  theme_bg_two: '#202028',
  lite_bg: '#F4F4F2',
  black_layer: 'rgba(0, 0, 0, 0.5)',
  grey: '#808080',
  theme_grey: '#FAFAFA',
  light_grey: '#f2f2f2',
  red: '#ff471a',
  green: 'green',
  blue: 'blue',
  yellow: '#ffcc00',
  theme_fg_yellow: '#eb9e3e',
  theme_opactiy_bg: '#5d5953b8',
  mid_green: '#70db70',
  secondary_blue: '#1a53ad',
  primary_blue: '#0961ed',
  text_container_bg: '#FAF9F6',
  btn_color: '#0069E8',
  warning_background: '#ffeecc',
  success: '#33cc33',
} as const;

export const PINK = FoodColors.theme_bg;
export const SOFT_PINK = '#FDE9F1';
/** Words on that tint; night mode lightens it. */
export const ON_SOFT_PINK = '#C2105C';

export const foodForm: FormColors = { ...formColors, accent: PINK, accentPressed: '#D41C69', borderFocus: PINK };

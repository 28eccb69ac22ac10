/*
 * Turns a short icon name into a drawable and shows it as a square inside `IconButton`, which
 * receives the remaining props unchanged. Without a colour the icon is white.
 */
import { BrivetVectorDrawable, type VectorDrawableName } from '../icons/VectorDrawable';
import { IconButton, type IconButtonProps } from './IconButton';

/**
 * `satisfies` checks the drawable names yet keeps the literal keys, from which `iconName` takes
 * its allowed values.
 */
const GLYPHS = {
  close: 'ic_close',
  eye: 'ic_eye',
  'eye-off': 'ic_eye_slash',
  'checkmark-circle-outline': 'ic_checkmark_circle_outline',
} satisfies Record<string, VectorDrawableName>;

export interface IonIconButtonProps extends Omit<IconButtonProps, 'children'> {
  iconName: keyof typeof GLYPHS;
  size: number;
  color?: string;
}

export function IonIconButton({ iconName, size, color, ...button }: IonIconButtonProps) {
  return (
    <IconButton {...button}>
      <BrivetVectorDrawable
        resourceName={GLYPHS[iconName]}
        style={{ width: size, height: size, tintColor: color || 'white' }}
      />
    </IconButton>
  );
}

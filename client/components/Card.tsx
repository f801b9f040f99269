import { View, type ViewProps } from 'react-native';
import { radius, space, withAlpha } from '../core/theme';
import { useLook } from './look';

type CardProps = ViewProps & {
  /** "live" for a session that runs now, "step" for what the participant should do next. */
  kind?: 'plain' | 'live' | 'step';
};

export function Card({ kind = 'plain', style, ...rest }: CardProps) {
  const look = useLook();
  const border = kind === 'live' ? 1.5 : 1;
  const lines = { plain: look.surfaceLine, live: look.accent, step: withAlpha(look.accent, 0.35) };
  return (
    <View
      {...rest}
      style={[
        {
          backgroundColor: look.surface,
          borderColor: lines[kind],
          borderWidth: border,
          borderRadius: radius.cardLarge,
          // Texts line up from card to card, whatever the border.
          padding: space.s4 + 1 - border,
        },
        style,
      ]}
    />
  );
}

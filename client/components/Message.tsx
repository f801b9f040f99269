import { useLook } from './look';
import { Text, type TextProps } from './Text';

type MessageProps = Pick<TextProps, 'centred' | 'style'> & {
  /** Nothing is drawn without a text. */
  children: string | null | undefined;
  kind?: 'error' | 'warning' | 'good' | 'hint';
};

/** Says what just happened, next to what caused it, and is read out when it appears. */
export function Message({ children, kind = 'error', ...rest }: MessageProps) {
  const look = useLook();
  if (!children) return null;
  const colours = { error: look.danger, warning: look.warning, good: look.accent, hint: look.mut };
  return (
    <Text isNews type={kind === 'hint' ? 'preview' : 'listName'} color={colours[kind]} {...rest}>
      {children}
    </Text>
  );
}

import { Platform } from 'react-native';
import { inOwnDirection } from '../core/language/direction';
import { Text, type TextProps } from './Text';

type WrittenTextProps = Omit<TextProps, 'children'> & { children: string };

/** What people wrote, in any language. On phones a link in it can be copied or opened only if the text can be selected. */
export function WrittenText({ children, style, ...rest }: WrittenTextProps) {
  const isWeb = Platform.OS === 'web';
  return (
    // Phones copy a text with its invisible marks, and find its direction without them.
    <Text selectable {...rest} style={[!isWeb && { writingDirection: 'auto' }, style]}>
      {isWeb ? inOwnDirection(children) : children}
    </Text>
  );
}

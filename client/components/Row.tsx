import { Platform, View, type ViewProps } from 'react-native';
import { useReading } from './reading';

type RowProps = ViewProps & {
  gap?: number;
  wrap?: boolean;
  align?: 'flex-start' | 'center' | 'flex-end' | 'baseline' | 'stretch';
  justify?: 'flex-start' | 'center' | 'flex-end' | 'space-between';
};

/** In place of "tablist", which no iPhone knows. react-native 0.86: it flattens a view away that has only a role. */
export const iphoneTabBar = { role: undefined, accessibilityRole: 'tabbar', collapsable: false } as const;

/**
 * For the child of a wrapping row that takes what the others leave. react-native 0.86: if it could shrink as well, it
 * would count as 0 wide, and the row never break.
 */
export const fillsRow = { flexGrow: 1, maxWidth: '100%' } as const;

/** Children side by side in reading direction. */
export function Row({ gap, wrap, align = 'center', justify, style, ...rest }: RowProps) {
  const { isRtl } = useReading();
  return (
    <View
      {...rest}
      {...(rest.role === 'tablist' && Platform.OS === 'ios' && iphoneTabBar)}
      style={[
        {
          flexDirection: isRtl ? 'row-reverse' : 'row',
          flexWrap: wrap ? 'wrap' : 'nowrap',
          alignItems: align,
          justifyContent: justify,
          gap,
        },
        style,
      ]}
    />
  );
}

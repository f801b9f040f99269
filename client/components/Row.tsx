import { View, type ViewProps } from 'react-native';
import { useReading } from './reading';

type RowProps = ViewProps & {
  gap?: number;
  wrap?: boolean;
  align?: 'flex-start' | 'center' | 'flex-end' | 'baseline' | 'stretch';
  justify?: 'flex-start' | 'center' | 'flex-end' | 'space-between';
};

/** Children side by side in reading direction. */
export function Row({ gap, wrap, align = 'center', justify, style, ...rest }: RowProps) {
  const { isRtl } = useReading();
  return (
    <View
      {...rest}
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

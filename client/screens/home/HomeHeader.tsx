import { StyleSheet, View } from 'react-native';
import { Icon } from '../../components/Icon';
import { useLook } from '../../components/look';
import { Row } from '../../components/Row';
import { Text } from '../../components/Text';
import { useMeetTranslations } from '../../core/language/ui-language';
import { hit, radius, space } from '../../core/theme';
import { appDisplayName } from '../../platform/build-settings';
import { LanguageButton } from './LanguageButton';

export function HomeHeader({ onLanguagePress }: { onLanguagePress: () => void }) {
  const { t, locale } = useMeetTranslations();
  const look = useLook();
  const { fill, ink } = look.buttons.filled;
  return (
    <Row gap={space.s3}>
      <View style={[styles.mark, { backgroundColor: fill }]}>
        <Icon name="video" size={24} color={ink} />
      </View>
      <View style={styles.words}>
        <Text type="headerName">{appDisplayName() || t('app.name')}</Text>
        <Text type="caption" color={look.mut}>
          {t('app.tagline')}
        </Text>
      </View>
      <LanguageButton kind="pill" language={locale} onPress={onLanguagePress} />
    </Row>
  );
}

const styles = StyleSheet.create({
  mark: {
    width: hit.bar,
    height: hit.bar,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.avatarSquare,
  },
  words: { flex: 1 },
});

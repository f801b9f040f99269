import { BottomTabBar, type BottomTabBarButtonProps, type BottomTabBarProps, Tabs } from 'expo-router/js-tabs';
import { PlatformPressable } from 'expo-router/react-navigation';
import { type KeyboardEvent, type MouseEvent, useEffect, useRef } from 'react';
import { Platform, useWindowDimensions, View } from 'react-native';
import { answerKey, keepOneStop } from '../../components/choice-keys';
import { keepFocus, takePress } from '../../components/double-press';
import { faceFor } from '../../components/faces';
import { Icon } from '../../components/Icon';
import { unmarkable } from '../../components/PressArea';
import { iphoneTabBar } from '../../components/Row';
import { useWholeLetters } from '../../components/use-whole-letters';
import { useMeetTranslations } from '../../core/language/ui-language';
import { TAB_BAR_HEIGHT } from '../../core/state/meet-store';
import { columnWidth, typo, useTheme } from '../../core/theme';

const tabs = [
  { route: 'index', title: 'home', icon: 'home' },
  { route: 'schedule', title: 'schedule', icon: 'calendar' },
  { route: 'outcomes', title: 'outcomes', icon: 'award' },
] as const;

function TabBar(props: BottomTabBarProps) {
  const { isRtl } = useMeetTranslations();
  const bar = useRef<View>(null);
  useEffect(() => {
    if (Platform.OS === 'web' && bar.current instanceof Element) keepOneStop(bar.current);
  });
  return (
    <View
      ref={bar}
      {...(Platform.OS === 'ios' ? iphoneTabBar : { role: 'navigation' })}
      {...(Platform.OS === 'web' && {
        onMouseDown: keepFocus,
        onKeyDown: (event: KeyboardEvent) => answerKey(event, isRtl),
        // Under a finger that rests on a tab, Android would open its menu for links.
        onContextMenu: (event: MouseEvent<Element, PointerEvent>) => {
          if (event.nativeEvent.pointerType === 'touch') event.preventDefault();
        },
      })}
      style={[unmarkable, { minHeight: TAB_BAR_HEIGHT }]}
    >
      <BottomTabBar {...props} />
    </View>
  );
}

/** Browsers would drag a link away with the mouse, in place of pressing it. */
function keepInPlace(tab: unknown) {
  if (Platform.OS === 'web' && tab instanceof HTMLElement) tab.draggable = false;
}

const tabButton = ({ onPress, ...props }: BottomTabBarButtonProps) => (
  <PlatformPressable
    {...props}
    ref={keepInPlace}
    // expo-router 57.0 hands on one that does nothing, and yet whoever holds the tab would not have pressed it.
    onLongPress={undefined}
    onPress={(press) => {
      // A tab comes to lie where "Leave" was, under the second half of a double press.
      if (takePress(press)) onPress?.(press);
    }}
  />
);

const tabBar = (props: BottomTabBarProps) => <TabBar {...props} />;

export default function TabsLayout() {
  const { t, locale, isRtl } = useMeetTranslations('tabs');
  const theme = useTheme();
  const { width } = useWindowDimensions();
  const wholeLetters = useWholeLetters();
  return (
    <Tabs
      tabBar={tabBar}
      // expo-router 57.0: else it goes back by itself, loses count after a reload, and leaves steps that do nothing.
      backBehavior={Platform.OS === 'web' ? 'fullHistory' : 'firstRoute'}
      screenOptions={{
        headerShown: false,
        tabBarButton: tabButton,
        sceneStyle: { backgroundColor: theme.bg },
        tabBarActiveTintColor: theme.acc,
        tabBarInactiveTintColor: theme.mut,
        tabBarLabelPosition: 'below-icon',
        tabBarLabelStyle: [typo.tabLabel, faceFor(typo.tabLabel.fontFamily, locale), wholeLetters],
        tabBarStyle: {
          backgroundColor: theme.card,
          borderTopColor: theme.line,
          flexGrow: 1,
          paddingHorizontal: Math.max(0, (width - columnWidth) / 2),
          direction: isRtl ? 'rtl' : 'ltr',
        },
      }}
    >
      {tabs.map(({ route, title, icon }) => (
        <Tabs.Screen
          key={route}
          name={route}
          options={{
            title: t(title),
            tabBarAccessibilityLabel: t(title),
            tabBarIcon: ({ focused }) => <Icon name={icon} color={focused ? theme.acc : theme.mut} />,
          }}
        />
      ))}
      <Tabs.Screen name="room" options={{ href: null }} />
    </Tabs>
  );
}

import type { ReactNode } from 'react';
import { ErrorBoundary } from 'react-error-boundary';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { logger } from '../core/logger';
import { t } from '../i18n/t';
import { BrivetButton } from './buttons/BrivetButton';
import { BrivetText } from './text/BrivetText';

interface Props {
  /** By which the log tells what failed. */
  name: string;
  /** What the page shows. It is tried again with the next. */
  content?: unknown;
  /** Of what stands in for the page. */
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** An error while drawing costs only the page within, which people can try again. All around it goes on. */
export const PageBoundary = ({ name, content, style, children }: Props) => (
  <ErrorBoundary
    resetKeys={[content]}
    onError={(error) => logger.error(error, name)}
    fallbackRender={({ resetErrorBoundary }) => (
      <View style={[styles.page, style]}>
        <BrivetText variant="title3" weight={700} textAlign="center">
          {t('something_went_wrong')}
        </BrivetText>
        <BrivetButton size="small" backgroundColor="white" textColor="dark" onPress={resetErrorBoundary}>
          {t('retry')}
        </BrivetButton>
      </View>
    )}
  >
    {children}
  </ErrorBoundary>
);

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 16, padding: 24 },
});

import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { across, down } from '@/foundation/look';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';

interface PageSectionProps {
  title: string;
  /** Stands beside the heading, for instance a link to all entries. */
  link?: ReactNode;
  children?: ReactNode;
}

/** A part of a `TitlePage` below its heading. */
export const PageSection = ({ title, link, children }: PageSectionProps) => (
  <View style={styles.section}>
    <Row alignItems="center" justifyContent="space-between">
      <AppText accessibilityRole="header" look="body" strong>
        {title}
      </AppText>
      {link}
    </Row>
    {children}
  </View>
);

const styles = StyleSheet.create({
  section: { marginTop: down.far, marginHorizontal: across.edge, gap: down.edge },
});

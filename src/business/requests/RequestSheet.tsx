import { type ReactNode, useState } from 'react';
import { Keyboard, StyleSheet, type TextInputProps, View } from 'react-native';
import { ScrollView } from 'react-native-gesture-handler';
import { hiddenFromRecordings } from '@/foundation/analytics';
import { useIsDrawn } from '@/foundation/here';
import { locked, useLocked } from '@/foundation/locked';
import { across, down } from '@/foundation/look';
import { strings } from '@/foundation/strings';
import { leftUnsaved, useUnsaved } from '@/foundation/unsaved';
import { ActionButton } from '@/ui-kit/button/ActionButton';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { AppInput } from '@/ui-kit/inputs/AppInput';
import { ErrorWindow } from '@/ui-kit/sheets/ErrorWindow';
import { Sheet, type SheetState } from '@/ui-kit/sheets/Sheet';
import { useFormFields } from '@/ui-kit/sheets/use-field-in-sight';
import { useSheet } from '@/ui-kit/sheets/use-sheet';
import { AddSuggetionSuccessModal } from './AddSuggetionSuccessModal';

export type RequestField<Name> = Pick<TextInputProps, 'keyboardType' | 'autoComplete'> & {
  name: Name;
  label: string;
  placeholder: string;
  icon: string;
  /** What is wrong with a text that isn't empty; nothing or "" when it can be sent. */
  problemOf?: (text: string) => string;
};

interface RequestFormProps<Values> {
  /** The form is kept under this name over a reload, and sent one at a time. */
  name: string;
  /** What the form begins with, each time it is opened. */
  empty: Values;
  /** All of them have to be filled in. */
  fields: readonly RequestField<keyof Values & string>[];
  send: (values: Values) => Promise<unknown>;
  /** What is asked below the fields. */
  children?: (values: Values, change: (changes: Partial<Values>) => void) => ReactNode;
}

interface RequestSheetProps<Values> extends RequestFormProps<Values> {
  /** Of `useSheet`. */
  state: SheetState;
  title: string;
}

/** A request to add somebody who isn't listed. It says by itself what came of it. */
export function RequestSheet<Values extends Record<string, string>>(props: RequestSheetProps<Values>) {
  const { state, title, ...form } = props;
  const thanks = useSheet();
  // A sheet that is opened while it still slides out begins with an empty form too.
  const [opening, setOpening] = useState({ show: state.show, number: 0 });
  if (state.show !== opening.show)
    setOpening({ show: state.show, number: opening.number + Number(state.show) });
  return (
    <>
      <Sheet isTall state={state} title={title}>
        <RequestForm
          key={opening.number}
          {...form}
          onSent={() => {
            state.onClose();
            thanks.open();
          }}
        />
      </Sheet>
      <AddSuggetionSuccessModal state={thanks} />
    </>
  );
}

interface FormProps<Values> extends RequestFormProps<Values> {
  onSent: () => void;
}

function RequestForm<Values extends Record<string, string>>(props: FormProps<Values>) {
  const { empty, fields, send, children, name, onSent } = props;
  const [values, setValues] = useState(() => leftUnsaved<Values>(name) ?? empty);
  useUnsaved(name, values);
  const [isChecked, setIsChecked] = useState(false);
  const isSending = useLocked(name);
  const { scroller, contents, placeOf, show } = useFormFields<keyof Values>();
  const isOpen = useIsDrawn();
  const problem = useSheet();

  const change = (changes: Partial<Values>) => setValues((before) => ({ ...before, ...changes }));
  const errorOf = ({ name: field, problemOf }: (typeof fields)[number]) => {
    const text = values[field]!;
    return text.trim() ? problemOf?.(text) : strings.required;
  };
  const submit = () => {
    setIsChecked(true);
    const wrong = fields.find(errorOf);
    if (wrong) return show(wrong.name);
    void locked(name, async () => {
      const isSent = await send(values).then(
        () => true,
        () => false,
      );
      // A patient who has closed the form meanwhile is doing something else.
      if (!isOpen()) return;
      Keyboard.dismiss();
      if (isSent) onSent();
      else problem.open();
    });
  };

  return (
    <View style={styles.page}>
      <ScrollView
        ref={scroller as never}
        showsVerticalScrollIndicator={false}
        keyboardShouldPersistTaps="handled"
        style={styles.page}
      >
        <View ref={contents} {...hiddenFromRecordings} style={styles.form}>
          {fields.map((field) => (
            <View key={field.name} ref={placeOf(field.name)}>
              <AppInput
                label={field.label}
                placeholder={field.placeholder}
                keyboardType={field.keyboardType}
                autoComplete={field.autoComplete}
                autoCapitalize={field.keyboardType === 'email-address' ? 'none' : undefined}
                value={values[field.name]}
                onChangeText={(text) =>
                  // Phone keyboards put a blank behind an address that they complete.
                  change({
                    [field.name]: field.keyboardType === 'email-address' ? text.trim() : text,
                  } as Partial<Values>)
                }
                error={isChecked ? errorOf(field) : undefined}
                leftItem={<AppIcon icon={field.icon} size={24} />}
                leftItemSpace={across.close}
                containerStyle={styles.field}
              />
            </View>
          ))}
          {children?.(values, change)}
        </View>
      </ScrollView>
      <View style={styles.action}>
        <ActionButton
          btnText={strings.send}
          loadingBtnText={strings.sending}
          isLoading={isSending}
          onPress={submit}
        />
      </View>
      <ErrorWindow state={problem} message={strings.someThingWentWrong} />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  form: { gap: down.apart, paddingHorizontal: across.edge, paddingVertical: down.edge },
  field: { marginBottom: 0 },
  action: { paddingHorizontal: across.edge, paddingVertical: down.edge },
});

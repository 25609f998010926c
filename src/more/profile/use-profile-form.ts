import { useState } from 'react';
import { rememberPlace, usePatient } from '@/foundation/here';
import { locked, useLocked } from '@/foundation/locked';
import { strings } from '@/foundation/strings';
import { emailError } from '@/foundation/text/contact-details';
import { leftUnsaved, useUnsaved } from '@/foundation/unsaved';
import { asList, asRecord, asText } from '@/server/app-types';
import { replyOf, writeErrorText } from '@/server/failures';
import { savePatient } from '@/server/patient';
import { setWebengageHashedData } from '@/server/session';
import { failureTeller } from '@/shared/tell-failure';

type Values = { name?: string; email?: string; gender?: string };
type Field = keyof Values;
const FIELDS: Field[] = ['name', 'email', 'gender'];

const KEPT = 'patient-profile';
const SAVING = 'profile';

/** What the server has against the e-mail, in its own words. */
function refusedEmail(error: unknown) {
  const { errors } = asRecord(asRecord(replyOf(error)?.data).err);
  const messages = asList(errors, (entry) => {
    const { key, msg } = asRecord(entry);
    return key === 'email' ? asText(msg) : '';
  });
  return messages.filter(Boolean).join('\n');
}

interface Outcome {
  onSaved: () => void;
  onProblem: (problem: string) => void;
}

/**
 * The patient's own details. Only what has been touched is kept here; the rest follows the stored record, which may
 * change while the screen is open.
 */
export function useProfileForm({ onSaved, onProblem }: Outcome) {
  const patient = usePatient();
  const stored: Values = {
    name: patient?.name,
    email: patient?.email ?? undefined,
    gender: patient?.gender ?? undefined,
  };
  const [edits, setEdits] = useState<Values>(() => leftUnsaved<Values>(KEPT) ?? {});
  useUnsaved(KEPT, Object.keys(edits).length ? edits : undefined);
  const [left, setLeft] = useState<readonly Field[]>([]);
  const [refusal, setRefusal] = useState<{ email: string; text: string }>();
  const isSaving = useLocked(SAVING);

  const values = { ...stored, ...edits };
  const changed = FIELDS.filter((field) => field in edits && edits[field] !== stored[field]);
  const change = Object.fromEntries(changed.map((field) => [field, edits[field]])) as Values;

  const problems: Partial<Record<Field, string>> = {
    name: values.name?.trim() ? '' : strings.required,
    // An older address may not fit today's rule, and must not stand in the way of another change.
    email: change.email ? emailError(change.email.trim(), strings.enterValidEmail) : '',
  };

  async function save() {
    setLeft(FIELDS);
    if (!changed.length || FIELDS.some((field) => problems[field])) return;
    const isStillHere = rememberPlace();
    const textOf = (error: unknown) => refusedEmail(error) || writeErrorText(error);
    const tellFailure = failureTeller(strings.profileNotSaved, onProblem, textOf);
    try {
      await locked(SAVING, () => savePatient(change));
    } catch (error) {
      const text = refusedEmail(error);
      if (text) setRefusal({ email: change.email ?? '', text });
      // The field says it by itself, but only to somebody who is still there.
      if (!text || !isStillHere()) tellFailure(error);
      return;
    }
    // What was written during the save is still to be saved.
    setEdits((now) =>
      Object.fromEntries(Object.entries(now).filter(([field, value]) => change[field as Field] !== value)),
    );
    setLeft([]);
    if (change.email) void setWebengageHashedData(true);
    if (isStillHere()) onSaved();
  }

  return {
    patient,
    values,
    isSaving,
    isChanged: changed.length > 0,
    set: (field: Field, value: string) => setEdits((now) => ({ ...now, [field]: value })),
    leave: (field: Field) => setLeft((fields) => (fields.includes(field) ? fields : [...fields, field])),
    errorOf(field: Field) {
      if (field === 'email' && refusal?.email === values.email) return refusal?.text;
      return (left.includes(field) && problems[field]) || undefined;
    },
    save,
  };
}

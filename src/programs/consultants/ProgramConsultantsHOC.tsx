import { type ReactNode } from 'react';
import { ProgramConsultantsContext } from './program-consultants-context';

/** Booking through a program or a company: its container. */
export const ProgramConsultantsHOC = ({ children }: { children: ReactNode }) => (
  <ProgramConsultantsContext value={null}>{children}</ProgramConsultantsContext>
);

import { type ReactNode } from 'react';

/** Booking through a program or a company: its container. */
export const ProgramConsultantsHOC = ({ children }: { children: ReactNode }) => children;

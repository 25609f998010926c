import { configure } from '@testing-library/react';

// A busy machine may take its time; waiting ends as soon as there is something.
configure({ asyncUtilTimeout: 20_000 });
jest.setTimeout(60_000);
